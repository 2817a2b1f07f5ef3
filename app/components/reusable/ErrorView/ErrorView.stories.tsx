import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ErrorView } from './ErrorView';

const args = {
  title: 'An error occurred',
  buttonTitle: 'Retry',
  onPress: () => openAlert('Retry clicked'),
};

storiesOf('ErrorView').add('Default', () => <ErrorView {...args} />);

export default { title: 'ErrorView', component: ErrorView } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof ErrorView> = {
  args: { ...args, hideButton: false, customWrapperStyle: { backgroundColor: 'grey', padding: 16 } },
};

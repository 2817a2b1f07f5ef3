import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { GenericList } from './GenericList';

const listItems = ['1', '2', '3'].map((id) => ({
  id,
  text: `Item ${id}`,
  pressHandler: () => openAlert(`Item ${id} clicked`),
}));

storiesOf('GenericList').add('Default', () => <GenericList listItems={listItems} />);

export default { title: 'GenericList', component: GenericList } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof GenericList> = {
  args: { listItems, customContainerStyle: { backgroundColor: 'lightgray', padding: 16 } },
};

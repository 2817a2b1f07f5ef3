import { openAlert } from '@/stories/alert';
import { storiesOf } from '@/stories/registry';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ShuffleKeyboard } from './ShuffleKeyboard';

const args = {
  onKeyPress: (digit: string) => openAlert('Key Pressed: ', digit),
  onBackPress: () => openAlert('Back Pressed'),
  onSubmit: () => openAlert('Submit Pressed'),
  dismissKeyboard: false,
};

storiesOf('ShuffleKeyboard').add('Default', () => <ShuffleKeyboard {...args} />);

export default { title: 'ShuffleKeyboard', component: ShuffleKeyboard } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof ShuffleKeyboard> = { args: { ...args, disableShuffle: false } };

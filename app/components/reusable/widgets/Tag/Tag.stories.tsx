import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { Tag } from './Tag';

export default { title: 'Tag', component: Tag } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof Tag> = {
  args: {
    title: 'Tag Title',
    wrapperStyles: { borderColor: 'blue', borderWidth: 1 },
    textStyles: { color: 'black' },
  },
};

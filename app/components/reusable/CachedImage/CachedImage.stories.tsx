import { NavigationDecorator } from '@/stories/NavigationDecorator';
import { addDecorator, storiesOf } from '@/stories/registry';
import { SAMPLE_IMAGE_URL } from '@/stories/samples';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { CachedImage } from './CachedImage';

// For all stories, not only these: `CachedImage` reads the current route, and many components contain one.
addDecorator(NavigationDecorator);

storiesOf('Cached Image').add('Default', () => (
  <CachedImage style={{ height: 200, width: 200 }} url={SAMPLE_IMAGE_URL} />
));

export default { title: 'Cached Image', component: CachedImage } satisfies StoryDescriptor;

export const Custom: ArgStory<typeof CachedImage> = {
  args: {
    url: SAMPLE_IMAGE_URL,
    style: { height: 100, width: 100 },
    priority: 'normal',
    resizeMode: 'stretch',
  },
};

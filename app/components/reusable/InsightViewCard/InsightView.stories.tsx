import { openAlert } from '@/stories/alert';
import { SAMPLE_IMAGE_URL } from '@/stories/samples';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { InsightViewCard } from './InsightViewCard';

export default { title: 'InsightViewCard', component: InsightViewCard } satisfies StoryDescriptor;

const args = {
  imageUrl: SAMPLE_IMAGE_URL,
  headerText: 'Header Title',
  title: 'Title',
  ctaText: 'CTA Text',
};

export const Default: ArgStory<typeof InsightViewCard> = {
  args: { ...args, goToPress: () => openAlert('Button clicked') },
};

export const Custom: ArgStory<typeof InsightViewCard> = { args: { ...args, goToPress: () => {} } };

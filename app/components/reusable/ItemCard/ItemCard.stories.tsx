import { batchDate, SAMPLE_IMAGE_ID } from '@/stories/samples';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ItemCard } from './ItemCard';

export default { title: 'ItemCard', component: ItemCard } satisfies StoryDescriptor;

const args = {
  enableShadow: true,
  imageUrl: SAMPLE_IMAGE_ID,
  mrp: '499',
  qty: 5,
  date: batchDate('2023-10-30'),
};

export const Default: ArgStory<typeof ItemCard> = {
  args: {
    ...args,
    title: 'Sample Item Title',
    shortDescription: 'Sample Short Description',
    variant: 'Sample Variant',
  },
};

export const Custom: ArgStory<typeof ItemCard> = {
  args: {
    ...args,
    title: 'Custom Item Title Long In Two Lines With Ellipses In The End',
    shortDescription: 'Custom Short Description',
    variant: 'Custom Variant',
  },
};

import { batchDate, SAMPLE_IMAGE_ID } from '@/stories/samples';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ChooseVariant } from './ChooseVariant';

export default { title: 'Choose Variant', component: ChooseVariant } satisfies StoryDescriptor;

const variant = (place: number) => ({
  task_id: String(place),
  version: place,
  imageUrl: SAMPLE_IMAGE_ID,
  title: `Item ${place}`,
  shortDescription: 'Short description',
  variant: '700g',
  date: batchDate('2023-09-03'),
  qty: place,
});

const props = { show: true, loading: false, onClose: () => {}, onSubmit: () => {} };

export const Default = () => <ChooseVariant {...props} items={[variant(1), variant(2)]} />;

export const Custom: ArgStory<typeof ChooseVariant> = { args: { ...props, items: [variant(1)] } };

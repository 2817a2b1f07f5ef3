import { SAMPLE_IMAGE_URL } from '@/stories/samples';
import type { ArgStory, StoryDescriptor } from '@/stories/types';
import { ImagePreviewList } from './ImagePreviewList';

export default { title: 'ImagePreviewList', component: ImagePreviewList } satisfies StoryDescriptor;

const args = {
  images: [SAMPLE_IMAGE_URL, SAMPLE_IMAGE_URL, SAMPLE_IMAGE_URL],
  tileWidth: 140,
  tileHeight: 140,
  handleAddPhotoCTA: () => {},
};

export const Default: ArgStory<typeof ImagePreviewList> = { args: { ...args, showAddPhotoOption: false } };

export const Custom: ArgStory<typeof ImagePreviewList> = {
  args: { ...args, showAddPhotoOption: true, containerStyles: {} },
};

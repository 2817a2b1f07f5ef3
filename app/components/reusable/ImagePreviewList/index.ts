export { ImagePreviewList, ImagePreviewList as default } from './ImagePreviewList';

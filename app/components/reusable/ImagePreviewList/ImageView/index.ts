export { ImageView, ImageView as default } from './ImageView';

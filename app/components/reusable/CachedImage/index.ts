export { CachedImage, CachedImage as default } from './CachedImage';

import { Image } from 'expo-image';

export { Image, type ImageProps } from 'expo-image';

export const clearImageMemoryCache = () => Image.clearMemoryCache();
export const clearImageDiskCache = () => Image.clearDiskCache();

import { sumOver } from '@/core/utils/sumOver';
import { ScreenNamesForInstrm } from './analytics';
import type { CapturedImage } from './types';

type Photos = readonly CapturedImage[];

export const getImagesUri = (images: Photos) => images.map(({ dataUri }) => dataUri);

/** In kilobytes. */
export const getTotalImagesSize = (images: Photos) => sumOver(images, ({ size }) => size);

/** What the event of a submission tells. */
export const triggerSubmitClickEvent = (images: Photos, msg: string) => ({
  photo_ids: images.map(({ id }) => id),
  number_of_photos: images.length,
  'memory(kb)': getTotalImagesSize(images).toFixed(2),
  msg,
});

export const getScreenName = (images: Photos) =>
  images.length > 0 ? ScreenNamesForInstrm.PHOTO_SUBMISSION : ScreenNamesForInstrm.IMAGE_UPLOAD;

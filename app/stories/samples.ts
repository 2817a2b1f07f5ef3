import { getCompressedCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { BatchDateType } from '@/core/texts/skuVocabulary';

/** A path on the image CDN, for components that complete it themselves. */
export const SAMPLE_IMAGE_ID = ResourceURL.PLACE_HOLDER_IMAGE;

export const SAMPLE_IMAGE_URL = getCompressedCdnImageURL(SAMPLE_IMAGE_ID, 150);

export const batchDate = (date: string) => ({ date, dateType: BatchDateType.EXPIRY });

import { getMediaURL } from '@/orders/packaging/constants';

export const REVIEW_IMAGES = { REJECTED: getMediaURL('review-rejected.png') };

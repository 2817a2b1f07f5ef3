import type { LongList } from './list';

export const REVIEWS_LISTS: LongList[] = [];

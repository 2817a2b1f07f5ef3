import type { LongList } from './list';

export const CATALOGUE_LISTS: LongList[] = [];

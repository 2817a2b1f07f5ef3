import type { LongList } from './list';

export const PACKAGING_LISTS: LongList[] = [];

import type { LongList } from './list';

export const REPLENISHMENT_LISTS: LongList[] = [];

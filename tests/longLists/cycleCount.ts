import type { LongList } from './list';

export const CYCLE_COUNT_LISTS: LongList[] = [];

import type { LongList } from './list';

export const PUTAWAY_LISTS: LongList[] = [];

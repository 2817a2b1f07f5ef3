import type { LongList } from './list';

export const RACKS_LISTS: LongList[] = [];

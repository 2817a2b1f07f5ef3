import type { LongList } from './list';

export const INWARDING_LISTS: LongList[] = [];

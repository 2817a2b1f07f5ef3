import type { LongList } from './list';

export const PURCHASE_RETURNS_LISTS: LongList[] = [];

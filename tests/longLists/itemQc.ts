import type { LongList } from './list';

export const ITEM_QC_LISTS: LongList[] = [];

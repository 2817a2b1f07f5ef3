import type { LongList } from './list';

export const ORDER_HISTORY_LISTS: LongList[] = [];

import type { LongList } from './list';

export const ORDER_COMPLETION_LISTS: LongList[] = [];

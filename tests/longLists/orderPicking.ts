import type { LongList } from './list';

export const ORDER_PICKING_LISTS: LongList[] = [];

import type { LongList } from './list';

export const SALES_RETURN_LISTS: LongList[] = [];

import type { LongList } from './list';

export const RETURN_TO_VENDOR_LISTS: LongList[] = [];

import type { LongList } from './list';

export const PICKING_HOME_LISTS: LongList[] = [];

import type { LongList } from './list';

export const HANDOVER_LISTS: LongList[] = [];

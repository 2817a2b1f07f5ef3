import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';

export type SummaryView = 'normal' | 'completed' | 'ongoing';

/** Why a scan has not opened an item. */
export type ScanNotice =
  | { kind: 'unknown'; code: string; message?: string }
  | { kind: 'notInPo'; item?: LoaderTaskItem }
  | { kind: 'alreadySent'; item?: LoaderTaskItem }
  | { kind: 'variants'; skus: DynamicShelfLifeSku[] }
  | { kind: 'inProgress' };

/** What lies over the summary. Until it is gone, nothing can be scanned. */
export type Overlay = ScanNotice | { kind: 'accepted' } | { kind: 'jobDone' };

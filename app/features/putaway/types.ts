import type { LoaderTask, LoaderTaskItem, ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';

/** What the sheet of the location screen shows. */
export const PutAwayModalType = {
  SKIPPED: 'SKIPPED',
  VIEW_PLACED_ITEM: 'VIEW_PLACED_ITEM',
  LOCATION_ERROR: 'LOCATION_ERROR',
  NONE: '',
} as const;
export type PutAwayModalType = (typeof PutAwayModalType)[keyof typeof PutAwayModalType];

/** What a scan on the task list has turned up. */
export const LoaderHomeScreenScanErrorType = {
  NO_ERROR: '',
  ITEM_NOT_PART_OF_PO: 'ITEM_NOT_PART_OF_PO',
  CHOOSE_VARIANT: 'CHOOSE_VARIANT',
  ANOTHER_LOADER_WORKING: 'ANOTHER_LOADER_WORKING',
  UNKOWN_ITEM_ERROR: 'UNKOWN_ITEM_ERROR',
} as const;
export type LoaderHomeScreenScanErrorType =
  (typeof LoaderHomeScreenScanErrorType)[keyof typeof LoaderHomeScreenScanErrorType];

export interface ScanOutcome {
  errorType: LoaderHomeScreenScanErrorType;
  /** The item that nobody had ordered. */
  sku: LoaderTaskItem | null;
  /** The tasks to choose from. */
  variant: LoaderTask[];
  barcode: string;
}

export const NO_SCAN_OUTCOME: ScanOutcome = {
  errorType: LoaderHomeScreenScanErrorType.NO_ERROR,
  sku: null,
  variant: [],
  barcode: '',
};

/** The questions about units that didn't go into the bin. */
export const QuantityConfirmationModalType = {
  FIND_ALTERNATE_LOCATION: 'FIND_ALTERNATE_LOCATION',
  ALTERNATE_LOCATION: 'ALTERNATE_LOCATION',
  SAFETY_STOCK: 'SAFETY_STOCK',
  INCORRECT_INWARDING: 'INCORRECT_INWARDING',
  NONE: '',
} as const;
export type QuantityConfirmationModalType =
  (typeof QuantityConfirmationModalType)[keyof typeof QuantityConfirmationModalType];

/**
 * Called once the loader has said how many units of an item lie in its bin, and where the others go: into
 * another bin, into the safety stock or into a report.
 */
export type OnQuantityConfirmed = (
  placed: ScannedPutAwayItem,
  alternates: ScannedPutAwayItem[],
  safetyStock: ScannedPutAwayItem | null,
  reported: ScannedPutAwayItem | null,
) => void;

export interface ScannedItemLocationGroup {
  sku_id: string;
  locationId: string;
  locationQRCode: string;
  data: (LoaderTaskItem &
    Pick<ScannedPutAwayItem, 'isPlacedItem' | 'copyFromSkuId'> & {
      originalTotalQuantity?: number | null;
    })[];
}

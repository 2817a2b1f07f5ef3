import { recordNREvent } from '@/core/logging/monitorEvents';
import type { PickerOrderItem } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES, PickingObjectNames, PickingObjectValues } from './analytics';
import { type BatchScan, bookBatchScan } from './batchRules';
import { createPickingEvents } from './pickingEvents';
import type { EFEFONudgeType, EItemPickFlow } from './types';

/** Books a scan on its batch. Batch data that can't be read must not keep the picker from picking. */
export function handleFnVScanQty(
  scannedText: string,
  itemData: PickerOrderItem,
  nudgeLimit?: number,
  flow?: EItemPickFlow,
): BatchScan {
  try {
    return bookBatchScan(scannedText, itemData, nudgeLimit, flow);
  } catch (error) {
    recordNREvent({
      eventName: PICKING_NR_EVENT_NAMES.FNV_SCAN_ERROR,
      error: String(error),
    });
    return { shouldProceedToScan: true, validPackagingDate: true, processedItemData: itemData };
  }
}

interface Nudge {
  barcode: string;
  nudgeType: EFEFONudgeType;
  /** The item of a wrong batch; none for an expired unit. */
  itemData?: PickerOrderItem;
  orderJobId: string;
}

export const logFEFOEvent = ({ barcode, nudgeType, itemData, orderJobId }: Nudge) =>
  createPickingEvents(orderJobId).logImpression(PickingObjectNames.BARCODE_SCAN_ERROR, {
    nudgeType,
    barcode,
    err: itemData ? PickingObjectValues.WRONG_BATCH_SCAN : PickingObjectValues.EXPIRED_ITEM_SCANNED,
    ...(itemData && {
      skuId: itemData.itemId,
      nudge_cnt: itemData.nudgeCount,
      max_pkg_date: itemData.maxPkgDate,
      max_exp_date: itemData.maxExpDate,
    }),
  });

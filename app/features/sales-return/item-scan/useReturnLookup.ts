import { useRef } from 'react';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { useRequest } from '@/core/requests/useRequest';
import { format } from '@/core/utils/stringUtils';
import { TEXTS } from '../texts';
import type { SalesReturnItemData } from '../types';
import { useSREPickingModel } from '../useSREPickingModel';
import { readFoundSkus, readFoundTasks } from './readReturnItems';
import { useSalesReturnPickingModel } from './useSalesReturnPickingModel';

interface ReturnLookup {
  orderId: string;
  /** Absent if the return has no job of its own: then any product of the store can be scanned. */
  returnJobId?: string;
  /** The item in hand. An answer that comes once it was put down is dropped. */
  reviewedItemId?: string;
  onFound: (items: SalesReturnItemData[], needsTask: boolean) => void;
  onNotFound: (message: string) => void;
}

/** Finds out what a barcode stands for. */
export function useReturnLookup({ orderId, returnJobId, reviewedItemId, onFound, onNotFound }: ReturnLookup) {
  const { getSkuDetailsByBarcode, isItemScanThrottleEnabled, itemScanThrottleDuration } =
    useSalesReturnPickingModel();
  const { getSRETaskByBarcode } = useSREPickingModel();
  const deafUntil = useRef(0);

  const { run, isLoading } = useRequest(
    (live, barcode: string) => {
      const take = live((found: SalesReturnItemData[], needsTask: boolean) => {
        // A job's answer may hold no task, or one that names no product.
        const items = found.filter(({ sku_id }) => sku_id);
        if (items.length > 0) onFound(items, needsTask);
        else onNotFound(format(TEXTS.NO_SKU_RELATED_TO_BARCODE, barcode));
      });
      const fail = live(onNotFound);
      return returnJobId === undefined
        ? getSkuDetailsByBarcode(barcode, (skus) => take(readFoundSkus(skus), false), fail)
        : getSRETaskByBarcode(
            returnJobId,
            barcode,
            (tasks, isSuggestion) => take(readFoundTasks(tasks), isSuggestion),
            (message) => fail(message),
          );
    },
    { subject: reviewedItemId },
  );

  const onBarcodeScanned = (text: string) => {
    const barcode = text.trim();
    logGTMEvent({
      screenName: ScreenNamesForInstrumentation.SALES_RETURN_PICKING_SCREEN,
      objectName: ObjectNames['ITEM-SCANNED'],
      objectValue: barcode,
      context: orderId,
      eventType: EventNames.IMPRESSION,
    });
    // The sheet for typed barcodes can be confirmed empty, and the back end can't search for that.
    if (barcode === '') onNotFound(format(TEXTS.NO_SKU_RELATED_TO_BARCODE, barcode));
    else run(barcode);
  };

  /** Some scanners deliver a code more than once. */
  const barcodeScanHandler = (barcode: string) => {
    const now = performance.now();
    if (returnJobId === undefined && isItemScanThrottleEnabled) {
      if (now < deafUntil.current) return;
      deafUntil.current = now + (itemScanThrottleDuration ?? 0);
    }
    onBarcodeScanned(barcode);
  };

  return { onBarcodeScanned, barcodeScanHandler, isLoading };
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { reportText } from '@/core/logging/reportText';
import { askFor, isKnown } from '@/core/session/shiftNeeds';
import { store } from '@/core/store/store';
import { EQUIPMENT_TYPE, type PickedBatch, type PickingItem } from '@/orders/types';
import { PickingObjectNames } from '../analytics';
import { removeDuplicatesFromList, undoFnVItemScan, updateFefoInList } from '../batchRules';
import { handleFnVScanQty } from '../batchScanService';
import { isFEFOBatchNudgeEnabled, isItemContainsIMEI } from '../labelRules';
import { selectCountSettings } from '../orderSelectors';
import { createPickingEvents, skuOf } from '../pickingEvents';
import { getItemQty } from '../pickingItemRules';
import { ORDER_PICKING_TEXTS } from '../texts';
import { EItemPickFlow } from '../types';
import { coverWhile } from '../usePickingRequest';
import type { ScanContext } from './scanContext';
import { type createScanNotices, getBatchNudge } from './scanNotices';

/** The picker sees the full count for a moment before the line is closed. */
const FINISH_DELAY_IN_MS = 500;

const getSettings = () => selectCountSettings(store.getState());

/** Counts the units of one line after the other, and confirms the line when they are complete. */
export function createItemCount(context: ScanContext, notices: ReturnType<typeof createScanNotices>) {
  const { orderJobId, order, getItems, getState, getSelectedItem, change } = context;
  const { logImpression } = createPickingEvents(orderJobId);
  let finishing: ReturnType<typeof setTimeout> | undefined;

  /**
   * Books a unit on its batch, where batches count. The returned item carries what was noted, also when the
   * unit is refused.
   */
  function takeFromBatch(text: string, item: PickingItem, isFirstUnit: boolean) {
    if (!isFEFOBatchNudgeEnabled(item.itemData)) return { item, isAccepted: true };
    const scan = handleFnVScanQty(text, item.itemData, getSettings().fefoNudgeCount);
    if (!scan.validPackagingDate) {
      logImpression(PickingObjectNames.IMPRESSION_ITEM_NOT_PART_OF_ORDER, { barcode: text });
      BottomSnackBar(ORDER_PICKING_TEXTS.INVALID_PACKAGING_DATE, 3000);
      return { item, isAccepted: false };
    }
    const { processedItemData, shouldProceedToScan } = scan;
    if (isFirstUnit) {
      order.updateOngoingJobList(updateFefoInList(getItems(), processedItemData, item.index));
    }
    if (!shouldProceedToScan) {
      notices.showFefoNudge(text, getBatchNudge(processedItemData), processedItemData);
    }
    return { item: { ...item, itemData: processedItemData }, isAccepted: shouldProceedToScan };
  }

  function confirm(item: PickingItem) {
    logImpression(PickingObjectNames.PICKING_ITEM_LOCATION, {
      item_id: item.itemId,
      location: item.itemData.locationId,
      equipmentIdCaptureEnabled: getSettings().equipmentIdCaptureEnabled,
      isItemContainsIMEI: isItemContainsIMEI(item),
      pickedBatches: reportText(item.pickedBatches),
    });
    const batches = [...item.pickedBatches, ...getState().pickedIsnBatches];
    order.onConfirmItemUpdate(item.itemId, {
      ...item,
      pickedBatches: removeDuplicatesFromList(batches, 'isn'),
    });
    context.deselect();
  }

  function onConfirmQuantityInput() {
    const item = getSelectedItem();
    if (item) confirm(item);
  }

  function finishItemCount() {
    const item = getSelectedItem();
    if (!item) return;
    const countAgain = { showQuantityConfirmation: false, quantityForQtyConfirmation: 1 };
    if (getSettings().multiQtyConfirmEnabled && getItemQty(item.itemData) > 1) {
      order.setScanEnabled(false);
      change({ ...countAgain, multiQtyInputData: { show: true } });
    } else if (getSettings().equipmentIdCaptureEnabled && isItemContainsIMEI(item)) {
      change({ ...countAgain, smartPhoneFlowData: { show: true } });
    } else confirm(item);
  }

  /**
   * A line of several units or with an IMEI may end with a question to the picker. The store's settings
   * decide that, so they must be known by then.
   */
  async function learnQuestions() {
    const item = getSelectedItem();
    if (!item || isKnown('podConfig') || (getItemQty(item.itemData) <= 1 && !isItemContainsIMEI(item)))
      return;
    await coverWhile(() => askFor('podConfig'));
  }

  /**
   * Ends the count after a moment. While a notice or an enlarged picture is open it waits: the picker must
   * close that first, and what follows needs the scanner.
   */
  function finishInTime() {
    const turn = setTimeout(async () => {
      if (!store.getState().Picking.isScanEnabled) {
        finishInTime();
        return;
      }
      await learnQuestions();
      if (turn === finishing) finishItemCount();
    }, FINISH_DELAY_IN_MS);
    finishing = turn;
  }

  function stopFinishing() {
    clearTimeout(finishing);
    finishing = undefined;
  }

  /**
   * Begins to count a line. With `isCounted` all of its units count as scanned; otherwise the scan that found
   * it is the first.
   */
  const open = (item: PickingItem, isCounted: boolean) =>
    change({
      item,
      showQuantityConfirmation: true,
      quantityForQtyConfirmation: isCounted ? getItemQty(item.itemData) : 1,
      pickedIsnBatches: isCounted ? [] : item.pickedBatches,
    });

  return {
    onConfirmQuantityInput,

    selectScannedItem(item: PickingItem, text: string) {
      logImpression(PickingObjectNames.IMPRESSION_ITEM_SCAN, { success: true, item: item.itemId });
      if (item.itemData.quantity >= 1) {
        const unit = takeFromBatch(text, item, true);
        if (!unit.isAccepted) return;
        open(unit.item, false);
      }
      logImpression(PickingObjectNames.VARIANT, skuOf(item));
    },

    countScannedUnit(text: string, batch?: PickedBatch) {
      const item = getSelectedItem();
      const { quantityForQtyConfirmation: count, pickedIsnBatches } = getState();
      if (!item || count >= getItemQty(item.itemData)) {
        BottomSnackBar(ORDER_PICKING_TEXTS.SUFFICIENT_PICKED, 2000);
        return;
      }
      const unit = takeFromBatch(text, item, false);
      change({
        item: unit.item,
        ...(unit.isAccepted && {
          quantityForQtyConfirmation: count + 1,
          pickedIsnBatches: batch ? [...pickedIsnBatches, { ...batch, pickedQty: 1 }] : pickedIsnBatches,
        }),
      });
    },

    onChooseVariant(index: number) {
      const variant = getState().variantPopupData.itemList[index];
      if (!variant) return;
      const { scannedBarcode } = store.getState().Picking;
      // In an external pharmacy order every unit has a serial number, so this scan stands for a single unit.
      const isCounted = !variant.externalPharmaOrder;
      const flow = isCounted ? EItemPickFlow.VARIANT_POPUP : EItemPickFlow.SCAN;
      const itemData = isFEFOBatchNudgeEnabled(variant.itemData)
        ? handleFnVScanQty(scannedBarcode, variant.itemData, 0, flow).processedItemData
        : variant.itemData;
      open({ ...variant, itemData }, isCounted);
      logImpression(PickingObjectNames.VARIANT, skuOf(variant));
      context.closeVariants();
    },

    /** Opens a line whose barcode was entered by hand. */
    selectByHand: (item: PickingItem) => open(item, true),

    onSubmitIMEI(texts: readonly string[]) {
      const item = getSelectedItem();
      if (!item) return;
      const equipmentIdentifiers = texts.map((equipmentId) => ({
        equipmentId,
        equipmentIdType: EQUIPMENT_TYPE.IMEI,
      }));
      confirm({
        ...item,
        itemData: { ...item.itemData, pickedBatches: [{ equipmentIdentifiers }] },
        pickedBatches: [{ expiryDate: item.itemData.expiryDate, equipmentIdentifiers }],
      });
    },

    handleCloseReviewScanItem() {
      const item = getSelectedItem();
      if (item && isFEFOBatchNudgeEnabled(item.itemData)) {
        order.updateOngoingJobList(updateFefoInList(getItems(), undoFnVItemScan(item.itemData), item.index));
      }
      context.deselect();
    },

    /** Call it whenever the count or the order's items have changed. */
    checkCount() {
      stopFinishing();
      const { item: chosen, showQuantityConfirmation, quantityForQtyConfirmation } = getState();
      const item = getSelectedItem();
      if (chosen && !item) context.deselect();
      const isComplete = item && quantityForQtyConfirmation >= getItemQty(item.itemData);
      if (isComplete && showQuantityConfirmation) finishInTime();
    },

    dispose: stopFinishing,
  };
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { store } from '@/core/store/store';
import { ActiveOrderItemState, type PickingItem } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES, PickingObjectNames } from '../analytics';
import { checkForMatchedBarcodeItems, findSku, getValidMatchedBarcodeItems, isUnitOf } from '../labelRules';
import { createPickingEvents, skuOf } from '../pickingEvents';
import { isItemStatePicked } from '../pickingItemRules';
import { ORDER_PICKING_TEXTS, WRONG_BARCODE_TEXTS } from '../texts';
import { EFEFONudgeType, type ScannedSku } from '../types';
import { isBarcodeIsnScannedAlready } from '../undoRules';
import { createItemCount } from './itemCount';
import { createScanContext } from './scanContext';
import { createScanNotices } from './scanNotices';

const SCANNER_RESET_IN_MS = 500;
const UNIT_LOOKUP = {
  externalPharmaOrder: true,
  includeLocations: false,
  includePrice: false,
  includeVirtualComboData: false,
};

const isOpen = (item: PickingItem) => item.state === ActiveOrderItemState.INIT;

/**
 * Decides for every scan which line of an order it belongs to. All of it works on the state of the moment and
 * not on what was last drawn, so that scans may follow one another faster than the screen is drawn.
 */
export function createScanLoop(orderJobId: string) {
  const context = createScanContext(orderJobId);
  const { order, getItems, getState, change } = context;
  const notices = createScanNotices(context);
  const count = createItemCount(context, notices);
  const { logImpression } = createPickingEvents(orderJobId);

  const waitingScans: string[] = [];
  let isLookingUp = false;
  let isActive = false;
  let resuming: ReturnType<typeof setTimeout> | undefined;

  /** Whether the next scan is handled now. Otherwise it waits. */
  const isListening = () =>
    isActive && store.getState().Picking.isScanEnabled && !getState().smartPhoneFlowData.show;

  function countSelectedItem(item: PickingItem, text: string, skus: readonly ScannedSku[]) {
    if (isUnitOf(item, text, skus)) {
      count.countScannedUnit(text, findSku(item, skus)?.isnToItemMapping ?? undefined);
    } else BottomSnackBar(ORDER_PICKING_TEXTS.PLEASE_SCAN_THE_HIGHLIGHTED_ITEM_ONLY, 3000);
  }

  function chooseMatch(matches: PickingItem[], text: string) {
    const [onlyMatch] = matches.length === 1 ? matches : [];
    if (onlyMatch) {
      logImpression(PickingObjectNames.IMPRESSION_ITEM_SCAN, { success: true, item: onlyMatch.itemId });
    }
    const openMatches = matches.filter(isOpen);
    const [openMatch] = openMatches;
    const pickedMatch = matches.find(isItemStatePicked);
    if (openMatches.length > 1) {
      order.setScanEnabled(false);
      change({ variantPopupData: { show: true, itemList: openMatches } });
    } else if (openMatch) count.selectScannedItem(openMatch, text);
    else if (pickedMatch) notices.showItemAlreadyPicked(pickedMatch);
  }

  function findItem(text: string, skus: readonly ScannedSku[]) {
    order.setScannedBarcode(text);
    const scan = checkForMatchedBarcodeItems(text, getItems(), skus);
    const { matchedBarcodeItems, isExpired, isValidPackagingDate } = scan;
    logImpression(PickingObjectNames.PICKING_ITEM_BARCODE_SCAN, {
      barcode: text,
      matchedBarcodeItems,
      isSuccess: matchedBarcodeItems.length > 0,
      isExpired,
    });
    const { matchedItems, shouldNotProceedWithItemScanning: isUnderReview } =
      getValidMatchedBarcodeItems(matchedBarcodeItems);
    if (!isValidPackagingDate) notices.showWrongBarcodePopup(text);
    else if (isExpired) {
      notices.showFefoNudge(text, EFEFONudgeType.EXPIRY_NUDGE);
      order.updateExpiryNudgeCount(scan.expiredItems);
    } else if (matchedItems.length > 0) chooseMatch(matchedItems, text);
    else if (!isUnderReview) notices.showWrongBarcodePopup(text);
  }

  function handleScan(text: string, skus: readonly ScannedSku[] = []) {
    const item = getState().showQuantityConfirmation ? context.getSelectedItem() : null;
    if (item) countSelectedItem(item, text, skus);
    else findItem(text, skus);
  }

  /** A unit of an external pharmacy order is known by its serial number, which can be taken once. */
  function handleUnit(text: string, skus: readonly ScannedSku[]) {
    const newUnits = isBarcodeIsnScannedAlready(getItems(), skus, getState().pickedIsnBatches);
    if (skus.length === 0) notices.showWrongBarcodePopup(text);
    else if (newUnits.length > 0) handleScan(text, newUnits);
    else {
      const { UNIT_ALREADY_SCANNED, PLEASE_SCAN_ANOTHER_UNIT_OF_SAME_ITEM } = WRONG_BARCODE_TEXTS;
      notices.showWrongBarcodePopup(text, UNIT_ALREADY_SCANNED, PLEASE_SCAN_ANOTHER_UNIT_OF_SAME_ITEM);
    }
  }

  /** Whether something is open that wants the picker's attention before the next scan. */
  function isInterrupted() {
    const { bottomSheetData, barcodeIssueConfig } = store.getState().Picking;
    const { showManualEnterModal, variantPopupData, multiQtyInputData, nudgeData } = getState();
    return (
      bottomSheetData.type !== null ||
      barcodeIssueConfig.isPopupVisible ||
      barcodeIssueConfig.isBarcodeIssueMode ||
      showManualEnterModal ||
      variantPopupData.show ||
      multiQtyInputData.show ||
      nudgeData !== null
    );
  }

  /** Only the back end knows which item a serial number belongs to. */
  async function lookUpUnit(text: string) {
    isLookingUp = true;
    const skus = await order.getSkuDetailsByBarcode(text, UNIT_LOOKUP);
    isLookingUp = false;
    if (!isListening()) {
      // Scanning was switched off meanwhile, by something that the picker must close first or by a restart of
      // the scanner. Once it is on again, the unit is looked up again.
      waitingScans.unshift(text);
    } else if (skus === 'failed') BottomSnackBar(ORDER_PICKING_TEXTS.UNIT_NOT_LOOKED_UP, 3000);
    else if (skus) handleUnit(text, skus);
  }

  /**
   * Handles one scan after the other, so that a serial number that is scanned twice counts once. Scans that
   * still arrive when a notice or another page opens wait until it is closed.
   */
  async function handleWaitingScans() {
    while (!isLookingUp && isListening()) {
      const text = waitingScans.shift();
      if (text === undefined) return;
      if (context.isExternalPharmaOrder()) await lookUpUnit(text);
      else handleScan(text);
    }
  }

  function closeManualEntry() {
    change({ showManualEnterModal: false });
    order.setScanEnabled(true);
  }

  return {
    checkCount: count.checkCount,
    onConfirmQuantityInput: count.onConfirmQuantityInput,
    onChooseVariant: count.onChooseVariant,
    onSubmitIMEI: count.onSubmitIMEI,
    handleCloseReviewScanItem: count.handleCloseReviewScanItem,
    toggleBottomSheet: notices.toggleBottomSheet,
    toggleFEFONudge: notices.toggleFEFONudge,
    getState,
    subscribe: context.subscribe,
    getSelectedItem: context.getSelectedItem,
    onResetVariant: context.closeVariants,

    onBarcodeScan(text: string) {
      if (text.trim()) waitingScans.push(text.trim());
      void handleWaitingScans();
    },

    /** The screen calls this whenever scanning is switched on or off. Waiting scans then go on. */
    listen(isMeantForScreen: boolean) {
      isActive = isMeantForScreen;
      void handleWaitingScans();
    },

    /** For the button that restarts the scanner. */
    resetScanState() {
      order.setScanEnabled(false);
      clearTimeout(resuming);
      resuming = setTimeout(() => {
        if (!isInterrupted()) order.setScanEnabled(true);
      }, SCANNER_RESET_IN_MS);
    },

    onZoomImageHandler(isZoomed: boolean) {
      clearTimeout(resuming);
      order.setScanEnabled(!isZoomed);
    },

    manualQRCodeModalHandler() {
      order.setScanEnabled(false);
      change({ showManualEnterModal: true });
    },

    handleManualEnterModalClose: closeManualEntry,

    onItemSelectedFromList(itemId: string) {
      const item = getItems().find((line) => line.itemId === itemId && isOpen(line));
      if (!item) return;
      count.selectByHand(item);
      closeManualEntry();
      logImpression(PickingObjectNames.ENTER_BARCODE_MANUALLY, skuOf(item));
      recordNREvent({ eventName: PICKING_NR_EVENT_NAMES.MANUAL_BARCODE_SELECTION, data: skuOf(item) });
    },

    /** Begins or resumes the order. Returns a function to call when the screen is left. */
    start() {
      order.initializeOngoingjobsItems();
      const stopChecking = context.subscribe(count.checkCount);
      return () => {
        stopChecking();
        count.dispose();
        notices.dispose();
        clearTimeout(resuming);
        isActive = false;
        order.resetDataToDefaultState();
      };
    },
  };
}

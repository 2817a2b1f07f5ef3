import { useCallback, useMemo } from 'react';
import { Defaults } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useDebouncedEffect, useTimeout } from '@/core/utils/timerHooks';
import { useLeaveGoneOrder } from '@/orders/jobs/useLeaveGoneOrder';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { isCompostableBag } from '@/orders/packaging/bagRules';
import {
  getUniquesTypesOfBagsFromRecommendations,
  getUniqueTypesOfBagsRequired,
} from '@/orders/packaging/bagTypeRules';
import { WRONG_BAG_SCAN_STATUS } from '@/orders/packaging/constants';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { ESELECTEDT_BAGS, type PackagingBag, PackagingUIType } from '@/orders/packaging/types';
import { getAssetIssueRequest } from '../bagScanRules';
import { SCANNED_NUDGE_VIEW_TIMER } from '../constants';
import { usePackagingViewModel } from '../usePackagingViewModel';
import { useScannedBags } from '../useScannedBags';
import { useScanState } from '../useScanState';
import {
  getScanRefusal,
  isPackingDone,
  matchChosenBag,
  onPrefixScanItem,
  showCompostableBagOnlyNudge,
} from './approvalScanRules';

const { PACKAGING_BAG_SCREEN_APPROVAL_FLOW } = ScreenNamesForInstrumentation;

const NO_BAGS: PackagingBag[] = [];
/** How long the scanner's field is gone before it comes back with the focus. */
const REARM_TIME_MS = 500;

interface ApprovalScanState {
  /** Off while a notice shows a scanned bag for which no request was needed. */
  enableScan: boolean;
  isRearming: boolean;
  wrongScan: boolean;
  errorMessage?: string;
  errorMessageDescription?: string;
  manualEnterEnabled: boolean;
  /** The bag that a code is typed for; none when it may be any. */
  selectedBagForQRManualEnter: PackagingBag | null;
  /** The bag that was just scanned: a notice shows it for a moment. */
  matchItem: PackagingBag | null;
}

const INITIAL_STATE: ApprovalScanState = {
  enableScan: true,
  isRearming: false,
  wrongScan: false,
  manualEnterEnabled: false,
  selectedBagForQRManualEnter: null,
  matchItem: null,
};

/** Scans an order's bags in stores where a manager decides on bags that are left out. */
export function usePackagingPickingScreenController() {
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_HOME_SCREEN>();
  const isFocused = useIsFocusedWrapper();
  const packaging = usePackagingViewModel(params);
  const {
    packagingRecommendations = NO_BAGS,
    packagingInventory = NO_BAGS,
    currentPackagingOrderId: orderId,
    isConfirming,
    isGiftBagOrder,
  } = packaging;
  const { isIssuing, returningIds, addBag, removeBag } = useScannedBags(packaging);
  useLeaveGoneOrder(orderId, { leave: packaging.goBack, isBusy: isConfirming });

  const { state, change, setState } = useScanState(INITIAL_STATE);

  /** An event's details, with the order's bags at that moment. */
  const withBags = (details: object) => {
    const bags = packaging.getPackaging();
    return {
      ...details,
      ...params,
      packagingUIType: PackagingUIType.COMPOSTABLE,
      isGiftBagOrder: isGiftBagOrder(),
      packagingRecommendations: bags.packagingRecommendations,
      packagingInventory: bags.packagingInventory,
    };
  };
  const logClick = (objectName: string, details: object) =>
    createScreenEvents(PACKAGING_BAG_SCREEN_APPROVAL_FLOW, orderId).logClick(objectName, withBags(details));
  const monitor = (eventName: string, details: object = {}, error?: string) =>
    recordNREvent({
      eventName,
      screen: PACKAGING_BAG_SCREEN_APPROVAL_FLOW,
      orderId,
      error,
      data: withBags(details),
    });

  const toggleAlertWindow = (show?: boolean, title?: string, description?: string, qrCode?: string) => {
    setState({
      ...INITIAL_STATE,
      wrongScan: show ?? false,
      errorMessage: title,
      errorMessageDescription: description,
    });
    logClick(ObjectNames.WRONG_BAG_QR_SCAN_MANAGER_APPROVAL_FLOW, {
      showModal: show,
      errorMessage: title ?? Defaults.OBJECT_VALUE,
      errorMessageDescription: description ?? Defaults.OBJECT_VALUE,
      qrCode: qrCode ?? Defaults.OBJECT_VALUE,
    });
  };

  const toggleManualEnterPage = (isOpen: boolean, bag: PackagingBag | null = null) => {
    if (isOpen && isConfirming) return;
    change({ manualEnterEnabled: isOpen, selectedBagForQRManualEnter: bag });
    if (isOpen) monitor(ObjectNames.USER_SELECTED_MAUALLY_APPROACH);
  };

  const closeScannedNudge = useCallback(() => change({ matchItem: null, enableScan: true }), [change]);
  useDebouncedEffect(
    () => {
      if (state.matchItem) closeScannedNudge();
    },
    SCANNED_NUDGE_VIEW_TIMER,
    [state.matchItem],
  );

  useTimeout(() => change({ isRearming: false }), state.isRearming && REARM_TIME_MS);

  const qrReceivedMatchedItemHandler = async (
    matchedItem: PackagingBag,
    isItemFromInventory: boolean,
    isManualQR: boolean,
    userScannedCode: string,
  ) => {
    change({ manualEnterEnabled: false, selectedBagForQRManualEnter: null });
    const details = { matchedItem, isManualQR, isItemFromInventory };
    const scan = { ...details, userScannedCode };
    if (isItemFromInventory) logClick(ObjectNames.SCAN_BAG_BARCODE_FROM_INVENTORY, scan);

    let isIssued = false;
    const isAdded = await addBag(matchedItem, {
      onIssued: (response) => {
        isIssued = true;
        const payload = getAssetIssueRequest(matchedItem, orderId);
        logClick(ObjectNames.RACK_ISSUE_ASSSET, { ...details, payload, response });
      },
      onRefused: (message, statusCode) => {
        monitor(ObjectNames.RACK_ISSUE_ASSSET, { ...details, statusCode }, message || Defaults.OBJECT_VALUE);
        if (statusCode !== WRONG_BAG_SCAN_STATUS) return;
        setState({
          ...INITIAL_STATE,
          wrongScan: true,
          errorMessage: PACKAGING_TEXTS.ERROR_TEXTS.BAG_NOT_SCANNED,
        });
      },
    });
    if (!isAdded) return;
    if (!isManualQR && !isCompostableBag(matchedItem)) {
      // Who has begun to type a code meanwhile isn't interrupted.
      setState((current) =>
        current.manualEnterEnabled ? current : { ...current, matchItem: matchedItem, enableScan: isIssued },
      );
    }
    logClick(ObjectNames.BAG_QR_SCAN_MANAGER_APPROVAL_FLOW, scan);
  };

  const onQrReceived = (code: string, isManualQR = false) => {
    // Scans can follow each other faster than the screen is drawn.
    const { packagingRecommendations: bags = NO_BAGS, packagingInventory: stocked = NO_BAGS } =
      packaging.getPackaging();
    const chosen = isManualQR && state.selectedBagForQRManualEnter;
    const match = chosen ? matchChosenBag(code, chosen, bags) : onPrefixScanItem(code, bags, stocked);
    const { matchedItem, isItemFromInventory } = match;
    const refusal = getScanRefusal(match, bags);
    if (refusal) {
      toggleAlertWindow(true, refusal.title, refusal.description, code);
      if (refusal.isStickerMissing) {
        logClick(ObjectNames.PACKAGING_QR_STICKER_SCANNING_FAILED, { matchedItem, userScannedCode: code });
      }
    } else if (matchedItem) {
      qrReceivedMatchedItemHandler(matchedItem, isItemFromInventory, isManualQR, code);
    }
  };

  const onRemoveItem = async (id: number, bag: PackagingBag) => {
    if (await removeBag(id, bag)) logClick(ObjectNames.UNDO_SCAN, { matchedItem: bag });
  };

  const processedItemsTypes = useMemo(
    () => getUniquesTypesOfBagsFromRecommendations(packagingRecommendations, ESELECTEDT_BAGS.PROCESSED),
    [packagingRecommendations],
  );

  const isBusy = isIssuing || returningIds.length > 0 || isConfirming;
  const shouldAllowConfirmPackaging = isPackingDone(packagingRecommendations, packagingInventory);
  return {
    packagingState: {
      ...state,
      enableScan:
        state.enableScan &&
        !state.isRearming &&
        !state.wrongScan &&
        !state.manualEnterEnabled &&
        !isIssuing &&
        !isConfirming,
      isIssuing,
    },
    isFocused,
    isConfirming,
    packagingRecommendations,
    packagingInventory,
    processedItemsTypes,
    canUndo: !isBusy,
    canConfirm: shouldAllowConfirmPackaging && !isBusy,
    showCompostableBagNudge: showCompostableBagOnlyNudge(packagingRecommendations),
    isGiftBagOrder,
    onQrCodeScan: (text: string, isManualQR?: boolean) => {
      if (text) onQrReceived(text.trim(), isManualQR);
    },
    onQrReceived,
    onRemoveItem,
    toggleAlertWindow,
    toggleManualEnterPage,
    closeScannedNudge,
    refreshScanInput: () => change({ isRearming: true }),
    goBackToOrderScreen: () => {
      if (isConfirming) return;
      packaging.goBackToOrderScreenHandler();
      logClick(
        getUniqueTypesOfBagsRequired(packagingRecommendations).isQrStrickerPresent
          ? ObjectNames.CONFIRM_PACKAGING_QR_STICKER
          : ObjectNames.CONFIRM_PACKAGING,
        { processedItems: getProcessedItems(packagingRecommendations) },
      );
    },
    disableConfirmButtonClick: () => monitor(ObjectNames.PACKAGING_CONFIRM_DISABLE_BUTTON),
  };
}

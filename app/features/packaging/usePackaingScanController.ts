import { Defaults } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { EMPTY_STRING } from '@/core/texts/texts';
import { useRunOnce } from '@/core/utils/timerHooks';
import { useLeaveGoneOrder } from '@/orders/jobs/useLeaveGoneOrder';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { isPackagingItemGiftBag } from '@/orders/packaging/bagRules';
import { WRONG_BAG_SCAN_STATUS } from '@/orders/packaging/constants';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { type PackagingBag, PackagingUIType } from '@/orders/packaging/types';
import {
  areAllReusableBagAreIceBox,
  areNoProcessedItemsPresent,
  onPrefixScanAndProcessItem,
} from './bagScanRules';
import {
  anyReusableBagsAndIceBoxProcessed,
  areCompostableAndIceBagProcessed,
  getScreenNameForGTM,
  isCompostableIceBoxFlow as isIceBagRecommended,
  isPackedWithoutReusableBag,
} from './packagingPageRules';
import { usePackagingViewModel } from './usePackagingViewModel';
import { useScannedBags } from './useScannedBags';
import { useScanState } from './useScanState';

const NO_BAGS: PackagingBag[] = [];

const INITIAL_STATE = {
  wrongScan: false,
  alertTitle: EMPTY_STRING,
  manualEnterEnabled: false,
  showReusableSkipPopup: false,
};

/** Scans an order's bags in stores where no manager decides on missing ones. */
export function usePackaingScanController(isReusableOrder: boolean) {
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_HOME_SCREEN>();
  const isFocused = useIsFocusedWrapper();
  const packaging = usePackagingViewModel(params);
  const {
    packagingRecommendations = NO_BAGS,
    packagingInventory = NO_BAGS,
    currentPackagingOrderId: orderId,
    isCurrentOrderSkipped,
    isConfirming,
    isGiftBagOrder,
  } = packaging;
  const { isIssuing, returningIds, lockedIds, addBag, removeBag } = useScannedBags(packaging);
  useLeaveGoneOrder(orderId, { leave: packaging.goBack, isBusy: isConfirming });

  const { state, change } = useScanState(INITIAL_STATE);
  const showReusable = isReusableOrder && !isCurrentOrderSkipped;
  const isCompostableIceBoxFlow =
    !isCurrentOrderSkipped &&
    ((isReusableOrder && areAllReusableBagAreIceBox(packagingRecommendations)) ||
      (!isReusableOrder && isIceBagRecommended(packagingRecommendations)));

  const screenName = getScreenNameForGTM(showReusable);
  const { logClick } = createScreenEvents(screenName, orderId);
  // Bags that are left out are counted under the reusable-bag screen, whatever bags the order has.
  const reusableEvents = createScreenEvents(ScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN, orderId);
  const recordBags = (eventName: string) =>
    recordNREvent({
      eventName,
      screen: screenName,
      orderId,
      data: {
        ...params,
        packagingUIType: showReusable ? PackagingUIType.REUSABLE_V_1_2 : PackagingUIType.COMPOSTABLE,
        isGiftBagOrder: isGiftBagOrder(),
        packagingRecommendations,
        packagingInventory,
      },
    });
  useRunOnce(() => recordBags(ObjectNames.PACKAGING_BAG_CONTAINER_FLOW_IMPRESSION));

  const toggleManualEnterPage = (isOpen: boolean) => {
    if (!isOpen || !isConfirming) change({ manualEnterEnabled: isOpen });
  };
  const toggleAlertWindow = (show = false) => change({ wrongScan: show, alertTitle: EMPTY_STRING });

  const qrReceivedMatchedItemHandler = async (
    matchedItem: PackagingBag,
    isItemFromInventory: boolean,
    userScannedCode: string,
  ) => {
    toggleManualEnterPage(false);
    const details = { matchedItem, userScannedCode, isItemFromInventory };
    if (isItemFromInventory) logClick(ObjectNames.SCAN_BAG_BARCODE_FROM_INVENTORY, details);
    const onRefused = (_message: string, status: number) => {
      if (status !== WRONG_BAG_SCAN_STATUS) return;
      change({ wrongScan: true, alertTitle: PACKAGING_TEXTS.ERROR_TEXTS.BAG_NOT_SCANNED });
    };
    if (await addBag(matchedItem, { onRefused })) logClick(ObjectNames.BAG_QR_SCAN, details);
  };

  const onQrReceived = (code: string, isTyped = false) => {
    // Scans can follow each other faster than the screen is drawn.
    const bags = packaging.getPackaging();
    const { isDuplicateQrScanned, matchedItem, isItemFromInventory } = onPrefixScanAndProcessItem(
      code,
      bags.packagingRecommendations,
      bags.packagingInventory,
      !showReusable,
      showReusable && areNoProcessedItemsPresent(bags.packagingRecommendations),
    );
    if (isDuplicateQrScanned) toggleManualEnterPage(false);
    else if (matchedItem) qrReceivedMatchedItemHandler(matchedItem, isItemFromInventory, code);
    else {
      toggleAlertWindow(true);
      // The sheet closes after every code. After a wrong one it opens again for the next try.
      if (isTyped) change({ manualEnterEnabled: true });
      logClick(ObjectNames.WRONG_BAG_QR_SCAN, { wrongQrScannedOrEntered: code, userScannedCode: code });
      recordNREvent({
        eventName: ObjectNames.WRONG_BAG_QR_SCAN,
        screen: screenName,
        orderId,
        qrCode: code || Defaults.OBJECT_VALUE,
        matchedItem: Defaults.OBJECT_VALUE,
        isItemFromInventory: Defaults.OBJECT_VALUE,
      });
    }
  };

  const onRemoveItem = async (id: number, bag: PackagingBag) => {
    if (await removeBag(id, bag)) logClick(ObjectNames.UNDO_SCAN, bag);
  };

  const toggleConfirmPromp = () => {
    if (!state.showReusableSkipPopup) {
      reusableEvents.logClick(ObjectNames.REUSABLE_NOT_AVAILABLE);
    }
    change({ showReusableSkipPopup: !state.showReusableSkipPopup });
  };
  useHardwareBackHandler(() => {
    change({ showReusableSkipPopup: false });
    return true;
  }, state.showReusableSkipPopup);

  const processedItemsPresent = getProcessedItems(packagingRecommendations);
  const ownBags = packagingRecommendations.filter((bag) => !isPackagingItemGiftBag(bag));
  const isPacked = showReusable
    ? anyReusableBagsAndIceBoxProcessed(ownBags)
    : isCompostableIceBoxFlow
      ? areCompostableAndIceBagProcessed(ownBags)
      : isPackedWithoutReusableBag(ownBags, packagingInventory);

  return {
    packagingState: {
      ...state,
      showReusable,
      isCompostableIceBoxFlow,
      isLoading: isIssuing,
      enableScan: !state.manualEnterEnabled && !state.wrongScan && !isIssuing && !isConfirming,
      loadingItemId: lockedIds,
    },
    isFocused,
    isConfirming,
    processedItemsPresent,
    packagingRecommendations,
    canSkip: !isIssuing && (showReusable || isCompostableIceBoxFlow) && processedItemsPresent.length === 0,
    isConfirmBtnDisable: !isPacked || isIssuing || returningIds.length > 0,
    isGiftBagOrder,
    onQrCodeScan: (text: string) => {
      if (text) onQrReceived(text.trim());
    },
    onQrReceived,
    onRemoveItem,
    toggleAlertWindow,
    toggleManualEnterPage,
    toggleConfirmPromp,
    skipReusablePackaging: () => {
      change({ showReusableSkipPopup: false });
      packaging.setSkipReusablePackagingWithOrderId(orderId);
      reusableEvents.logClick(ObjectNames.REUSABLE_NOT_AVAILABLE_CONFIRM, 'Yes');
    },
    goBackToOrderScreen: () => {
      if (isConfirming) return;
      packaging.goBackToOrderScreenHandler();
      logClick(ObjectNames.CONFIRM_PACKAGING, processedItemsPresent);
    },
    disableConfirmButtonClick: () => recordBags(ObjectNames.PACKAGING_CONFIRM_DISABLE_BUTTON),
  };
}

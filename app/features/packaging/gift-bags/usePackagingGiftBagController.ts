import { useState } from 'react';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useRunOnce } from '@/core/utils/timerHooks';
import { useLeaveGoneOrder } from '@/orders/jobs/useLeaveGoneOrder';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { ERROR_POPUP_TYPE, type PackagingBag } from '@/orders/packaging/types';
import { usePackagingViewModel } from '../usePackagingViewModel';
import { useScannedBags } from '../useScannedBags';
import { useScanState } from '../useScanState';
import { getGiftBagRecommendation, getProcessedGiftbags, matchGiftBag } from './giftBagRules';

const NO_BAGS: PackagingBag[] = [];

const { TEXTS } = PACKAGING_TEXTS;

const POPUPS = {
  WRONG_SCAN: {
    type: ERROR_POPUP_TYPE.WRONG_SCAN,
    title: TEXTS.GIFT_ONLY_ORDER_ERROR_TITLE,
    subtitle: TEXTS.GIFT_ONLY_ORDER_ERROR_SUBTITLE,
  },
  ATLEAST_ONE_BAG_REQUIRED: {
    type: ERROR_POPUP_TYPE.ATLEAST_ONE_BAG_REQUIRED,
    title: TEXTS.ALTEAST_ONE_GIFT_BAG_ERROR_TITLE,
    subtitle: TEXTS.ALTEAST_ONE_GIFT_BAG_ERROR_SUBTITLE,
  },
};

const INITIAL_STATE = {
  manualEnterEnabled: false,
  /** The worker has read the reminder of the ice bag. */
  isIceBagNudgeShown: false,
  showTransitionScreen: false,
};

/** Scans an order's gift bags. An undo must leave at least one. */
export function usePackagingGiftBagController() {
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_GIFTBAG_SCREEN>();
  const isFocused = useIsFocusedWrapper();
  const packaging = usePackagingViewModel(params);
  const {
    packagingRecommendations = NO_BAGS,
    currentPackagingOrderId: orderId,
    isConfirming,
    storeId,
  } = packaging;
  const { isIssuing, returningIds, lockedIds, addBag, removeBag } = useScannedBags(packaging);
  useLeaveGoneOrder(orderId, { leave: packaging.goBack, isBusy: isConfirming });

  const { state, change } = useScanState(INITIAL_STATE);
  const [errorPopupData, setErrorPopupData] = useState<(typeof POPUPS)[ERROR_POPUP_TYPE]>();

  const { logClick, logImpression } = createScreenEvents(
    ScreenNamesForInstrumentation.GIFT_BAG_SCREEN,
    orderId,
  );
  useRunOnce(() =>
    logImpression(ObjectNames.GIFT_BAG_SCREEN_IMPRESSION, {
      storeId,
      isGiftBagOrder: packaging.isGiftBagOrder(),
    }),
  );

  const processedGiftbags = getProcessedGiftbags(packagingRecommendations);

  const toggleManualEnterPage = (isOpen: boolean) => {
    if (!isOpen || !isConfirming) change({ manualEnterEnabled: isOpen });
  };

  const qrReceivedMatchedItemHandler = async (bag: PackagingBag) => {
    toggleManualEnterPage(false);
    if (await addBag(bag)) logClick(ObjectNames.BAG_QR_SCAN, bag);
  };

  const onQrReceived = (code: string) => {
    const bags = packaging.getPackaging().packagingRecommendations ?? NO_BAGS;
    const { isDuplicateQrScanned, matchedItem } = matchGiftBag(code, bags);
    if (isDuplicateQrScanned) toggleManualEnterPage(false);
    else if (matchedItem) qrReceivedMatchedItemHandler(matchedItem);
    else {
      setErrorPopupData(POPUPS.WRONG_SCAN);
      logClick(ObjectNames.WRONG_BAG_QR_SCAN, { wrongQrScannedOrEntered: code.toLowerCase() });
    }
  };

  const onUndoScan = async (id: number, bag: PackagingBag) => {
    // Bags that are being returned don't count any more.
    if (processedGiftbags.length - returningIds.length <= 1) {
      setErrorPopupData(POPUPS.ATLEAST_ONE_BAG_REQUIRED);
    } else if (await removeBag(id, bag)) logClick(ObjectNames.UNDO_SCAN, bag);
  };

  return {
    isFocused,
    isConfirming,
    isIssuing,
    orderId,
    errorPopupData,
    giftpackagingState: {
      ...state,
      enableScan: !state.manualEnterEnabled && !errorPopupData && !isIssuing && !isConfirming,
      loadingItemId: lockedIds,
    },
    giftBagRecommendation: getGiftBagRecommendation(packagingRecommendations),
    getProcessedGiftbags: () => processedGiftbags,
    isNoGiftBagScanned: processedGiftbags.length === 0,
    showIceBagNudge: params.showIceBagNudge === true && packaging.isOrderContainsIceBox(),
    onQrCodeScan: (text: string) => {
      if (text) onQrReceived(text.trim());
    },
    onQrReceived,
    onUndoScan,
    toggleManualEnterPage,
    handlePopupClose: () => setErrorPopupData(undefined),
    onIceBagNudgeConfirm: () => {
      logClick(ObjectNames.ICE_BAG_CONFIRM_NUDGE);
      change({ isIceBagNudgeShown: true });
    },
    handleShowTransitionScreen: (showTransitionScreen: boolean) => change({ showTransitionScreen }),
    onConfirmPackaging: () => packaging.goBackToOrderScreenHandler(true),
    goBack: packaging.goBack,
  };
}

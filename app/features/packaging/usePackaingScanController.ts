import { useCallback, useState } from 'react';
import { useHardwareBackHandler, useRunOnce } from '@/components/theme/timerHooks';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { Defaults } from '@/core/logging/analyticsVocabulary';
import { recordNREvent, TL_APP_METRICS_EVENT_TYPE } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { EMPTY_STRING } from '@/core/texts/texts';
import { ObjectNames, ScreenNamesForInstrumentation } from './analytics';
import {
  anyBagsProcessed,
  anyReusableBagsAndIceBoxProcessed,
  areCompostableAndIceBagProcessed,
  getScreenNameForGTM,
  isCompostableIceBoxFlow as isIceBagRecommended,
  isPackagingItemGiftBag,
  isReusableBag,
} from './bagRules';
import { WRONG_BAG_SCAN_STATUS } from './constants';
import {
  areAllReusableBagAreIceBox,
  areNoProcessedItemsPresent,
  getAssetIssueRequest,
  getAssetReturnRequest,
  getProcessedItems,
  onPrefixScanAndProcessItem,
} from './packagingRules';
import { PACKAGING_TEXTS } from './texts';
import { type PackagingBag, PackagingUIType } from './types';
import { usePackagingViewModel } from './usePackagingViewModel';

const NO_BAGS: PackagingBag[] = [];

const INITIAL_STATE = {
  /** Off while the sheet for typing a code is open. */
  enableScan: true,
  wrongScan: false,
  alertTitle: EMPTY_STRING,
  manualEnterEnabled: false,
  showReusableSkipPopup: false,
};

/** Scans an order's bags in stores without a manager's approval. */
export function usePackaingScanController(isReusableOrder: boolean) {
  const { params } = useRouteWrapper<typeof ScreenNames.PACKAGING_HOME_SCREEN>();
  const isFocused = useIsFocusedWrapper();
  const {
    storeId,
    packagingRecommendations = NO_BAGS,
    packagingInventory = NO_BAGS,
    currentPackagingOrderId: orderId,
    isNoBillEnabled = false,
    isCurrentOrderSkipped,
    isConfirming,
    isGiftBagOrder,
    goBackToOrderScreenHandler,
    ...packaging
  } = usePackagingViewModel(params);

  const [state, setState] = useState(INITIAL_STATE);
  const change = useCallback(
    (part: Partial<typeof INITIAL_STATE>) => setState((current) => ({ ...current, ...part })),
    [],
  );
  /** How many bags are being given to the order. */
  const [issuing, setIssuing] = useState(0);
  /** The ids of the bags that are being taken back. */
  const [returning, setReturning] = useState<readonly number[]>([]);

  const showReusable = isReusableOrder && !isCurrentOrderSkipped;
  const isCompostableIceBoxFlow =
    !isCurrentOrderSkipped &&
    ((isReusableOrder && areAllReusableBagAreIceBox(packagingRecommendations)) ||
      (!isReusableOrder && isIceBagRecommended(packagingRecommendations)));

  const screenName = getScreenNameForGTM(showReusable);
  const log = (objectName: string, objectValue?: string, screen = screenName) =>
    logGTMEvent({ screenName: screen, objectName, objectValue, context: orderId });
  const monitor = (eventName: string, details: Record<string, string>) =>
    recordNREvent({
      eventType: TL_APP_METRICS_EVENT_TYPE,
      eventName,
      screen: screenName,
      orderId,
      ...details,
    });
  const getContext = () =>
    reportText({
      ...params,
      packagingUIType: showReusable ? PackagingUIType.REUSABLE_V_1_2 : PackagingUIType.COMPOSTABLE,
      isGiftBagOrder: isGiftBagOrder(),
      packagingRecommendations,
      packagingInventory,
    });
  useRunOnce(() => monitor(ObjectNames.PACKAGING_BAG_CONTAINER_FLOW_IMPRESSION, { data: getContext() }));

  const isAsset = (bag: PackagingBag) => isNoBillEnabled || isReusableBag(bag);

  const toggleManualEnterPage = useCallback(
    (isOpen: boolean) => change({ manualEnterEnabled: isOpen, enableScan: !isOpen }),
    [change],
  );
  const toggleAlertWindow = (show = false) =>
    change({ wrongScan: show, alertTitle: EMPTY_STRING, enableScan: !show });

  /** Adds the bag to the order; one that the store keeps track of only once it was given to the order. */
  const qrReceivedMatchedItemHandler = async (
    bag: PackagingBag,
    isItemFromInventory: boolean,
    userScannedCode: string,
  ) => {
    toggleManualEnterPage(false);
    const matchedItem = isItemFromInventory
      ? { ...bag, locationId: bag.locationId ?? EMPTY_STRING, qrCode: bag.qrCode ?? EMPTY_STRING }
      : bag;
    const details = reportText({ matchedItem, userScannedCode, isItemFromInventory });
    if (isItemFromInventory) log(ObjectNames.SCAN_BAG_BARCODE_FROM_INVENTORY, details);
    const add = () => {
      packaging.addScannedBag(matchedItem);
      log(ObjectNames.BAG_QR_SCAN, details);
    };
    if (!isAsset(matchedItem)) {
      add();
      return;
    }
    setIssuing((count) => count + 1);
    await packaging.getPickAssetPackaging(
      getAssetIssueRequest(matchedItem, orderId),
      add,
      (_text, status) => {
        if (status === WRONG_BAG_SCAN_STATUS) {
          change({ wrongScan: true, alertTitle: PACKAGING_TEXTS.ERROR_TEXTS.BAG_NOT_SCANNED });
        }
      },
    );
    setIssuing((count) => count - 1);
  };

  const onQrReceived = (code: string) => {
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
      // A sheet that has just handed over a wrong code stays for the next one.
      change({ manualEnterEnabled: state.manualEnterEnabled });
      log(
        ObjectNames.WRONG_BAG_QR_SCAN,
        reportText({ wrongQrScannedOrEntered: code, userScannedCode: code }),
      );
      monitor(ObjectNames.WRONG_BAG_QR_SCAN, {
        qrCode: code || Defaults.OBJECT_VALUE,
        matchedItem: Defaults.OBJECT_VALUE,
        isItemFromInventory: Defaults.OBJECT_VALUE,
      });
    }
  };

  const onRemoveItem = async (id: number, bag: PackagingBag) => {
    const remove = () => {
      packaging.removeScannedBag(id);
      log(ObjectNames.UNDO_SCAN, reportText(bag));
    };
    if (!isAsset(bag)) {
      remove();
      return;
    }
    setReturning((ids) => [...ids, id]);
    await packaging.getDropAssetPackaging(getAssetReturnRequest(bag, storeId), remove, () => {});
    setReturning((ids) => ids.filter((other) => other !== id));
  };

  const toggleConfirmPromp = () => {
    if (!state.showReusableSkipPopup) {
      log(ObjectNames.REUSABLE_NOT_AVAILABLE, undefined, ScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN);
    }
    change({ showReusableSkipPopup: !state.showReusableSkipPopup });
  };
  useHardwareBackHandler(
    useCallback(() => {
      if (state.showReusableSkipPopup) change({ showReusableSkipPopup: false });
      return state.showReusableSkipPopup;
    }, [state.showReusableSkipPopup, change]),
  );

  const processedItemsPresent = getProcessedItems(packagingRecommendations);
  const ownBags = packagingRecommendations.filter((bag) => !isPackagingItemGiftBag(bag));
  const isPacked = showReusable
    ? anyReusableBagsAndIceBoxProcessed(ownBags)
    : isCompostableIceBoxFlow
      ? areCompostableAndIceBagProcessed(ownBags)
      : anyBagsProcessed(ownBags, true);
  const isLoading = issuing > 0;

  return {
    packagingState: {
      ...state,
      showReusable,
      isCompostableIceBoxFlow,
      isLoading,
      enableScan: state.enableScan && !state.wrongScan && !isLoading && !isConfirming,
      // What is sent must not change on its way.
      loadingItemId: isConfirming ? processedItemsPresent.map(({ id = -1 }) => id) : returning,
    },
    isFocused,
    isConfirming,
    processedItemsPresent,
    packagingRecommendations,
    isConfirmBtnDisable: !isPacked || isLoading || returning.length > 0,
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
      log(
        ObjectNames.REUSABLE_NOT_AVAILABLE_CONFIRM,
        'Yes',
        ScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN,
      );
    },
    goBackToOrderScreen: () => {
      if (isConfirming) return;
      goBackToOrderScreenHandler();
      log(ObjectNames.CONFIRM_PACKAGING, reportText(processedItemsPresent));
    },
    disableConfirmButtonClick: () =>
      monitor(ObjectNames.PACKAGING_CONFIRM_DISABLE_BUTTON, { data: getContext() }),
  };
}

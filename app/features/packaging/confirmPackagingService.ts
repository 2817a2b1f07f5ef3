import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { goBack, pushScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { Live } from '@/core/requests/useRequest';
import { askFor } from '@/core/session/shiftNeeds';
import { store } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import {
  getWebViewRef,
  sendCustomNativeEventToWeb,
  WebEventType,
  webEventDataToSend,
} from '@/core/webview/webViewBridge';
import { PrintBill } from '@/orders/billing/billingService';
import { getB2CInvoiceRequestBatches } from '@/orders/billing/invoiceBatchRules';
import { handleOrderSummaryNavigation, isNativeOrderSummaryFlowEnabled } from '@/orders/jobs/orderRouting';
import { UpdateOrder } from '@/orders/orderService';
import { isPackagingItemGiftBag } from '@/orders/packaging/bagRules';
import {
  isPharmacyOrderSelector,
  packagingSelector,
  packagingUpdateSelector,
} from '@/orders/packaging/orderPackagingService';
import { settleBags } from '@/orders/packaging/trackedBags';
import type { PackagingLists } from '@/orders/packaging/types';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { PACKAGING_INSTRUMENTATION } from '@/orders/texts';
import { isPackingDone } from './approval/approvalScanRules';
import { isGiftBagOrderSelector } from './packagingOperations';

const { dispatch, getState } = store;

const getLists = (orderId: string): PackagingLists => {
  const { packagingRecommendations, packagingInventory } = packagingSelector(getState(), orderId);
  return { packagingRecommendations, packagingInventory };
};

const record = (orderId: string, eventName: string) =>
  recordNREvent({
    eventName,
    smartPackagingEnabled: packagingSelector(getState(), orderId).smartPackagingEnabled,
    orderId,
  });

/** The worker pressed a button, so a failure never passes without a word. */
const showFailure = (message: string) => BottomSnackBar(message || ERROR_TEXTS.SOMETHING_WENT_WRONG);

const sendListsToWebPicker = (orderId: string) =>
  sendCustomNativeEventToWeb(
    getWebViewRef(),
    webEventDataToSend(WebEventType.BRIDGE_CALL_SUCCESS_PACKAGING, JSON.stringify(getLists(orderId))),
  );

/** Records the order's bags. Resolves with the body if the back end took them. */
const sendBags = (orderId: string) =>
  UpdateOrder(
    getState().Auth.tid,
    orderId,
    dispatch,
    () => undefined,
    (message) => {
      LoggerUtil.logErrorEvent(message);
      showFailure(message);
    },
    packagingUpdateSelector(getState(), orderId),
  );

/** Makes a pharmacy order's bill, which names the picked batches. Resolves with the body if it was made. */
const makePharmacyBill = (orderId: string) =>
  PrintBill(
    dispatch,
    getState().Auth.tid,
    orderId,
    () => record(orderId, PACKAGING_INSTRUMENTATION.PACKAGING_B2C_API_CALL_SUCCESS),
    (message) => {
      record(orderId, PACKAGING_INSTRUMENTATION.PACKAGING_B2C_API_CALL_FAILURE);
      showFailure(message);
    },
    getB2CInvoiceRequestBatches(orderId, getState().Picking.ongoingPickingJobs[orderId]?.items ?? []),
  );

const setPacked = (orderId: string) =>
  dispatch(PickingFlowSliceAction.setConfirmPackagingCTAPressed({ orderId, isPackagingCTAPressed: true }));

async function finishOrder(orderId: string, live: Live) {
  if (!(await sendBags(orderId))) return;
  if (isPharmacyOrderSelector(getState(), orderId) && !(await makePharmacyBill(orderId))) return;
  // Only after these requests: an order that the worker leaves before must still be shown as not packed.
  setPacked(orderId);
  live(() => handleOrderSummaryNavigation(store, orderId, getLists(orderId)))();
}

/**
 * Whether a manager still has to approve a missing bag. Until the store's settings have arrived, workers may
 * leave out a bag themselves. The settings may then say that a manager decides on that.
 */
function isManagerNeeded(orderId: string) {
  const { packagingRecommendations: bags = [], packagingInventory: stocked = [] } = packagingSelector(
    getState(),
    orderId,
  );
  return (
    getState().Packaging.managerApprovalFlowEnabled === true &&
    !bags.every(isPackagingItemGiftBag) &&
    !isPackingDone(bags, stocked)
  );
}

/** Leads a packed order on: to its gift bags, to its summary, or back to the web picker. */
export async function confirmPackaging(orderId: string, live: Live, skipGiftBagStep = false) {
  try {
    await Promise.all([
      settleBags(orderId, { isLastStep: false }),
      askFor('podConfig'),
      askFor('remoteConfig'),
    ]);
    if (!live.isOpen()) return;
    if (isManagerNeeded(orderId)) {
      // The packaging screen below tells what is missing.
      if (skipGiftBagStep) live(goBack)();
      return;
    }
    live(sendListsToWebPicker)(orderId);
    const { Auth, FirebaseRemoteConfig } = getState();
    const migration =
      FirebaseRemoteConfig.firebaseConfig.NATIVE_WEBVIEW_CONFIG?.postPickingFlowNativeMigration;
    // Only an open page of the web picker has received the lists, and can go on with the order.
    const isPageOpen = Boolean(getWebViewRef()?.current);
    if (isPageOpen && !isNativeOrderSummaryFlowEnabled(Auth.storeId, migration)) {
      live(goBack)();
    } else if (!skipGiftBagStep && isGiftBagOrderSelector(getState(), orderId)) {
      // The store may be out of gift bags. A picker who then goes back finds the order packed, except for a
      // pharmacy order, which still needs its bill.
      if (!isPharmacyOrderSelector(getState(), orderId)) setPacked(orderId);
      live(() =>
        pushScreen(ScreenNames.PACKAGING_GIFTBAG_SCREEN, {
          orderId,
          navigateToHomeOnBack: false,
          showIceBagNudge: true,
        }),
      )();
    } else {
      await finishOrder(orderId, live);
    }
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    record(orderId, PACKAGING_INSTRUMENTATION.PACKAGING_WEB_VIEW_OPEN_ERROR);
    showFailure('');
  }
}

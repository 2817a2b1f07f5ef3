import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ObjectValue } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { pushScreen, resetToPickerHome } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { FetchReason } from '@/core/requests/useFetchOnFocus';
import type { Live } from '@/core/requests/useRequest';
import { askFor } from '@/core/session/shiftNeeds';
import { isManagerRole } from '@/core/session/userRules';
import { store } from '@/core/store/store';
import { PrintBill } from '@/orders/billing/billingService';
import { ongoingOrderByOrderIdSelector, orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { GetJobDetails, UpdateOrder } from '@/orders/orderService';
import { isReusableBag } from '@/orders/packaging/bagRules';
import {
  packagingSelector,
  packagingUpdateSelector,
  storeJobSettings,
} from '@/orders/packaging/orderPackagingService';
import { prepareOrderPackaging } from '@/orders/packaging/preparedPackaging';
import { settleBags } from '@/orders/packaging/trackedBags';
import type { PackagingBag } from '@/orders/packaging/types';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { OrderDataState, type PickerOrderJob } from '@/orders/types';
import { getPickedBagsDetails, getPickedPackaging } from '../orderFlagRules';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import type { B2CInvoice, V1PackagingItem } from '../types';
import { setCurrentOrder } from './currentOrderSlice';
import { summaryOrderSelector } from './orderSummarySelectors';
import { createSummaryEvents } from './summaryEvents';
import { BillAmount, BillInvoice, type ConfirmBillBody, VerifyOTP } from './vendorBillService';

const { dispatch, getState } = store;
const getTid = () => getState().Auth.tid;

// The order's packaging, in step with the fetched order

/** A manager sees the bags that the picker packed. */
function storePickedBags(job: PickerOrderJob) {
  const finalPickedBags = getPickedBagsDetails(job);
  // Unlike the summary's other events, this one is reported under the name of the screen's route.
  createScreenEvents(ScreenNames.ORDER_SUMMARY_SCREEN, job.orderJobId).logImpression(
    ObjectNames.PACKAGING_MATERIAL,
    { pickedBags: getPickedPackaging(job), finalPickedBags },
  );
  dispatch(
    PickingFlowSliceAction.addPackagingRecommendations({
      orderId: job.orderJobId,
      // `getPickedBagsDetails` counts the bags of each kind from 0.
      packaging: finalPickedBags.map((bag, id) => ({ ...bag, id })),
    }),
  );
}

/**
 * Takes over the bags of an order that was packed on another handheld, or before a logout. They are in use,
 * so the back end may refuse them if they are scanned again.
 */
function storeBagsPackedElsewhere(job: PickerOrderJob, prepared: PackagingBag[]) {
  const orderId = job.orderJobId;
  const packed = getPickedBagsDetails(job).map((bag, index) => ({ ...bag, id: prepared.length + index }));
  if (packed.length === 0) return;
  dispatch(
    PickingFlowSliceAction.addPackagingRecommendations({ orderId, packaging: [...prepared, ...packed] }),
  );
  // No reusable bag was packed, perhaps because none was at hand. The worker need not report that again.
  if (!packed.some(isReusableBag)) {
    dispatch(PickingFlowSliceAction.setSkipReusablePackagingWithOrderId({ orderId }));
  }
  // The packaging of a pharmacy order isn't confirmed here, since its bill may still be missing.
  if (!job.metadata?.externalPharmaOrder) {
    dispatch(PickingFlowSliceAction.setConfirmPackagingCTAPressed({ orderId, isPackagingCTAPressed: true }));
  }
}

/** Stores the order's recommended bags, unless this device holds some: those are newer than the order. */
function storeRecommendedBags(job: PickerOrderJob) {
  const orderId = job.orderJobId;
  const { packagingRecommendations: held } = packagingSelector(getState(), orderId);
  if (held?.length) return;
  const packaging = prepareOrderPackaging(job);
  if (packaging) {
    dispatch(PickingFlowSliceAction.addPackagingData({ orderId, packaging }));
    // An empty list, unlike a missing one, was stored here: the picker may have removed the packed bags.
    if (!held) storeBagsPackedElsewhere(job, packaging.packagingRecommendations ?? []);
  }
  storeJobSettings(job);
}

const syncPackaging = (job: PickerOrderJob) =>
  isManagerRole(getState().Auth.userRole) ? storePickedBags(job) : storeRecommendedBags(job);

const orderAnswers = createAnswerOrder();

/**
 * Enters a change that the back end has accepted. Fetching the order again may fail, and an answer that is
 * still on its way may lack the change.
 */
function storeChange(orderJobId: string, change: Partial<PickerOrderJob>) {
  const { currentOrder } = getState().Picking;
  if (currentOrder?.orderJobId !== orderJobId) return;
  orderAnswers.outdate();
  dispatch(setCurrentOrder({ ...currentOrder, ...change }));
}

/** Stores that an order was marked ready on another screen. Its summary may be open below. */
export const storeReadyOrder = (orderJobId: string, pigeonHoleNumber: string) =>
  storeChange(orderJobId, { state: OrderDataState.DELIVERY_READY, pigeonHole: { pigeonHoleNumber } });

/** What the order summary does with one order. */
export function createOrderSummaryOperations(orderId: string, updatePackaging: boolean) {
  const getOrder = () => summaryOrderSelector(getState(), orderId);
  const getPackagingUpdate = () => packagingUpdateSelector(getState(), orderId);
  const { logClick } = createSummaryEvents(orderId);

  async function fetchOrderDetailsFromAPI(isPackagingSynced: boolean, reason: FetchReason = 'visit') {
    const isRepeated = reason === 'poll';
    if (!isRepeated) logClick(ObjectNames.PACKAGING_MATERIAL, ObjectValue.FETCHING_CURRENT_JOB_DATA);
    const isNewest = orderAnswers.begin(orderId);
    const answer = await GetJobDetails(
      getTid(),
      dispatch,
      ({ data: job }) => {
        if (!job || !isNewest()) return;
        dispatch(setCurrentOrder(job));
        if (isPackagingSynced) syncPackaging(job);
      },
      (message, { status }) => {
        if (isRepeated) return;
        LoggerUtil.logErrorEvent(message);
        if (!status) recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_GET_JOB_DETAILS_FAILURE });
      },
      // After a change the worker reads a message about it, which one about this fetch would replace.
      { orderJobId: orderId, isQuiet: isRepeated || reason === 'change' },
    );
    return answer && !answer.data ? false : answer;
  }

  return {
    fetchOrderDetailsFromAPI,
    /** For a summary that opens: shows what the picker home knows of the order until it is fetched. */
    fetchOrderDetails(isPackagingSynced = updatePackaging) {
      const known = orderByOrderIdSelector(getState(), orderId);
      if (known) dispatch(setCurrentOrder(known));
      return fetchOrderDetailsFromAPI(isPackagingSynced);
    },

    goBackToHomeHandler: resetToPickerHome,
    goBackHandler(close: () => void) {
      if (ongoingOrderByOrderIdSelector(getState(), orderId).sentForReview) resetToPickerHome();
      else close();
    },
    onEditPackaging: () => pushScreen(ScreenNames.PACKAGING_HOME_SCREEN, { orderId }),

    async printBillHandler(
      onSuccess: (invoice: B2CInvoice | undefined) => void,
      onError: (message: string) => void,
    ) {
      return getOrder() ? PrintBill(dispatch, getTid(), orderId, onSuccess, onError) : undefined;
    },
    async updateBillNumber(vendorBillNo: string, onSuccess: OnBody, onError: OnError) {
      if (getOrder()) await BillInvoice(dispatch, getTid(), orderId, { vendorBillNo }, onSuccess, onError);
    },
    /** Reads the app's state, which may be ahead of what the screen has drawn. */
    isBillRequested: () => getOrder()?.handshakeRequested ?? false,
    confirmBillAmount(body: ConfirmBillBody, onSuccess: OnBody, onError: OnError) {
      const onSettled: OnBody = (answer) => {
        storeChange(orderId, { handshakeRequested: false });
        onSuccess(answer);
      };
      return BillAmount(dispatch, getTid(), orderId, body, onSettled, onError);
    },
    verifyOtp: (otp: string, onSuccess: OnBody<{ verified?: boolean | null }>, onError: OnError) =>
      VerifyOTP(dispatch, otp, orderId, getTid(), onSuccess, onError),
    getPackagingUpdate,
    async updateOrderPackaging({ isOpen }: Pick<Live, 'isOpen'>, onSuccess: OnBody, onError: OnError) {
      await Promise.all([settleBags(orderId, { isLastStep: false }), askFor('podConfig')]);
      if (!isOpen()) return undefined;
      return UpdateOrder(getTid(), orderId, dispatch, onSuccess, onError, getPackagingUpdate());
    },

    setItemForReview: () => void dispatch(PickingFlowSliceAction.setSentForReview(orderId)),
    updateV1PackagingAction: (item: V1PackagingItem, oldItem?: V1PackagingItem) =>
      void dispatch(PickingFlowSliceAction.updatePackagingV1({ orderId, item, oldItem })),
    deleteV1PackagingAction(item: V1PackagingItem) {
      dispatch(PickingFlowSliceAction.deleteV1Packaging({ orderId, item }));
      BottomSnackBar(ORDER_SUMMARY_TEXTS.PACKAGING_ITEM_REMOVED);
    },
  };
}

export type OrderSummaryOperations = ReturnType<typeof createOrderSummaryOperations>;

import { useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { useRequest } from '@/core/requests/useRequest';
import { store } from '@/core/store/store';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { useTimeout } from '@/core/utils/timerHooks';
import { packagingSelector } from '@/orders/packaging/orderPackagingService';
import { getProcessedItems } from '@/orders/packaging/packagingRules';
import { settleBags } from '@/orders/packaging/trackedBags';
import { MARK_DELIVERY_FOR_POPUP_TIMER } from '../constants';
import { MarkOrderForDelivery } from '../deliveryService';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import { DialogTypes, type V1PackagingItem } from '../types';
import { openHandoverSlot, prepareHandover } from './openHandoverSlot';
import { packagingConditionsSelector } from './orderSummarySelectors';
import { createSummaryEvents } from './summaryEvents';
import { showFailure } from './summaryMessages';
import { CLOSED_SHEET, type SetBottomSheet } from './types';
import { useBillPrinting } from './useBillPrinting';
import type { OrderSummaryViewModel } from './useOrderSummaryViewModel';

const { ORDER_CANCELLED, READY_FOR_READY_MESSAGE, WAIT_FOR_PACKAGING } = ORDER_SUMMARY_TEXTS;
const { SHOW_PIGEON_HOLE, SELECT_V1_PACKAGING } = DialogTypes;

interface SummaryControls {
  order: OrderSummaryViewModel;
  reload: () => Promise<void>;
  setBottomSheet: SetBottomSheet;
  setShowLoader: (isShown: boolean) => void;
}

/** Leads a picked order to its delivery: by its bill, a manager's review, its pigeon hole. */
export function usePickedOrderSummaryController({
  order,
  reload,
  setBottomSheet,
  setShowLoader,
}: SummaryControls) {
  const { currentOrder, currentOrderId: orderId, packagingRecommendations } = order;
  const { logClick } = createSummaryEvents(orderId);
  const [billGenerated, setBillGenerated] = useState('');
  const [backtoHome, setBacktoHome] = useState(false);
  const [markForDeliveryPopup, setMarkForDeliveryPopup] = useState(false);
  const closeMarkOrderForDeliveryPopup = () => setMarkForDeliveryPopup(false);
  useTimeout(closeMarkOrderForDeliveryPopup, markForDeliveryPopup && MARK_DELIVERY_FOR_POPUP_TIMER);

  const packagingConditionsSatisfied = useSelectorWrapper((state) =>
    packagingConditionsSelector(state, orderId),
  );
  const processedPackagingRecommendations = useMemo(
    () => getProcessedItems(packagingRecommendations, false),
    [packagingRecommendations],
  );
  const { closeBill, ...bill } = useBillPrinting(order, processedPackagingRecommendations);

  /** Stops all but pickers, whose button is disabled, from finishing an unpacked order that gets no bill. */
  function checkIfPackagingPicked() {
    const isPacked = packagingConditionsSatisfied || !order.packagingFlowEnabled;
    if (order.userPicker || !order.noBillEnabled || isPacked) return true;
    BottomSnackBar(WAIT_FOR_PACKAGING);
    logClick(ObjectNames.PACKAGING_MATERIAL, { orderId });
    recordNREvent({ eventName: NR_EVENT_NAMES.MANAGER_PACKAGING_ERROR_TOAST });
    return false;
  }

  const { run: redirectToHandover } = useRequest(async (live) => {
    if (!currentOrder) {
      showFailure();
      return;
    }
    if (!checkIfPackagingPicked()) {
      await order.fetchOrderDetailsFromAPI(true);
      return;
    }
    setShowLoader(true);
    try {
      const isPrepared = await prepareHandover(currentOrder, order, live);
      if (isPrepared) live(openHandoverSlot)(currentOrder);
    } catch (error) {
      LoggerUtil.logErrorEvent(error);
      recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_REDIRECT_TO_HANDOVER_FAILURE });
      live(showFailure)();
    } finally {
      setShowLoader(false);
    }
  });

  const { run: markOrderForReview } = useRequest(async (live) => {
    setShowLoader(true);
    await order.updateOrderPackaging(
      live,
      () => {
        order.setItemForReview();
        logClick(ObjectNames.SENT_FOR_REVIEW, { markedBy: order.user?.mobile ?? '' });
        live(setMarkForDeliveryPopup)(true);
      },
      (message) => {
        recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_UPDATE_PACKAGING_FAILURE });
        live(showFailure)(message);
      },
    );
    setShowLoader(false);
  });

  const { run: markOrderForDelivery } = useRequest(async (live) => {
    if (!currentOrder) return;
    logClick(ObjectNames['DELIVERY-READY'], orderId);
    logClick(ObjectNames.ORDER_ACTION, {
      props: {
        billGeneration: bill.billGeneration,
        billGenerationFailed: bill.billGenerationFailed,
        backtoHome,
        invoicing: order.handoverSlotEnabled && !order.noBillEnabled,
        billGenerationSuccess: bill.billGenerationSuccess,
        userRole: order.userRole,
        packagingV1: order.selectedV1Packaging,
      },
    });
    /** Whatever came of it, the summary offers the way home. */
    const finish = () => {
      closeBill();
      setBacktoHome(true);
    };
    await settleBags(orderId);
    // The press counts even if the worker has left the summary since. Only a logout cancels it.
    if (store.getState().Auth.tid !== order.tid) return;
    await MarkOrderForDelivery(
      order.dispatch,
      order.tid,
      orderId,
      order.pigeonHole,
      order.packagingFlowEnabled,
      packagingSelector(store.getState(), orderId).packagingRecommendations,
      live(({ data }) => {
        finish();
        const pigeonHoleNumber = data?.pigeonHole?.pigeonHoleNumber;
        if (pigeonHoleNumber) {
          setBottomSheet({ type: SHOW_PIGEON_HOLE, attributes: { isVisible: true, pigeonHoleNumber } });
        } else BottomSnackBar(READY_FOR_READY_MESSAGE);
      }),
      (message) => {
        recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_MARK_ORDER_FOR_DELIVERY_FAILURE });
        live(() => {
          finish();
          showFailure(message);
        })();
      },
      live(() => {
        finish();
        BottomSnackBar(ORDER_CANCELLED);
      }),
    );
  });

  const { run: onUpdateBillNumber, isLoading: isSavingBill } = useRequest((live, billNumber: string) =>
    order.updateBillNumber(
      billNumber,
      live(() => {
        setBottomSheet(CLOSED_SHEET);
        void reload();
      }),
      live(showFailure),
    ),
  );

  return {
    ...bill,
    /** What was typed of the printed bill's number. */
    billGenerated,
    setBillGenerated,
    backtoHome,
    markForDeliveryPopup,
    closeMarkOrderForDeliveryPopup,
    packagingConditionsSatisfied,
    processedPackagingRecommendations,
    checkIfPackagingPicked,
    redirectToHandover,
    markOrderForReview,
    markOrderForDelivery,
    closeFailureScreenAndMarkDelivery() {
      logClick(ObjectNames.MARK_READY_DELIVERY);
      void markOrderForDelivery();
    },
    onUpdateBillNumber,
    isSavingBill,
    onPlaceOrderInPigeonHole: order.goBackToHomeHandler,
    openPickedV1PackagingDialog: (item?: V1PackagingItem) =>
      setBottomSheet({
        type: SELECT_V1_PACKAGING,
        attributes: { isVisible: true, selectedV1PackagingItem: item, isNewPackaging: !item },
      }),
    updateV1Packaging(item: V1PackagingItem, oldItem?: V1PackagingItem) {
      order.updateV1PackagingAction(item, oldItem);
      setBottomSheet({ type: SELECT_V1_PACKAGING, attributes: { isVisible: false } });
    },
  };
}

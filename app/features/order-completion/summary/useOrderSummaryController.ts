import { useCallback, useEffect, useState } from 'react';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { askFor } from '@/core/session/shiftNeeds';
import { getOrderAction } from './actionLadder';
import { CLOSED_SHEET, type DialogActions, type SummaryDetails } from './types';
import { useOrderSummaryViewModel } from './useOrderSummaryViewModel';
import { usePickedOrderSummaryController } from './usePickedOrderSummaryController';
import { useReadyOrderSummaryController } from './useReadyOrderSummaryController';

export function useOrderSummaryController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.ORDER_SUMMARY_SCREEN>();
  const order = useOrderSummaryViewModel(params);
  const { goBackHandler: leave } = order;
  const [isOpened, setOpened] = useState(false);
  const [bottomSheet, setBottomSheet] = useState(CLOSED_SHEET);
  const [showLoader, setShowLoader] = useState(false);
  const onCloseBottomSheet = useCallback(
    () =>
      setBottomSheet(({ type, attributes }) => ({ type, attributes: { ...attributes, isVisible: false } })),
    [],
  );
  const { isLoading, hasFailed, fetch } = useFetchOnFocus(
    async (live, reason) => {
      const outcome = await (isOpened || reason !== 'visit'
        ? order.fetchOrderDetailsFromAPI(params.updatePackaging ?? false, reason)
        : order.fetchOrderDetails());
      if (outcome) live(setOpened)(true);
      return outcome;
    },
    // Without an order the page shows that the fetch has failed, and lets the worker try again.
    { hasRetry: !order.currentOrder },
  );
  const reload = useCallback(() => fetch('change'), [fetch]);
  const picked = usePickedOrderSummaryController({ order, reload, setBottomSheet, setShowLoader });
  const ready = useReadyOrderSummaryController({ order, reload, setBottomSheet, onCloseBottomSheet });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the worker is told once, when the order is there
  useEffect(() => {
    if (isOpened && order.vendorVerificationRequired) picked.checkIfPackagingPicked();
  }, [isOpened]);

  // The store's settings say whether a manager reviews the order first. Without them there is no review.
  const [isStoreAsked, setStoreAsked] = useState(false);
  const isNextStepUnknown = order.reviewRequired && !order.storeStatus && !isStoreAsked;
  useEffect(() => {
    if (isNextStepUnknown) askFor('storeDetails').then(() => setStoreAsked(true));
  }, [isNextStepUnknown]);

  const goBackHandler = () => {
    leave(close);
    return true;
  };
  useHardwareBackHandler(goBackHandler);

  const dialogActions: DialogActions = {
    billState: ready.billState,
    onChangeTextBill: ready.onChangeTextBill,
    isSettlingBill: ready.isSettlingBill,
    confirmBill: ready.onConfirmBillAction,
    rejectBill: ready.onRejectBillAction,
    confirmPickup: ready.confirmPickup,
    onUpdateBillNumber: picked.onUpdateBillNumber,
    isSavingBill: picked.isSavingBill,
    onPlaceOrderInPigeonHole: picked.onPlaceOrderInPigeonHole,
    updateV1Packaging: picked.updateV1Packaging,
    unselectedV1PackagingItems: order.unselectedV1PackagingItems,
    onCloseSheet: () => setBottomSheet(CLOSED_SHEET),
  };

  const details: SummaryDetails = {
    currentOrderId: order.currentOrderId,
    vendorVerificationRequired: order.vendorVerificationRequired,
    itemCount: order.itemCount,
    itemBill: order.itemBill,
    packingCharges: order.packingCharges,
    orderBill: order.orderBill,
    perishableItemCount: order.perishableItemCount,
    orderItems: order.orderItems,
    canEdit: order.canEdit,
    onEditPackaging: order.onEditPackaging,
    showConfirmBill: order.showBillConfirm,
    billImages: order.billImages,
    locationMappingVersion: order.locationMappingVersion,
    showV1Packaging: order.showV1Packaging,
    selectedV1Packaging: order.selectedV1Packaging,
    updateV1PackagingAction: order.updateV1PackagingAction,
    deleteV1PackagingAction: order.deleteV1PackagingAction,
    packagingItems: picked.processedPackagingRecommendations,
    billGeneration: picked.billGeneration,
    billGenerated: picked.billGenerated,
    setBillGenerated: picked.setBillGenerated,
    billGenerationFailed: picked.billGenerationFailed,
    markForDeliveryPopup: picked.markForDeliveryPopup,
    closeMarkOrderForDeliveryPopup: picked.closeMarkOrderForDeliveryPopup,
    openPickedV1PackagingDialog: picked.openPickedV1PackagingDialog,
    onAddBill: ready.onAddBill,
  };

  const actionContents = () =>
    getOrderAction(
      {
        currentOrder: order.currentOrder,
        userRole: order.userRole,
        packagingFlowEnabled: order.packagingFlowEnabled,
        handoverSlotEnabled: order.handoverSlotEnabled,
        vendorVerificationRequired: order.vendorVerificationRequired,
        showV1Packaging: order.showV1Packaging,
        isV1PackagingPicked: order.isV1PackagingPicked,
        showEnterOTP: order.showEnterOTP,
        showBillConfirm: order.showBillConfirm,
        isOrderSentForReview: order.isOrderSentForReview,
        reviewRequired: order.reviewRequired,
        managerInterventionEnabled: order.managerInterventionEnabled,
        noBillEnabled: order.noBillEnabled,
        packagingConditionsSatisfied: picked.packagingConditionsSatisfied,
        billGeneration: picked.billGeneration,
        billGenerated: picked.billGenerated,
        generatedBillNumber: picked.generatedBillNumber,
        billGenerationFailed: picked.billGenerationFailed,
        billGenerationSuccess: picked.billGenerationSuccess,
        backtoHome: picked.backtoHome,
      },
      {
        goBackToHomeHandler: order.goBackToHomeHandler,
        printBill: picked.printBill,
        markOrderForReview: picked.markOrderForReview,
        redirectToHandover: picked.redirectToHandover,
        markOrderForDelivery: picked.markOrderForDelivery,
        closeFailureScreenAndMarkDelivery: picked.closeFailureScreenAndMarkDelivery,
        onOtpEnter: ready.onOtpEnter,
        onConfirmBill: ready.onConfirmBill,
      },
    );

  return {
    currentOrder: order.currentOrder,
    currentOrderId: order.currentOrderId,
    isOrderMissing: !order.currentOrder && hasFailed && !isLoading,
    loadOrder: () => fetch(),
    goBackHandler,
    showLoader: showLoader || isNextStepUnknown,
    details,
    actionContents,
    bottomSheet,
    onCloseBottomSheet,
    dialogActions,
  };
}

import { useMemo } from 'react';
import type { RouteParams } from '@/core/navigation/routeParams';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { type RootState, store } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ongoingOrderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { packingData } from '../constants';
import { OrderFlagAdapter } from '../orderFlagAdapter';
import type { V1PackagingItem } from '../types';
import { getSummaryItems } from './orderSummaryRules';
import { summaryOrderSelector } from './orderSummarySelectors';
import { createOrderSummaryOperations } from './orderSummaryService';

const NO_PACKAGING: V1PackagingItem[] = [];

function selectValues(state: RootState, orderId: string) {
  const { Auth, Common, HandoverSlot, Picking } = state;
  const { packaging, sentForReview, isConfirmPackagingCTAClicked, packagingV1 } =
    ongoingOrderByOrderIdSelector(state, orderId);
  return {
    currentOrder: summaryOrderSelector(state, orderId),
    storeStatus: Picking.storeStatus,
    ongoingPickingJobs: Picking.ongoingPickingJobs[orderId],
    userRole: Auth.userRole,
    tid: Auth.tid,
    user: Auth.user,
    pigeonHole: HandoverSlot.pigeonHole,
    equipmentIdCaptureEnabled: Common.appConfig?.EQUIPMENT_ID_CAPTURE_ENABLED ?? false,
    packagingRecommendations: packaging?.packagingRecommendations,
    packagingInventory: packaging?.packagingInventory,
    isConfirmPackagingCTAClicked: isConfirmPackagingCTAClicked ?? false,
    isOrderSentForReview: sentForReview ?? false,
    selectedV1Packaging: packagingV1 ?? NO_PACKAGING,
  };
}

/** What the order costs, holds and still needs. */
function readFlags(order: OrderFlagAdapter) {
  const items = order.orderItems;
  return {
    orderItems: getSummaryItems(items),
    perishableItemCount: items.filter(({ perishable }) => perishable).length,
    itemBill: order.itemBill,
    itemCount: order.itemCount,
    orderBill: order.orderBill,
    packingCharges: order.packingCharges,
    showBillConfirm: order.showBillConfirm,
    showEnterOTP: order.showEnterOTP,
    latestBillRequestId: order.latestBillRequestId,
    packagingFlowEnabled: order.packagingFlowEnabled,
    userPicker: order.userPicker,
    reviewRequired: order.reviewRequired,
    vendorVerificationRequired: order.vendorVerificationRequired,
    managerInterventionEnabled: order.managerInterventionEnabled,
    handoverSlotEnabled: order.handoverSlotEnabled,
    showEdit: order.showEdit,
    packagingUIType: order.packagingUIType,
    noBillEnabled: order.noBillEnabled,
    billImages: order.billImages,
    locationMappingVersion: order.locationMappingVersion,
    isV1PackagingEnabled: order.isV1PackagingEnabled,
  };
}

type SummaryRoute = Pick<RouteParams[typeof ScreenNames.ORDER_SUMMARY_SCREEN], 'orderId' | 'updatePackaging'>;

/** One order as its summary reads and changes it. The operations stay the same for one order. */
export function useOrderSummaryViewModel({ orderId, updatePackaging = false }: SummaryRoute) {
  const values = useSelectorWrapper((state) => selectValues(state, orderId), shallowEqualWrapper());
  const { currentOrder, userRole, storeStatus, isOrderSentForReview, selectedV1Packaging } = values;
  const { isV1PackagingEnabled, ...flags } = useMemo(
    () => readFlags(new OrderFlagAdapter(currentOrder, userRole, storeStatus?.storeConfig)),
    [currentOrder, userRole, storeStatus],
  );
  const operations = useMemo(
    () => createOrderSummaryOperations(orderId, updatePackaging),
    [orderId, updatePackaging],
  );
  const unselectedV1PackagingItems = useMemo(
    () =>
      packingData.filter(({ barcode }) => !selectedV1Packaging.some((chosen) => chosen.barcode === barcode)),
    [selectedV1Packaging],
  );
  return {
    ...values,
    ...flags,
    ...operations,
    dispatch: store.dispatch,
    currentOrderId: orderId,
    unselectedV1PackagingItems,
    isV1PackagingPicked: selectedV1Packaging.length > 0,
    showV1Packaging: isV1PackagingEnabled && !isOrderSentForReview,
    canEdit: flags.userPicker && flags.packagingFlowEnabled && !flags.showEdit && !isOrderSentForReview,
  };
}

export type OrderSummaryViewModel = ReturnType<typeof useOrderSummaryViewModel>;

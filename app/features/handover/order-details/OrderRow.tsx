import { memo } from 'react';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isOrderScanned, shortOrderNumber } from '../handoverRules';
import { NoBillOrderItemCard, OrderItemCard } from '../order-cards/OrderItemCard';
import type { HandoverOrder } from '../types';

export const goToHandlerOrderScanScreen = ({ order_job_id, metadata }: HandoverOrder) =>
  navigateScreen(ScreenNames.HANDLER_ORDER_SCAN_SCREEN, {
    orderJobId: order_job_id,
    bags: metadata.bags_count ?? 0,
    pigeonHoleSlot: metadata.pigeon_hole_slot ?? '',
  });

export const OrderRow = memo(function OrderRow({
  order,
  isNoBill,
}: {
  order: HandoverOrder;
  isNoBill: boolean;
}) {
  const card = {
    pickupSlot: order.metadata.pigeon_hole_slot,
    orderNumber: shortOrderNumber(order.order_job_id),
    isPicked: isOrderScanned(order.handler_state),
    scanOrderBill: () => goToHandlerOrderScanScreen(order),
  };
  return isNoBill ? (
    <NoBillOrderItemCard {...card} bagQrCodes={order.packaging_bag_qr_codes ?? []} />
  ) : (
    <OrderItemCard {...card} bagsCount={order.metadata.bags_count ?? 0} />
  );
});

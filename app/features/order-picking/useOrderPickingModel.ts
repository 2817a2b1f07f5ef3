import { useMemo } from 'react';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import type { OngoingJobExtras } from '@/orders/types';
import { createOrderItemsOperations } from './orderItemsService';

const NO_EXTRAS: OngoingJobExtras = {};

/** One order as the picking screens read and change it. The operations stay the same for one order. */
export function useOrderPickingModel(orderJobId = '') {
  const values = useSelectorWrapper((state) => {
    const { Auth, Common, Picking } = state;
    return {
      currentOrderJob: orderByOrderIdSelector(state, orderJobId),
      ongoingPickingJobs: Picking.ongoingPickingJobs[orderJobId],
      ongoingJobExtraData: Picking.extraOngoingJobData[orderJobId] ?? NO_EXTRAS,
      storeStatus: Picking.storeStatus,
      isEbmFlowDisabled: Picking.ebmFlowDisabled === true,
      scannedBarcode: Picking.scannedBarcode,
      isScanEnabled: Picking.isScanEnabled,
      notificationTime: Picking.newOrderNotificationTime,
      user: Auth.user,
      storeFloorConfig: Common.appConfig?.STORE_FLOOR_CONFIG,
    };
  }, shallowEqualWrapper());
  const operations = useMemo(() => createOrderItemsOperations(orderJobId), [orderJobId]);
  return { ...values, ...operations, orderJobId };
}

import { type RootState, store } from '@/core/store/store';
import { storeCurrentPackaging } from '../jobs/currentPackaging';
import { getDefaultItemList } from '../jobs/orderItemRules';
import { isPickedOrder } from '../jobs/orderJobRules';
import { ongoingOrderByOrderIdSelector, orderByOrderIdSelector } from '../jobs/orderSelectors';
import type { PickerOrderJob } from '../types';
import { checkIsNoBillEnabled, getPackagingFlowType } from './bagRules';
import { getUpdateItemsPayload } from './packagingRules';
import type { OrderPackagingDetails } from './types';

const NO_PACKAGING: OrderPackagingDetails = {};

export const packagingSelector = (state: RootState, orderId: string) =>
  ongoingOrderByOrderIdSelector(state, orderId).packaging ?? NO_PACKAGING;

// The home's list says it, and the fetched job where that list lacks the order.

/** Whether gift bags are packed for the order, in a store that does so. */
export const isGiftBagFlowSelector = (state: RootState, orderId: string) =>
  state.Packaging.giftBagFlowEnabled === true &&
  (orderByOrderIdSelector(state, orderId)?.metadata?.giftBagPackagingEnabled ??
    packagingSelector(state, orderId).hasGiftBags ??
    false);

export const isPharmacyOrderSelector = (state: RootState, orderId: string) =>
  orderByOrderIdSelector(state, orderId)?.metadata?.externalPharmaOrder ??
  packagingSelector(state, orderId).isPharmacyOrder ??
  false;

/** What the back end is told of the order's bags. Ask for the pod's configuration first. */
export const packagingUpdateSelector = (state: RootState, orderId: string) =>
  getUpdateItemsPayload(
    packagingSelector(state, orderId).packagingRecommendations,
    state.Packaging.managerApprovalFlowEnabled ?? false,
  );

/** Stores what a job says of its bill and its gifts and, where the device has none, its kind of packaging and its items. */
export function storeJobSettings(job: PickerOrderJob) {
  const orderId = job.orderJobId;
  const packagingUIType =
    packagingSelector(store.getState(), orderId).packagingUIType ?? getPackagingFlowType(job);
  storeCurrentPackaging(
    store,
    {
      orderId,
      packagingUIType,
      isNoBillEnabled: checkIsNoBillEnabled(job),
      hasGiftBags: job.metadata?.giftBagPackagingEnabled ?? false,
      isPharmacyOrder: job.metadata?.externalPharmaOrder ?? false,
    },
    // What is to be picked is listed when the picking begins.
    isPickedOrder(job) ? getDefaultItemList(job) : [],
  );
}

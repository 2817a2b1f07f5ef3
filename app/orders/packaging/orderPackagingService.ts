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

// Two facts about an order, taken from the active jobs. For an order that isn't among them they come from its
// fetched job: `storeJobSettings` has stored them.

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

/** What the back end is told of the order's bags. Needs the store's settings: `askFor('podConfig')` first. */
export const packagingUpdateSelector = (state: RootState, orderId: string) =>
  getUpdateItemsPayload(
    packagingSelector(state, orderId).packagingRecommendations,
    state.Packaging.managerApprovalFlowEnabled ?? false,
  );

/**
 * Stores whether a fetched job gets a bill and gift bags, and whether it is a pharmacy's. Its kind of
 * packaging and its items are stored only where the device has none yet.
 */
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
    // An order that isn't picked yet gets its items when picking begins.
    isPickedOrder(job) ? getDefaultItemList(job) : [],
  );
}

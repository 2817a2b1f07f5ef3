import { useMemo } from 'react';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { replaceCurrentScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isRolePicker } from '@/core/session/userRules';
import { type RootState, store } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { checkIsNoBillEnabled, getPackagingFlowType } from '@/orders/packaging/bagRules';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import type { PickerOrderJob, PickingItem } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES } from '../analytics';
import { getPayloadForConfirmOrderPickupApi } from '../confirmPickupRules';
import {
  AcknowledgeOrderApi,
  type AcknowledgeOrderBody,
  CancelOrderApi,
  confirmOrderPickupApi,
} from '../orderActionsService';
import { selectOrderItems } from '../orderSelectors';
import { areAllItemsProcessed } from '../pickingItemRules';
import type { ECANCEL_REASONS } from '../types';

type OnDone = () => void;
type OnError = (message: string) => void;

const { dispatch } = store;

const selectOrder = (state: RootState, orderJobId: string) => ({
  currentOrderJob: orderByOrderIdSelector(state, orderJobId),
  ongoingPickingJobs: state.Picking.ongoingPickingJobs[orderJobId],
  user: state.Auth.user,
});

/** Whether the picked items are packed next; not when somebody else than the picker confirmed them. */
const isPackedNext = (order?: PickerOrderJob) =>
  order?.metadata?.smartPackagingEnabled === true && isRolePicker(store.getState().Auth.user);

/** What the back end is told of the lines; nothing when they can't be read, or when one was opened again. */
function buildUpdates(items: readonly PickingItem[]) {
  if (!areAllItemsProcessed(items)) return undefined;
  try {
    return getPayloadForConfirmOrderPickupApi(items);
  } catch (error) {
    recordNREvent({ eventName: PICKING_NR_EVENT_NAMES.UPDATE_ITEMS_REQ_ERROR, error: String(error) });
    return undefined;
  }
}

export function createOrderActions(orderJobId: string) {
  const getOrder = () => selectOrder(store.getState(), orderJobId);

  return {
    acknowledgeOrder: (onSuccess: OnDone, onError: OnError, body: AcknowledgeOrderBody) =>
      AcknowledgeOrderApi(
        () => {
          dispatch(PickingFlowSliceAction.updateOrderState(orderJobId));
          onSuccess();
        },
        onError,
        body,
        dispatch,
      ),

    cancelOrder: (onSuccess: OnDone, onError: OnError, body: { reasonId: ECANCEL_REASONS }) =>
      CancelOrderApi(onSuccess, onError, body, orderJobId, dispatch),

    async confirmOrderPickup(onSuccess: OnDone, onError: OnError) {
      const order = getOrder().currentOrderJob;
      const items = selectOrderItems(store.getState(), orderJobId);
      const updates = buildUpdates(items);
      if (!order || !updates || !store.getState().Auth.user) {
        onError(ERROR_TEXTS.SOMETHING_WENT_WRONG);
        return;
      }
      const storePackaging = () =>
        dispatch(
          PickingFlowSliceAction.updateCurrentPackaging({
            orderId: orderJobId,
            isNoBillEnabled: checkIsNoBillEnabled(order),
            packagingUIType: getPackagingFlowType(order),
            items,
          }),
        );
      await confirmOrderPickupApi(
        () => {
          dispatch(PickingFlowSliceAction.setOrderPicked(orderJobId));
          if (isPackedNext(order)) storePackaging();
          onSuccess();
        },
        onError,
        dispatch,
        orderJobId,
        updates,
      );
    },

    /**
     * Opens what follows a confirmed pickup in place of the picking screen, so that Back does not lead there.
     */
    openNextStep() {
      if (isPackedNext(getOrder().currentOrderJob)) {
        replaceCurrentScreen(ScreenNames.PACKAGING_HOME_SCREEN, {
          orderId: orderJobId,
          navigateToHomeOnBack: true,
        });
      } else replaceCurrentScreen(ScreenNames.ORDER_SUMMARY_SCREEN, { orderId: orderJobId });
    },
  };
}

/** What is done with an order as a whole. The operations stay the same for one order. */
export function useOrderActionModel({ orderJobId = '' }: { orderJobId?: string }) {
  const values = useSelectorWrapper((state) => selectOrder(state, orderJobId), shallowEqualWrapper());
  const operations = useMemo(() => createOrderActions(orderJobId), [orderJobId]);
  return { ...values, ...operations, orderJobId };
}

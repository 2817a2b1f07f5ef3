import type { OnError } from '@/core/requests/deliverAnswer';
import { store } from '@/core/store/store';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { settleBags } from '@/orders/packaging/trackedBags';
import type { PackagingBag } from '@/orders/packaging/types';
import { MarkOrderForDelivery } from '../deliveryService';
import { HandoverSlotFlowSliceAction } from '../handoverSlotSlice';
import { storeReadyOrder } from '../summary/orderSummaryService';

const { dispatch, getState } = store;

const operations = {
  incrementOnboardingCounter: () => void dispatch(HandoverSlotFlowSliceAction.incrementOnboardingCounter()),
  /** Marks the order of the state `HandoverSlot`, even if the calling screen was opened for another one. */
  async markOrderForDelivery(
    pigeonHoleNumber: string,
    smartPackagingEnabled: boolean,
    packagingRecommendations: readonly PackagingBag[] | null | undefined,
    onSuccess: () => void,
    onError: OnError,
    onCancelled: () => void,
  ) {
    const { Auth, HandoverSlot } = getState();
    const { orderJobId } = HandoverSlot;
    await settleBags(orderJobId);
    // The press counts even if the worker has left the screen since. Only a logout cancels it.
    if (getState().Auth.tid !== Auth.tid) return undefined;
    return MarkOrderForDelivery(
      dispatch,
      Auth.tid,
      orderJobId,
      pigeonHoleNumber,
      smartPackagingEnabled,
      packagingRecommendations,
      () => {
        storeReadyOrder(orderJobId, pigeonHoleNumber);
        onSuccess();
      },
      onError,
      onCancelled,
    );
  },
};

/** The order that is being put into a pigeon hole, and what its screens do with it. */
export function useHandoverSlotViewModel() {
  const handoverSlot = useSelectorWrapper(({ HandoverSlot }) => HandoverSlot);
  return { ...handoverSlot, ...operations };
}

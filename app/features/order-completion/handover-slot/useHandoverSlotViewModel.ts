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
  /** Marks the order in the flow, whichever a screen was opened for. */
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
    // Whoever has left the screen has pressed all the same; only his logout takes that back.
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

/** The way of one order into its pigeon hole. */
export function useHandoverSlotViewModel() {
  const handoverSlot = useSelectorWrapper(({ HandoverSlot }) => HandoverSlot);
  return { ...handoverSlot, ...operations };
}

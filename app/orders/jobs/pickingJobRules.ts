import {
  ActiveOrderItemState,
  OrderDataState,
  type OrderHistoryEntry,
  type PickerOrderJob,
  type PickingItem,
} from '../types';

const DELAYED_STATES: readonly OrderDataState[] = [OrderDataState.PICKING, OrderDataState.PICKED];
const CAFE_STATES: readonly OrderDataState[] = [
  OrderDataState.UN_ASSIGNED,
  OrderDataState.ASSIGNED,
  OrderDataState.NEW,
  OrderDataState.PICKING,
  OrderDataState.PICKED,
];

type Job = Pick<OrderHistoryEntry, 'state' | 'metadata'>;

export const checkIfDelayedJob = (job: Job) =>
  job.metadata?.extremelyDelayed === true && DELAYED_STATES.some((state) => state === job.state);

export const checkIfCafeOrder = (job: Job) =>
  job.metadata?.cafeOrder === true && CAFE_STATES.some((state) => state === job.state);

export const getAssignedTime = (job: Pick<PickerOrderJob, 'acknowledgment' | 'metadata'>) =>
  job.acknowledgment?.acknowledgeAt || job.metadata?.orderAssignmentTimestamp || 0;

/** One entry for each line of the order, none of them picked yet. */
export function getDefaultItemList(
  order: Pick<PickerOrderJob, 'orderData' | 'metadata'> | null | undefined,
): PickingItem[] {
  const externalPharmaOrder = order?.metadata?.externalPharmaOrder ?? false;
  const lines = (order?.orderData ?? []).flatMap(({ items, locationId, qrCode, floorLevel }) =>
    (items ?? []).flatMap((item) =>
      item ? [{ ...item, locationId, locationQRCode: qrCode ?? '', floorLevel }] : [],
    ),
  );
  return lines.map((itemData, index) => ({
    index,
    itemId: itemData.itemId,
    itemData,
    state: ActiveOrderItemState.INIT,
    itemProccessed: false,
    externalPharmaOrder,
    pickedBatches: [],
  }));
}

/** Marks the order as packed without reusable bags. */
export const setSkipReusableFlowReducerHelper = (
  skipReusablePackaging: Readonly<Record<string, boolean>> | null | undefined,
  orderJobId: string,
): Record<string, boolean> => ({ ...skipReusablePackaging, [orderJobId]: true });

import type { AppStore } from '@/core/store/store';
import { PickingFlowSliceAction } from '../pickingSlice';
import type { PickingItem } from '../types';

const { updateCurrentPackaging } = PickingFlowSliceAction;

type CurrentPackaging = Omit<Parameters<typeof updateCurrentPackaging>[0], 'items'>;

/** Stores how an order is packed. Its picked items stay; the defaults are for an order that has none stored. */
export function storeCurrentPackaging(
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
  packaging: CurrentPackaging,
  defaultItems: PickingItem[] = [],
) {
  const picked = getState().Picking.ongoingPickingJobs[packaging.orderId]?.items ?? [];
  dispatch(updateCurrentPackaging({ ...packaging, items: picked.length > 0 ? picked : defaultItems }));
}

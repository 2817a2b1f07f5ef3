import { ActiveOrderItemState, type PickingItem } from '@/orders/types';

export const BARCODE_TAIL_LENGTH = 4;

/** The items still to be picked that have a barcode with this end. */
export const findByBarcodeTail = (items: readonly PickingItem[], tail: string) =>
  tail.length === BARCODE_TAIL_LENGTH
    ? items.filter(
        ({ state, itemData }) =>
          state === ActiveOrderItemState.INIT && itemData.barcode?.some((barcode) => barcode.endsWith(tail)),
      )
    : [];

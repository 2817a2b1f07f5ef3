import { OrderDataState, OtherLocations } from '@/orders/types';
import { ORDER_PICKING_TEXTS } from './texts';
import { ECANCEL_REASONS } from './types';

/** Order states in which the order still waits to be accepted. */
export const initialJobStates: readonly OrderDataState[] = [
  OrderDataState.NEW,
  OrderDataState.ON_HOLD,
  OrderDataState.ASSIGNED,
  OrderDataState.UN_ASSIGNED,
  OrderDataState.SCHEDULED,
];

/** The reasons for cancelling an order, as they are offered; the first is chosen at the start. */
export const CANCEL_REASONS: readonly { id: ECANCEL_REASONS; text: string }[] = [
  { id: ECANCEL_REASONS.DE_ISSUE, text: 'DE Issue' },
  { id: ECANCEL_REASONS.TOO_MANY_CUSTOMERS, text: 'Customer rush at store' },
  { id: ECANCEL_REASONS.TOO_MANY_DES, text: 'Delivery Executive crowding at store' },
  { id: ECANCEL_REASONS.TOO_MANY_ORDERS, text: 'Unable to service online orders' },
  { id: ECANCEL_REASONS.STORE_CLOSURE, text: 'Closing my store' },
  { id: ECANCEL_REASONS.ITEM_NOT_AVAILABLE, text: 'Order Item(s) not available' },
];

/** The second confirmation of the reasons that have one. */
export const btnTextConfig: Readonly<
  Partial<Record<ECANCEL_REASONS, { btnText: string; description: string }>>
> = {
  [ECANCEL_REASONS.STORE_CLOSURE]: {
    btnText: ORDER_PICKING_TEXTS.CLOSE_STORE,
    description: ORDER_PICKING_TEXTS.STOP_RECEIVING_NEW_ORDERS_NOTE,
  },
  [ECANCEL_REASONS.ITEM_NOT_AVAILABLE]: {
    btnText: ORDER_PICKING_TEXTS.MARK_ITEMS_OOS,
    description: ORDER_PICKING_TEXTS.OOS_WARNING_TEXT,
  },
};

/** Location ids of lines without a mapped location. */
export const defaultValues: readonly string[] = [OtherLocations.NA, OtherLocations.OTHERS];

export const IMEI_LENGTH = 15;

/** Paths on the image CDN. */
export const IMAGE_ASSETS = {
  REMOVE_ITEM_FROM_BIN_IMAGE: 'TolvariaAssets/B2B%20Assets/Remove_item_from_bin.png',
  SCAN_ANOTHER_LOCATION_IMAGE: 'TolvariaAssets/B2B%20Assets/Scan_Another_Location.png',
  REUSABLE_BAG_IAMGE: 'v1674638556/Tolvaria_supply/Reusable_bag.png',
};

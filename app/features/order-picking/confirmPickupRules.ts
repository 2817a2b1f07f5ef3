import type { LoggedInUser } from '@/core/session/authTypes';
import { isRolePicker } from '@/core/session/userRules';
import { withoutNulls } from '@/core/utils/received';
import { getServerItemId } from '@/orders/jobs/orderItemRules';
import { isQrStickerPackaging } from '@/orders/packaging/bagRules';
import { EItemType } from '@/orders/packaging/types';
import {
  ActiveOrderItemState,
  ItemDisplay,
  OrderDataState,
  type OrderReviewStatus,
  type PickerOrderItem,
  type PickerOrderJob,
  type PickerStoreConfig,
  type PickerStoreStatus,
  type PickingItem,
} from '@/orders/types';
import { getKeptBatches } from './batchRules';
import { initialJobStates } from './constants';
import {
  areAllItemsProcessed,
  getItemImage,
  getItemQty,
  getTotalOrderPrice,
  isItemStatePicked,
  isItemStateRemoved,
  isLengthyPendingReview,
} from './pickingItemRules';
import { type BottomSheetData, EBottomSheetType, ORDER_ACTION_BUTTONS, type PickedItemUpdate } from './types';

/**
 * Adds one entry to `updates` for each batch from which the line keeps units, or just `entry` if there is
 * none. Units of one date share an entry, also when they lay at two places.
 */
export function addFnVBatches(
  line: Pick<PickerOrderItem, 'itemLocation'>,
  entry: PickedItemUpdate,
  updates: PickedItemUpdate[],
) {
  const batches = getKeptBatches(line, entry.pickedQty);
  if (batches.length === 0) updates.push(entry);

  for (const [index, batch] of batches.entries()) {
    // `pickedBatches` doesn't tell the units' packaging dates, so it can't be split: the first entry gets it.
    const pickedBatches = index === 0 ? entry.pickedBatches : [];
    const { packagingDate, pickedQuantity: pickedQty = 0, isOldBarcode } = withoutNulls(batch);
    const sameBatch = updates.find(
      (other) => other.itemId === entry.itemId && other.packagingDate === packagingDate,
    );
    if (isOldBarcode) {
      updates.push({ ...entry, pickedBatches, pickedQty });
    } else if (sameBatch) {
      sameBatch.pickedQty = (sameBatch.pickedQty ?? 0) + pickedQty;
      sameBatch.pickedBatches = [...sameBatch.pickedBatches, ...pickedBatches];
    } else {
      updates.push({ ...entry, pickedBatches, packagingDate, pickedQty, locationId: '', expiryDate: '' });
    }
  }
}

/** What the back end is told of every line that was picked or taken out. */
export function getPayloadForConfirmOrderPickupApi(items: readonly PickingItem[]): PickedItemUpdate[] {
  const updates: PickedItemUpdate[] = [];
  for (const item of items) {
    const isPicked = isItemStatePicked(item);
    if (!isPicked && !isItemStateRemoved(item)) continue;
    const { itemData } = item;
    const entry: PickedItemUpdate = {
      expiryDate: itemData.expiryDate ?? '',
      locationId: itemData.locationId ?? '',
      itemType: EItemType.SELLABLE_ITEM,
      supplierSerialNumber: item.supplierSerialNumber ?? '',
      pickedBatches: item.pickedBatches ?? [],
      itemId: getServerItemId(itemData),
      isRemoved: !isPicked,
      isAltAvl: false,
      ...(isPicked && { pickedQty: getItemQty(itemData), itemIdOrg: itemData.itemIdORG ?? undefined }),
    };
    if (isPicked && itemData.shouldProcessBatches) addFnVBatches(itemData, entry, updates);
    else updates.push(entry);
  }
  return updates;
}

export const isOrderInInitialState = (state?: OrderDataState) =>
  state !== undefined && initialJobStates.includes(state);

/** A store that assigns orders by itself leaves them to its pickers: nobody else begins or confirms one. */
export const isLeftToPickers = (
  storeConfig: PickerStoreConfig | null | undefined,
  user: Partial<LoggedInUser> | null | undefined,
) => storeConfig?.autoAssignmentEnabled === true && !isRolePicker(user);

/** The action that the picking screen offers; none while a begun order has open lines or has moved on. */
export function determineOrderAction(
  order: Pick<PickerOrderJob, 'state'> | null | undefined,
  items: readonly PickingItem[],
  storeConfig: PickerStoreConfig | null | undefined,
  user: Partial<LoggedInUser> | null | undefined,
): ORDER_ACTION_BUTTONS | undefined {
  if (!order) return undefined;
  const isDisabled = isLeftToPickers(storeConfig, user);
  if (isOrderInInitialState(order.state)) {
    return isDisabled ? ORDER_ACTION_BUTTONS.SHOW_DISABLED_BTN : ORDER_ACTION_BUTTONS.ACK_ORDER_BTN;
  }
  if (order.state !== OrderDataState.PICKING || !areAllItemsProcessed(items)) return undefined;
  if (items.every(isItemStateRemoved)) return ORDER_ACTION_BUTTONS.CANCEL_ORDER_BTN;
  return isDisabled ? ORDER_ACTION_BUTTONS.SHOW_DISABLED_BTN : ORDER_ACTION_BUTTONS.CONFIRM_ORDER;
}

/** The price of the confirmed lines. */
export const getOrderPrice = (items: readonly PickingItem[]) =>
  getTotalOrderPrice(items.filter(isItemStatePicked));

/** A picked line, as the notice "already picked" shows it. */
export const transformOrderjobToProcessList = (line: PickerOrderItem) => ({
  description: '',
  images: [getItemImage(line)],
  locationId: '',
  locationQRCode: '',
  name: line.name,
  price: line.storePrice,
  sku_id: '',
  variant: line.variant,
  quantity: getItemQty(line),
  barcode: [''],
  itemId: '',
  state: ActiveOrderItemState.CONFIRMED,
  itemProccessed: true,
});

export const isImageCaptureEnabled = ({ storeConfig }: PickerStoreStatus) =>
  storeConfig?.imageCaptureEnabled === true;

export const isQRStickerPresentInRecommendations = (
  order: Pick<PickerOrderJob, 'packagingDetails'> | null | undefined,
) => (order?.packagingDetails?.packagingRecommendations ?? []).some(isQrStickerPackaging);

/** After a restart the lines that a report has hidden are known, but not yet what became of the report. */
const isReviewUnknown = (review: OrderReviewStatus | null | undefined, items: readonly PickingItem[]) =>
  !review && items.some((item) => item.itemData.display === ItemDisplay.NONE && !item.itemProccessed);

/** Whether to keep asking for the manager's decisions. */
export const shouldStartFetchInterval = (
  isFocused: boolean,
  isLoading: boolean,
  bottomSheet: Pick<BottomSheetData, 'type'> | null | undefined,
  review: OrderReviewStatus | null | undefined,
  items: readonly PickingItem[],
) =>
  isFocused &&
  !isLoading &&
  bottomSheet?.type !== EBottomSheetType.REPORT_ISSUE &&
  (isLengthyPendingReview(review) || isReviewUnknown(review, items));

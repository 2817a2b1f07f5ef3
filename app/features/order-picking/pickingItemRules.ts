import { IPosition, type ItemCardDate } from '@/components/reusable/ItemCard/itemCardDate';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { BatchDateType, BatchDateTypeShortText } from '@/core/texts/skuVocabulary';
import { SYMBOL_TEXTS, TEXTS } from '@/core/texts/texts';
import { DateFormat, formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import { format } from '@/core/utils/stringUtils';
import { sumOver } from '@/core/utils/sumOver';
import type { ReviewSku } from '@/features/reviews/types';
import {
  ActiveOrderItemState,
  ItemDisplay,
  type OrderReviewStatus,
  type PickerOrderItem,
  type PickingItem,
} from '@/orders/types';
import { defaultValues } from './constants';
import { isFnVItem } from './labelRules';
import { LOCATION_SUMMARY_TEXTS, ORDER_TITLE } from './texts';

/** The line with some fields of its data changed. */
export const withItemData = (item: PickingItem, itemData: Partial<PickerOrderItem>): PickingItem => ({
  ...item,
  itemData: { ...item.itemData, ...itemData },
});

export const getItemImage = (item: Pick<PickerOrderItem, 'imageIds'> | null | undefined) =>
  item?.imageIds?.[0] ?? '';

type Quantities = Pick<PickerOrderItem, 'quantity' | 'availableQuantity'>;

/**
 * The units of a line: those that are to be picked, and once it is confirmed those that were. Where the order
 * doesn't say how many lie at the line's place, they are all that were ordered.
 */
export const getItemQty = ({ quantity, availableQuantity }: Quantities) => availableQuantity || quantity;

/** The number of units on an item's card. A manager sees how many were ordered. */
export const getPickingItemQuantity = (itemData: Quantities, isManager: boolean) =>
  isManager ? itemData.quantity : getItemQty(itemData);

type WithState = Pick<PickingItem, 'state'>;

export const itemCountByState = (items: readonly WithState[], state: ActiveOrderItemState) =>
  items.filter((item) => item.state === state).length;

export const areAllItemsProcessed = (items: readonly Pick<PickingItem, 'itemProccessed'>[] = []) =>
  items.every((item) => item.itemProccessed);

export const isItemStatePicked = (item: WithState) => item.state === ActiveOrderItemState.CONFIRMED;
export const isItemStateRemoved = (item: WithState) => item.state === ActiveOrderItemState.REMOVED;

/** Whether a picker sees the line among those that he has yet to pick. */
export const isItemOpen = (item: PickingItem) =>
  item.itemData.display !== ItemDisplay.NONE && !isItemStatePicked(item);

/** The price of all units ordered. Lines without a price count nothing. */
export function getTotalOrderPrice(items: readonly Pick<PickingItem, 'itemData'>[]) {
  const total = sumOver(items, ({ itemData }) => itemData.quantity * Math.max(itemData.storePrice ?? 0, 0));
  return `${SYMBOL_TEXTS.RUPEE} ${total.toFixed(2)}`;
}

/**
 * The lines by pick-up location. A record lists whole-number keys first, in rising order, which is the order
 * in which the shelves stand.
 */
export function getLocationListTransformedData<Item extends Pick<PickingItem, 'itemData'>>(
  items: readonly Item[],
): Record<string, Item[]> {
  const byLocation: Record<string, Item[]> = {};
  for (const item of items) {
    const locationId = item.itemData.locationId ?? '';
    byLocation[locationId] ??= [];
    byLocation[locationId].push(item);
  }
  return byLocation;
}

const sumUnits = (items: readonly PickingItem[]) => sumOver(items, ({ itemData }) => getItemQty(itemData));

function getProgressTexts(
  items: readonly PickingItem[],
  picked: readonly PickingItem[],
  locationId?: string,
) {
  if (items.every((item) => item.itemProccessed && isItemStateRemoved(item))) {
    return { firstText: LOCATION_SUMMARY_TEXTS.ALL_REMOVED, secondText: '' };
  }
  if (locationId !== undefined && defaultValues.includes(locationId)) {
    return { firstText: LOCATION_SUMMARY_TEXTS.OVERORDERED, secondText: '' };
  }
  return {
    firstText: format(LOCATION_SUMMARY_TEXTS.ITEMS_PICKED, picked.length, items.length),
    secondText: format(LOCATION_SUMMARY_TEXTS.UNITS_PICKED, sumUnits(picked), sumUnits(items)),
  };
}

/** How far the picking at one location has come. */
export function getCurrentLocationSummary(items: readonly PickingItem[] = [], locationId?: string) {
  const picked = items.filter((item) => item.itemProccessed && isItemStatePicked(item));
  const parentProvidedHeaderText = getProgressTexts(items, picked, locationId);
  return {
    summary: {
      scanned_items: picked.length,
      scanned_units: sumUnits(picked),
      total_items: items.length,
      total_units: sumUnits(items),
    },
    isLocationCompletelyPicked: areAllItemsProcessed(items),
    parentProvidedHeaderText,
    hideViewHideCTA: parentProvidedHeaderText.firstText === LOCATION_SUMMARY_TEXTS.ALL_REMOVED,
  };
}

export const canEnableScanningOnLocationList = (
  isPicker: boolean,
  isQuantityConfirmationOpen: boolean,
  isIMEICaptureShown: boolean,
  isScanEnabled: boolean,
  isFocused: boolean,
) => isPicker && !isQuantityConfirmationOpen && !isIMEICaptureShown && isScanEnabled && isFocused;

const BG_COLOR_ITEM_STATE_MAPPING: Readonly<Partial<Record<ActiveOrderItemState, string>>> = {
  [ActiveOrderItemState.REMOVED]: COLOR_TOKENS.SECONDARY.RED_2,
  [ActiveOrderItemState.CONFIRMED]: COLOR_TOKENS.PRIMARY.GREEN_4,
};

export function getBackgroundColor(isPicked: boolean, isPicker: boolean, item: WithState) {
  if (isPicker) return isPicked ? COLOR_TOKENS.PRIMARY.GREEN_4 : Colors.WHITE;
  return BG_COLOR_ITEM_STATE_MAPPING[item.state] ?? Colors.WHITE;
}

export const getCustomWrapperClass = (isPicker: boolean, isPicked: boolean, isRemoved: boolean) =>
  isPicked || (!isPicker && isRemoved);

/** The date badge of an item card; compact once the line was picked or removed. */
export function renderExpOrPkgDate(item: PickerOrderItem, isCompact: boolean): ItemCardDate {
  const dateType = isFnVItem(item) ? BatchDateType.PACKAGING : BatchDateType.EXPIRY;
  const badge: ItemCardDate = {
    date: (isFnVItem(item) ? item.packagingDate : item.expiryDate) ?? '',
    dateType,
    dateTypeText: `${BatchDateTypeShortText[dateType]} ${TEXTS.DT} `,
    showBoldDate: false,
    multipleBatches: false,
  };
  return isCompact
    ? {
        ...badge,
        backgroundColor: 'transparent',
        color: COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
        postion: IPosition.RIGHT,
      }
    : {
        ...badge,
        backgroundColor: COLOR_TOKENS.SECONDARY.YELLOW_2,
        color: COLOR_TOKENS.SECONDARY.YELLOW_3,
      };
}

/** The date badge, or nothing for a line without a date. */
export function getDateBadge(item: PickerOrderItem, isCompact = false) {
  const badge = renderExpOrPkgDate(item, isCompact);
  return badge.date ? badge : undefined;
}

/** The lines as the variant chooser and the manual barcode entry list them. */
export const transformItemToIItemList = (
  items: readonly Pick<PickingItem, 'itemData'>[] | null | undefined,
  isManager: boolean,
) =>
  (items ?? []).map(({ itemData }) => ({
    title: itemData.name ?? '',
    qty: getPickingItemQuantity(itemData, isManager),
    variant: itemData.variant ?? '',
    task_id: itemData.itemId,
    mrp: String(itemData.storePrice ?? ''),
    imageUrl: getItemImage(itemData),
    date: getDateBadge(itemData),
  }));

type ReviewBucket = 'pending' | 'approved' | 'rejected' | 'reverted';

export const reviewStateFilterMap: Readonly<Record<string, ReviewBucket | undefined>> = {
  [ReviewState.PENDING]: 'pending',
  [ReviewState.APPROVED]: 'approved',
  [ReviewState.REJECTED]: 'rejected',
  [ReviewState.REVERTED]: 'reverted',
};

export function filterReviewItems<Review extends Pick<ReviewSku, 'reviewState'>>(
  reviews: readonly Review[] = [],
) {
  const buckets: Record<ReviewBucket, Review[]> = { pending: [], approved: [], rejected: [], reverted: [] };
  for (const review of reviews) {
    const bucket = reviewStateFilterMap[review.reviewState];
    if (bucket) buckets[bucket].push(review);
  }
  return buckets;
}

/** Whether the order waits for a manager. */
export const isLengthyPendingReview = (review: OrderReviewStatus | null | undefined) =>
  (review?.skus ?? []).some((sku) => sku.reviewState === ReviewState.PENDING);

const ATTACHED_CHARACTERS = 4;

/** The order id without its end, which `getAttachedTitle` gives to be drawn bold. */
export const getOrderHeaderTitle = (orderJobId = '') =>
  orderJobId && ORDER_TITLE + orderJobId.slice(0, orderJobId.length - ATTACHED_CHARACTERS);

export const getAttachedTitle = (orderJobId = '') =>
  orderJobId.slice(orderJobId.length - ATTACHED_CHARACTERS);

export const getHeaderSubtitle = (creationTime = 0) =>
  creationTime ? formatDateTimeToSpecificFormat(creationTime, DateFormat.DAY_WITH_TIME) : '';

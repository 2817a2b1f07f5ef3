import { format } from '@/core/utils/stringUtils';
import { PICKING_TEXTS } from '../texts';
import { ActiveOrderItemState, type PickerOrderItem, type PickerOrderJob, type PickingItem } from '../types';

interface WithItems<Item> {
  items?: readonly Item[] | null;
}

const allItems = <Item>(groups?: readonly WithItems<Item>[] | null): Item[] =>
  (groups ?? []).flatMap((group) => group.items ?? []);

export const getOrderItems = <Item>(
  order?: { orderData?: readonly WithItems<Item>[] | null } | null,
): Item[] => allItems(order?.orderData);

/** A past order lists its items plainly or in groups, where a line may be empty. */
export const getHistoryOrderItems = <Item extends object>(
  order?: WithItems<Item | WithItems<Item | null>> | null,
): Item[] =>
  (order?.items ?? []).flatMap((entry) =>
    'items' in entry ? (entry.items ?? []).flatMap((line) => line ?? []) : [entry as Item],
  );

/** The item's id at the back end. In the active jobs `itemId` has a suffix, which tells the lines apart. */
export const getServerItemId = ({ itemId, itemIdORG }: Pick<PickerOrderItem, 'itemId' | 'itemIdORG'>) =>
  itemIdORG || itemId;

/** The first line of each item. */
export function getDistinctItems(lines: readonly PickerOrderItem[]): PickerOrderItem[] {
  const seen = new Set<string>();
  return lines.filter((line) => !seen.has(getServerItemId(line)) && seen.add(getServerItemId(line)));
}

type Items = readonly (Pick<PickerOrderItem, 'perishable'> | null)[];

export const getTotalOrderHistoryItemCount = (items: Items) => `${items.length} ${PICKING_TEXTS.ITEMS}`;

export function getTotalItemCountVerbiage(items: Items) {
  const total = getTotalOrderHistoryItemCount(items);
  const perishables = items.filter((item) => item?.perishable).length;
  if (perishables === 0) return total;
  return `${total}\n(${format(PICKING_TEXTS.PERISHABLE_COUNT_X, perishables).toLowerCase()})`;
}

/** The items at the first location. Without any location it is a blank, which keeps the line's height. */
export function getItemInfoVerbiage(job: Pick<PickerOrderJob, 'orderData'>) {
  const location = job.orderData?.[0];
  if (!location) return ' ';
  return (location.items ?? [])
    .flatMap((item) => (item ? [`${item.name ?? ''} x ${item.quantity}`] : []))
    .join(', ');
}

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

import dayjs from '@/core/utils/dayjs';
import { ActiveOrderItemState } from '@/orders/types';
import { transformInwardingTaskToItemData, transformSkuItemToSalesReturnItem } from '../salesReturnItemRules';
import {
  DEFAULT_VERSION,
  type SalesReturnItem,
  type SalesReturnItemData,
  type SalesReturnTask,
} from '../types';

/** What was scanned: items, of which the worker has to choose one when there are several. */
interface Found {
  items: SalesReturnItemData[];
  /** The return job expects none of them, so that the confirmation creates a task. */
  needsTask: boolean;
  /** A further scan of a confirmed item adds to its count. */
  goesOn: boolean;
}

export interface ReturnScan {
  confirmed: SalesReturnItem[];
  /** What was taken back last. */
  latest?: SalesReturnItem;
  /** The item in hand. */
  reviewed?: {
    item: SalesReturnItem;
    needsTask: boolean;
    /** Units that the return job holds already, which those in hand add to. */
    takenBack: number;
  };
  /** What the worker has to choose from. */
  choice?: Found;
  /** No item is in hand or was taken back yet: the screen explains how to scan. */
  showScanNudge: boolean;
}

export const NOTHING_SCANNED: ReturnScan = { confirmed: [], showScanNudge: true };

const withQuantity = (item: SalesReturnItem, quantity: number): SalesReturnItem => ({
  ...item,
  itemData: { ...item.itemData, quantity },
});

function review(scan: ReturnScan, data: SalesReturnItemData, { needsTask, goesOn }: Found): ReturnScan {
  const item = transformSkuItemToSalesReturnItem(data, scan.confirmed.length);
  const before = goesOn ? scan.confirmed.find(({ itemId }) => itemId === item.itemId) : undefined;
  return {
    confirmed: scan.confirmed,
    latest: scan.latest,
    reviewed: {
      item: before ? withQuantity(item, before.itemData.quantity + 1) : item,
      needsTask,
      takenBack: (!goesOn && data.quantity) || 0,
    },
    showScanNudge: false,
  };
}

export function changeQuantity(scan: ReturnScan, change: number): ReturnScan {
  const { reviewed } = scan;
  if (!reviewed) return scan;
  const { quantity } = reviewed.item.itemData;
  return { ...scan, reviewed: { ...reviewed, item: withQuantity(reviewed.item, quantity + change) } };
}

/** Takes the answer to a scan. While an item is in hand, only further units of it count. */
export function takeFound(scan: ReturnScan, found: Found): ReturnScan {
  const [first, ...others] = found.items;
  if (!first) return scan;
  const { reviewed } = scan;
  if (reviewed) {
    const isSame = found.items.some(({ sku_id }) => sku_id === reviewed.item.itemId);
    return isSame ? changeQuantity(scan, 1) : scan;
  }
  return others.length > 0 ? { ...scan, choice: found } : review(scan, first, found);
}

export function choose(scan: ReturnScan, index: number): ReturnScan {
  const data = scan.choice?.items[index];
  return scan.choice && data ? review(scan, data, scan.choice) : scan;
}

/** Ends the review or the choice; what was scanned for it is dropped. */
export const putBack = ({ confirmed, latest }: ReturnScan): ReturnScan => ({
  confirmed,
  latest,
  showScanNudge: confirmed.length === 0,
});

export const asConfirmed = (item: SalesReturnItem): SalesReturnItem => ({
  ...item,
  state: ActiveOrderItemState.CONFIRMED,
  itemProccessed: true,
});

/**
 * Takes over the item's task after others have changed it, so that the item in hand can be confirmed again.
 * If an earlier confirmation got no answer, new units in the task may be those in hand. Then the item keeps
 * the old version, and the next confirmation first finds out what became of the earlier one.
 */
export function takeChangedTask(scan: ReturnScan, task: SalesReturnTask, isInDoubt: boolean): ReturnScan {
  const { reviewed } = scan;
  if (reviewed?.item.taskId !== task.task_id) return scan;
  const { quantity, version = DEFAULT_VERSION } = transformInwardingTaskToItemData(task);
  // The quantity is `NaN` if a count is missing.
  const takenBack = quantity || 0;
  if (isInDoubt && takenBack !== reviewed.takenBack) return scan;
  return { ...scan, reviewed: { ...reviewed, takenBack, item: { ...reviewed.item, version } } };
}

/**
 * Compares the tasks too, since a return job may expect one product in several of them. An unexpected item
 * gets its task only when it is confirmed.
 */
const isSameItem = (before: SalesReturnItem, { itemId, taskId }: SalesReturnItem) =>
  before.itemId === itemId && (before.taskId === taskId || before.taskId === '');

/** Moves the item in hand into the list, in place of an earlier entry. */
export function confirmItem(scan: ReturnScan): ReturnScan {
  if (!scan.reviewed) return scan;
  const { item: inHand, takenBack } = scan.reviewed;
  const item = asConfirmed(withQuantity(inHand, takenBack + inHand.itemData.quantity));
  const isListed = scan.confirmed.some((other) => isSameItem(other, item));
  const confirmed = isListed
    ? scan.confirmed.map((other) => (isSameItem(other, item) ? item : other))
    : [...scan.confirmed, item];
  return { confirmed, latest: item, showScanNudge: false };
}

/** Where the list shows what was taken back last; -1 if nowhere. */
export const findLatest = ({ confirmed, latest }: ReturnScan) =>
  latest ? confirmed.findIndex((item) => isSameItem(latest, item)) : -1;

// Expiry date

/** Adds the hyphens while the worker types digits. */
export const typeExpiryDate = (text: string) => (/^\d{4}(-\d{2})?$/.test(text) ? `${text}-` : text);

export const isWholeDate = (text: string) => /^\d{4}-\d{2}-\d{2}$/.test(text);

/** A day that exists, as YYYY-MM-DD. */
export const isExpiryDate = (text: string) => isWholeDate(text) && dayjs(text).format('YYYY-MM-DD') === text;

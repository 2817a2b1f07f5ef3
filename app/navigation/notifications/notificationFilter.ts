import { countLogouts } from '@/core/network/logouts';
import { INotificationTypes, type NotificationTag, splitNotificationTag } from './notificationTypes';

const CAPACITY = 100;

/** From the least to the most recently used: `put` inserts an entry anew at each use. */
const entries = new Map<string, string>();

/** A key of its own for each login: the next worker has not seen what was announced to the last one. */
const toThisWorker = (orderId: string) => `${countLogouts()} ${orderId}`;

function put(orderId: string, value: string) {
  const key = toThisWorker(orderId);
  const [leastRecentlyUsed] = entries.keys();
  if (!entries.delete(key) && entries.size >= CAPACITY && leastRecentlyUsed !== undefined) {
    entries.delete(leastRecentlyUsed);
  }
  entries.set(key, value);
}

function get(orderId: string): string | -1 {
  const value = entries.get(toThisWorker(orderId));
  if (value === undefined) return -1;
  put(orderId, value);
  return value;
}

/** Remembers the last orders that were announced, so that none is announced twice. */
export const LRUCache = {
  get,
  put,
  getValues: () => [...entries.values()],
  clear: () => entries.clear(),

  /** Whether to hold a notification back. Unless forced, only new orders are filtered. */
  supressNotification(tag: NotificationTag, isForced: boolean): boolean {
    const { orderId, type } = splitNotificationTag(tag);
    if (!isForced && type !== INotificationTypes.NEW_ORDER_RECEIVED) return false;
    if (get(orderId) !== -1) return true;
    put(orderId, `orderId: ${orderId}`);
    return false;
  },
};

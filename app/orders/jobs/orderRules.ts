interface WithItems<Item> {
  items?: readonly Item[] | null;
}

const allItems = <Item>(groups?: readonly WithItems<Item>[] | null): Item[] =>
  (groups ?? []).flatMap((group) => group.items ?? []);

export const getOrderItems = <Item>(
  order?: { orderData?: readonly WithItems<Item>[] | null } | null,
): Item[] => allItems(order?.orderData);

/** A past order lists its items plainly or in groups. */
export const getHistoryOrderItems = <Item extends object>(
  order?: WithItems<Item | WithItems<Item>> | null,
): Item[] =>
  (order?.items ?? []).flatMap((entry) => ('items' in entry ? (entry.items ?? []) : [entry as Item]));

interface WithStore {
  storeDetails?: { name?: string | null; area?: string | null } | null;
}

const NO_STORE = '-';

export const getStoreName = (order?: WithStore): string =>
  [order?.storeDetails?.name, order?.storeDetails?.area].filter(Boolean).join(', ') || NO_STORE;

export const getStoreNameHistory = (order?: WithStore): string => order?.storeDetails?.name || NO_STORE;

/** Follows the keys of a path such as "metadata.jobType". A null at its end is a value, not a gap. */
export function getNestedValue(source: unknown, path: string, fallback: unknown): unknown {
  const keys = path.split('.');
  let value = source;
  for (const key of keys) {
    if (value === null || value === undefined) return fallback;
    value = Object(value)[key];
  }
  return value === undefined ? fallback : value;
}

/** Whether two values that came as JSON say the same. */
export function isSameData(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  if (Array.isArray(one) !== Array.isArray(other)) return false;
  const entries = Object.entries(one);
  const others = new Map(Object.entries(other));
  return (
    entries.length === others.size &&
    entries.every(([key, value]) => others.has(key) && isSameData(value, others.get(key)))
  );
}

/**
 * A fetched list in which every record that did not change is the one already held, and the held list itself
 * when none did: views that show them then need not draw again.
 */
export function keepUnchangedRecords<Item>(
  held: readonly Item[],
  fetched: readonly Item[],
  keyOf: (item: Item) => unknown,
): Item[] {
  const known = new Map(held.map((item) => [keyOf(item), item]));
  const kept = fetched.map((item) => {
    const old = known.get(keyOf(item));
    return old !== undefined && isSameData(old, item) ? old : item;
  });
  const isSameList = kept.length === held.length && kept.every((item, index) => item === held[index]);
  return isSameList ? (held as Item[]) : kept;
}

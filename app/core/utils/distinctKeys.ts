/**
 * Gives each row a key of its own, also where several records have the same one, or none. A `RecyclingList`
 * would show only the last of several rows with the same key.
 */
export function distinctKeys<Item>(
  records: readonly Item[],
  keyOf: (record: Item, index: number) => string,
): (record: Item, index: number) => string {
  const counts = new Map<string, number>();
  const keys = records.map((record, index) => {
    const key = keyOf(record, index);
    const before = counts.get(key) ?? 0;
    counts.set(key, before + 1);
    return before ? `${key}\n${before}` : key;
  });
  return (_record, index) => keys[index] ?? String(index);
}

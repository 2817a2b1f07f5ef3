/**
 * Tells the key of the row at each place, also where several records have the same one, or none. Rows of one key would
 * share a place, where only the last is seen.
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

import { original } from '@reduxjs/toolkit';

type Json = Readonly<Record<string, unknown>>;

function hasSameMembers(one: Json, other: Json) {
  const keys = Object.keys(one);
  if (keys.length !== Object.keys(other).length) return false;
  for (const key of keys) {
    if (!(key in other) || !isSameData(one[key], other[key])) return false;
  }
  return true;
}

/** Whether two values from JSON are the same. Runs over whole answers at every poll, so it copies nothing. */
export function isSameData(one: unknown, other: unknown): boolean {
  if (Object.is(one, other)) return true;
  if (typeof one !== 'object' || typeof other !== 'object' || !one || !other) return false;
  return Array.isArray(one) === Array.isArray(other) && hasSameMembers(one as Json, other as Json);
}

/**
 * Returns the fetched list, but with the `held` object for each record that hasn't changed. If the lists are
 * the same throughout, returns `held` itself. So views needn't draw again what they show already.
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

/** Puts a fetched value into a slice's state, unless the same data is there already. */
export function setIfChanged<State extends object, Key extends keyof State>(
  state: State,
  key: Key,
  value: State[Key],
) {
  const held = original<unknown>(state) as State | undefined;
  if (!isSameData(held?.[key], value)) state[key] = value;
}

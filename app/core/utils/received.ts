import { isValidObject } from './valueChecks';

/**
 * A record as it comes from outside. Back ends send `null` for an absent value and for an empty list. So
 * every optional member and every list may be `null`, at any depth, and a received record fits only a type
 * that says `| null` there. Read such a member with `??` or `?.`: a default value covers `undefined` alone.
 */
export type Received<T> = T extends object ? { [Key in keyof T]: Received<T[Key]> | NullFor<T[Key]> } : T;

type NullFor<Value> = undefined extends Value ? null : Value extends readonly unknown[] ? null : never;

type WithoutNulls<T> = {
  [Key in keyof T]: null extends T[Key] ? Exclude<T[Key], null> | undefined : T[Key];
};

type NoList<T> = T extends readonly unknown[] ? never : T;

/** A flat copy without the members that are `null`, so that default values cover them and a request leaves them out. */
export function withoutNulls<T extends object>(record: NoList<T>): WithoutNulls<T>;
export function withoutNulls<T extends object>(
  record: NoList<T> | null | undefined,
): Partial<WithoutNulls<T>>;
export function withoutNulls(record: object | null | undefined) {
  return Object.fromEntries(Object.entries(record ?? {}).filter(([, value]) => value !== null));
}

/**
 * Merges an answer into the known record. The answer may hold only a part of it: what it leaves out, or gives
 * as `null`, stays as it is known, at any depth. A list is replaced as a whole. A `null` is taken over only
 * where nothing is known, as it can have a meaning.
 */
export function mergeAnswer<Known, Answer>(known: Known, answer: Answer): Known & Answer;
export function mergeAnswer(known: unknown, answer: unknown) {
  if (!isValidObject(known) || !isValidObject(answer)) return answer;
  const held: Record<string, unknown> = { ...known };
  for (const [key, value] of Object.entries(answer)) {
    if (value !== null || held[key] === undefined) held[key] = mergeAnswer(held[key], value);
  }
  return held;
}

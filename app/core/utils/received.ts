import { isValidObject } from './valueChecks';

/**
 * A record as it comes from outside. Back ends send `null` for an absent value and for an empty list, so every
 * optional member and every list may be that, at any depth, and what was received fits a record type only if the
 * type says `| null` there. Read such a member with `??` or `?.`: a default value covers `undefined` alone.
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
 * A record as it was known, with an answer worked in that may tell only a part of it: what that leaves out, or gives as
 * `null`, stays at any depth. A list comes whole. Where nothing was known a `null` is kept, as it can have a meaning.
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

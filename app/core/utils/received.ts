/**
 * A record as it comes from outside. Back ends send `null` where a value is absent, so every optional member may be
 * that, at any depth, and what was received fits a record type only if the type says `field?: Value | null`. Read
 * such a field with `??` or `?.`: a default value covers `undefined` alone.
 */
export type Received<T> = T extends object
  ? { [Key in keyof T]: Received<T[Key]> | (undefined extends T[Key] ? null : never) }
  : T;

type WithoutNulls<T> = {
  [Key in keyof T]: null extends T[Key] ? Exclude<T[Key], null> | undefined : T[Key];
};

/** A flat copy without the members that are `null`, so that default values cover them and a request leaves them out. */
export function withoutNulls<T extends object>(record: T): WithoutNulls<T>;
export function withoutNulls<T extends object>(record: T | null | undefined): Partial<WithoutNulls<T>>;
export function withoutNulls(record: object | null | undefined) {
  return Object.fromEntries(Object.entries(record ?? {}).filter(([, value]) => value !== null));
}

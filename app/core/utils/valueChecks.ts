/** A list with at least one element. */
export function isLengthyArray<T>(value: T[] | null | undefined): value is [T, ...T[]];
export function isLengthyArray(value: unknown): value is [unknown, ...unknown[]];
export function isLengthyArray(value: unknown) {
  return Array.isArray(value) && value.length > 0;
}

export const isString = (value: unknown): value is string => typeof value === 'string';

export const isLengthyString = (value: unknown): value is string => isString(value) && value.length > 0;

/** A record, be it empty. Lists are none. */
export const isValidObject = <T>(value: T): value is NonNullable<T> & object =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A record with at least one key. */
export const isLengthyObject = <T>(value: T): value is NonNullable<T> & object =>
  isValidObject(value) && Object.keys(value).length > 0;

/** Whether typed text holds only digits. The empty text passes, so that a field can be emptied. */
export const isValidDigit = (text: string) => /^[0-9]*$/.test(text);

/** The message of a thrown error. Undefined if it is empty, or if no `Error` was thrown. */
export const messageOf = (error: unknown) => (error instanceof Error && error.message) || undefined;

/**
 * 1 when the first version is higher, -1 when it is lower, else 0. Parts are compared as numbers, missing ones
 * count as 0. Throws on a text that is no version, which callers take as "no".
 */
export function compareVersions(version: string | number, other: string | number): -1 | 0 | 1 {
  const [parts, otherParts] = [version, other].map((text) => String(text).split('.').map(Number));
  const length = Math.max(parts?.length ?? 0, otherParts?.length ?? 0);
  for (let index = 0; index < length; index++) {
    const difference = (parts?.[index] ?? 0) - (otherParts?.[index] ?? 0);
    if (Number.isNaN(difference)) throw new Error(`Cannot compare the versions ${version} and ${other}`);
    if (difference !== 0) return difference > 0 ? 1 : -1;
  }
  return 0;
}

export const isEqual = (value: unknown, other: unknown) => value === other;

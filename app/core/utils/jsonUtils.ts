import type { Received } from './received';
import { isLengthyString } from './valueChecks';

/** The value as JSON text. If it can't be written as JSON: null, or with `emptyOnError` the empty text. */
export function safeStringify(value: unknown, emptyOnError: true): string;
export function safeStringify(value: unknown, emptyOnError?: boolean): string | null;
export function safeStringify(value: unknown, emptyOnError = false) {
  const onError = emptyOnError ? '' : null;
  try {
    return JSON.stringify(value) ?? onError;
  } catch {
    return onError;
  }
}

/** What the JSON text holds; null when it is no JSON. The type is the caller's claim: check what comes from outside. */
export function safeJsonParse<T = unknown>(text: string | null | undefined): Received<T> | null {
  if (!isLengthyString(text)) return null;
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

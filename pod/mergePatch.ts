import { Malformed } from './checks';

type Json = Record<string, unknown>;
const isRecord = (value: unknown): value is Json =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const kindOf = (value: unknown) =>
  Array.isArray(value) ? 'a list' : isRecord(value) ? 'a record' : 'a value';

/**
 * The value with the patch worked in: records are merged, null removes a member, anything else replaces.
 * The value itself stays as it was.
 */
export function mergePatch(value: unknown, patch: unknown, at: string): unknown {
  if (value !== undefined && value !== null && kindOf(value) !== kindOf(patch)) {
    throw new Malformed(`${at} must stay ${kindOf(value)}`);
  }
  if (!isRecord(patch)) return patch;
  const merged: Json = isRecord(value) ? { ...value } : {};
  for (const [key, change] of Object.entries(patch)) {
    if (change === null) delete merged[key];
    else merged[key] = mergePatch(merged[key], change, `${at}.${key}`);
  }
  return merged;
}

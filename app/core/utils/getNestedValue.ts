/** Follows the keys of a path such as "metadata.jobType". A null at its end is not replaced by `fallback`. */
export function getNestedValue(source: unknown, path: string, fallback: unknown): unknown {
  const keys = path.split('.');
  let value = source;
  for (const key of keys) {
    if (value === null || value === undefined) return fallback;
    value = Object(value)[key];
  }
  return value === undefined ? fallback : value;
}

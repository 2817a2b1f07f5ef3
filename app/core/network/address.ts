import { format } from '@/core/utils/stringUtils';

type Value = string | number | boolean | null | undefined;

/** A single value for a path or a query. The commas of a list stay as they are. */
export const encodeValue = (value: Value) => encodeURIComponent(value ?? '').replace(/%2C/g, ',');

/** A value for a place between quotes in a JSON filter that is itself part of a query. */
export const encodeJsonValue = (value: string) => encodeURIComponent(JSON.stringify(value).slice(1, -1));

/** Fills a path's placeholders with encoded values: `fillPath(ACK_ORDER, orderJobId)`. */
export const fillPath = (path: string, ...values: Value[]) => format(path, ...values.map(encodeValue));

/** Appends a query of encoded values, in the record's order. Keys without a value are left out. */
export function withQuery(path: string, query: Record<string, Value>) {
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${key}=${encodeValue(value)}`);
  if (pairs.length === 0) return path;
  return `${path}${path.includes('?') ? '&' : '?'}${pairs.join('&')}`;
}

/** A query without encoding, for the task service: it takes its JSON filters as they are. */
export function getQueryParamsAsUrl(query?: Record<string, string | number | boolean> | null) {
  const pairs = Object.entries(query ?? {}).map(([key, value]) => `${key}=${value}`);
  return pairs.length > 0 ? `?${pairs.join('&')}` : '';
}

/** What may be reported of an address: queries hold phone numbers, codes and signatures. */
export const withoutQuery = (address: string) => address.replace(/[?#].*$/s, '');

/** For whole addresses that hold no user input. Single values go through `encodeValue`. */
export const urlBuilder = (address: string) => address.replace(/#/g, '%23');
export const urlEncoder = (address: string) => encodeURI(address);

import type { StoreInfo } from '@/core/session/authTypes';

export function getStoreSubTitle(storeId: string, stores: readonly StoreInfo[] | undefined): string {
  const name = stores?.[0]?.name;
  return name ? `${storeId}, ${name}` : storeId;
}

/** Hidden numbers come as a text and stay as they are; none and 0 read as `ifNone`. */
export const formatUnits = (units: number | string | null | undefined, ifNone: string): string =>
  typeof units === 'number' && units !== 0 ? units.toLocaleString('en-IN') : String(units || ifNone);

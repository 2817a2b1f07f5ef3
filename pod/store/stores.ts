import type { StoreInfo } from '@/core/session/authTypes';

/** The store that everybody works in. */
export const STORE: StoreInfo = {
  id: '2207',
  name: 'Marigold Lane',
  locality: 'Old Harbour',
  city: { name: 'Tolva City' },
};

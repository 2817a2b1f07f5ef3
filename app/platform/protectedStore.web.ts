import { keyValueStore } from './keyValueStore';

/** A browser has no keystore: the login lies in its local storage. */
export const protectedStore = {
  getItem: keyValueStore.getItem,
  setItem: keyValueStore.setItem,
  removeItem: keyValueStore.removeItem,
};

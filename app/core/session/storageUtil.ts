import { attempt } from '@/core/logging/attempt';
import {
  REMOTE_CONFIG_RECORD,
  readPatiently,
  savedRecordKey,
  withSavingPaused,
} from '@/core/store/savedRecords';
import { isLengthyString, isValidObject } from '@/core/utils/valueChecks';
import { keyValueStore } from '@/platform/keyValueStore';
import { protectedStore } from '@/platform/protectedStore';
import type { AuthStoreRecord } from './authTypes';

const StorageKeys = { AUTH_STORE: 'AUTH_STORE' } as const;

export const STORAGE_KEY = {
  NOTIIFCATION_RECD: 'NOTIFICATION_RECD',
  FORCE_UPDATE_STORAGE: 'FORCE_UPDATE_STORAGE',
} as const;

/** The saved login's text. Earlier versions kept it in the plain store; it moves to the protected one. */
async function readLogin(): Promise<string | null> {
  const saved = await protectedStore.getItem(StorageKeys.AUTH_STORE);
  if (saved) return saved;
  const plain = await keyValueStore.getItem(StorageKeys.AUTH_STORE);
  if (!plain) return null;
  await protectedStore.setItem(StorageKeys.AUTH_STORE, plain);
  await keyValueStore.removeItem(StorageKeys.AUTH_STORE);
  return plain;
}

/** The JSON value that a text holds; any other text as it is. */
function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

/** Without its token a login could do nothing, not even log out. */
const isLogin = (value: unknown): value is AuthStoreRecord =>
  isValidObject(value) &&
  'data' in value &&
  isValidObject(value.data) &&
  'tid' in value &&
  isLengthyString(value.tid);

async function emptyPlainStore() {
  const key = savedRecordKey(REMOTE_CONFIG_RECORD);
  const surviving = await keyValueStore.getItem(key);
  await keyValueStore.clear();
  if (surviving) await keyValueStore.setItem(key, surviving);
}

/** The device's key-value store, and the protected one for the login. */
export const StorageUtil = {
  saveAuthStore: (record: AuthStoreRecord) =>
    protectedStore.setItem(StorageKeys.AUTH_STORE, JSON.stringify(record)),

  /** The saved login; null when there is none, undefined when the device refuses to read it. */
  async getAuthStore(): Promise<AuthStoreRecord | null | undefined> {
    try {
      const saved = parse((await readPatiently(readLogin)) ?? '');
      return isLogin(saved) ? saved : null;
    } catch {
      return undefined;
    }
  },

  /** Removes everything of the worker's. The remote configuration, which concerns the app itself, is kept. */
  async clearAll() {
    const [login, others] = await Promise.allSettled([
      protectedStore.removeItem(StorageKeys.AUTH_STORE),
      withSavingPaused(emptyPlainStore),
    ]);
    if (login.status === 'rejected') throw login.reason;
    if (others.status === 'rejected') throw others.reason;
  },

  /** The value under a key: parsed when it is JSON, null when there is none, undefined when the read failed. */
  async getItemFromAsyncStorage(key: string): Promise<unknown> {
    const text = await attempt(() => keyValueStore.getItem(key));
    return isLengthyString(text) ? parse(text) : text;
  },

  setItemInAsyncStorage: (key: string, value: string) => keyValueStore.setItem(key, value),

  removeItemInAsyncStorage: (key: string) => keyValueStore.removeItem(key),
};

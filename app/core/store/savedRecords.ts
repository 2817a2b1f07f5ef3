import type { Persistor } from 'redux-persist';
import { LoggerUtil } from '@/core/logging/loggerUtil';

let persistor: Pick<Persistor, 'pause' | 'flush' | 'persist'> | undefined;

export function setPersistor(built: typeof persistor) {
  persistor = built;
}

/** Holds how often the update prompt was skipped, which a logout must not reset. */
export const REMOTE_CONFIG_RECORD = 'firebase_remote_config';

/** Key in the device store of a state part's saved record. */
export const savedRecordKey = (record: string) => `persist:${record}`;

/**
 * Runs `work` while no state part is being saved: writes under way are finished first, and changes made
 * meanwhile are saved with the next change after it.
 */
export async function withSavingPaused(work: () => Promise<void>) {
  persistor?.pause();
  try {
    await persistor?.flush();
    await work();
  } finally {
    persistor?.persist();
  }
}

const READ_ATTEMPTS = 3;

/** Reads from the device store, which may be busy for a moment: what it refuses to give is not missing. */
export async function readPatiently<Value>(read: () => Promise<Value>): Promise<Value> {
  for (let left = READ_ATTEMPTS; ; left--) {
    try {
      return await read();
    } catch (error) {
      LoggerUtil.logErrorEvent(error);
      if (left <= 1) throw error;
    }
  }
}

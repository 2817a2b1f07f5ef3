import type { Persistor } from 'redux-persist';
import { LoggerUtil } from '@/core/logging/loggerUtil';

let persistor: Pick<Persistor, 'pause' | 'flush' | 'persist'> | undefined;

export function setPersistor(built: typeof persistor) {
  persistor = built;
}

/** The saved remote configuration. A logout keeps it, as it also counts the skipped update prompts. */
export const REMOTE_CONFIG_RECORD = 'firebase_remote_config';

/** The key in the device store under which a part of the state is saved. */
export const savedRecordKey = (record: string) => `persist:${record}`;

/**
 * Runs `work` while no part of the state is being saved. Writes under way are finished first. What changes in
 * a part during `work` is saved with the next change of that part.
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

/** Reads from the device store, and tries again if it refuses: it may be busy for a moment. */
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

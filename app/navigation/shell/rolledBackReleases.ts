import { ROLLED_BACK_RELEASE_KEY } from '@/core/store/savedRecords';
import { isValidObject, safeJsonParse } from '@/core/utils/valueChecks';
import { keyValueStore } from '@/platform/keyValueStore';

const RETRY_DELAY_MS = 60 * 60 * 1000;
const MAX_RETRIES = 3;

interface Rollback {
  release: string;
  /** epoch ms */
  at: number;
  /** How often the release failed to start, the first try included. */
  failures: number;
}

async function read(): Promise<Rollback | null> {
  const saved = safeJsonParse<Rollback>(await keyValueStore.getItem(ROLLED_BACK_RELEASE_KEY));
  return isValidObject(saved) ? saved : null;
}

/** Notes that a release did not start properly and was given up. */
export async function rememberRollback(release: string) {
  const last = await read();
  const failures = last?.release === release ? last.failures + 1 : 1;
  const rollback: Rollback = { release, at: Date.now(), failures };
  await keyValueStore.setItem(ROLLED_BACK_RELEASE_KEY, JSON.stringify(rollback));
}

/** A release that was rolled back is tried again after an hour, three times at most. */
export async function mayInstall(release: string): Promise<boolean> {
  const last = await read();
  if (last?.release !== release) return true;
  return last.failures <= MAX_RETRIES && Date.now() - last.at >= RETRY_DELAY_MS;
}

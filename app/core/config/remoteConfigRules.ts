import { safeJsonParse } from '@/core/utils/jsonUtils';
import type { FIREBASE_REMOTE_CONFIG_KEY, RemoteConfigTexts, RemoteConfigValues } from './remoteConfigTypes';

/** One document; null when the service has none or it is no JSON. */
export const getFirebaseParsedConfig = <Key extends keyof typeof FIREBASE_REMOTE_CONFIG_KEY>(
  values: RemoteConfigTexts,
  key: Key,
) => safeJsonParse<NonNullable<RemoteConfigValues[Key]>>(values[key]);

/** The documents in the service's order, up to the first that is no JSON. */
export function parseFirebaseConfigs(values: RemoteConfigTexts): RemoteConfigValues {
  const parsed: RemoteConfigValues = {};
  for (const [key, text] of Object.entries(values)) {
    try {
      parsed[key] = JSON.parse(text);
    } catch {
      break;
    }
  }
  return parsed;
}

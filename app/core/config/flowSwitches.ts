import { compareVersions } from '@/core/utils/valueChecks';
import { getDeviceDetails } from './constants';
import type { FlowMigrationConfig } from './remoteConfigTypes';

/** Store ids are texts; a numeric one matches nothing. */
export const isFeatureEnabled = (
  storeId: unknown,
  panIndiaEnabled: boolean | undefined,
  enabledStores?: readonly unknown[] | null,
) => Boolean(panIndiaEnabled || enabledStores?.includes(storeId));

type Migration = FlowMigrationConfig | null | undefined;

/** Whether a switch is on for this store and this version of the app. Throws when the switch is malformed. */
export function isSwitchedOn(storeId: unknown, migration: Migration, minVersion?: string | null) {
  if (minVersion && compareVersions(getDeviceDetails().appVersion, minVersion) === -1) return false;
  return migration ? isFeatureEnabled(storeId, migration.panIndiaEnabled, migration.enabledStores) : false;
}

/** As `isSwitchedOn`, but a malformed switch is off instead of throwing. */
export function isNativePickingFlowEnabled(
  storeId: unknown,
  migration: Migration,
  minVersion?: string | null,
) {
  try {
    return isSwitchedOn(storeId, migration, minVersion);
  } catch {
    return false;
  }
}

/** Whether a flow runs in the app's own screens for this store, instead of in the web picker. */
export const isNativeFlowEnabled = (storeId: unknown, migration: Migration, fallbackMinVersion?: string) =>
  isNativePickingFlowEnabled(
    storeId,
    migration,
    migration?.minAllowedMigrationAppVersion || fallbackMinVersion,
  );

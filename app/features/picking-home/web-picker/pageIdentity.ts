import { getDeviceDetails } from '@/core/config/constants';
import { isNativePickingFlowEnabled } from '@/core/config/flowSwitches';
import type { FlowMigrationConfig } from '@/core/config/remoteConfigTypes';
import type { LoggedInUser, StoreInfo, UserRole } from '@/core/session/authTypes';
import { APP_NAME } from '@/core/texts/resources';
import { isNativeOrderSummaryFlowEnabled } from '@/orders/jobs/orderRouting';
import type { PickerStoreStatus } from '@/orders/types';
import { osName } from '@/platform/device';
import { makeStorageScript, type StorageEntry } from './pageScripts';

export interface MigrationSettings {
  storeId: string;
  handoverSlotNativeMigration: FlowMigrationConfig;
  postPickingFlowNativeMigration: FlowMigrationConfig;
}

/** What the page learns about the worker, the store and the flows that the app has taken over. */
export interface PageIdentity extends MigrationSettings {
  tid: string;
  isAuthorizedToPerformStoreActions: boolean | null;
  userRole: UserRole;
  userStoresInfo: StoreInfo[];
  user: LoggedInUser | null;
  storeStatus: PickerStoreStatus | null;
}

/** The steps of an order that the app runs in its own screens for this store. */
export const getFlowSwitches = (settings: MigrationSettings) => ({
  handoverSlot: isNativePickingFlowEnabled(settings.storeId, settings.handoverSlotNativeMigration),
  packaging: isNativePickingFlowEnabled(settings.storeId, settings.postPickingFlowNativeMigration),
  orderSummary: isNativeOrderSummaryFlowEnabled(settings.storeId, settings.postPickingFlowNativeMigration),
});

export function getPageHeaders(identity: PageIdentity, manufacturer: string): Record<string, string> {
  const device = getDeviceDetails();
  const { handoverSlot, packaging } = getFlowSwitches(identity);
  return {
    Cookie: `_tid=${identity.tid};`,
    isAuthorizedToPerformStoreActions: String(Boolean(identity.isAuthorizedToPerformStoreActions)),
    'user-role': identity.userRole,
    'user-id': String(identity.user?.id ?? ''),
    'store-id': String(identity.storeId),
    'user-stores-info': JSON.stringify(identity.userStoresInfo),
    'User-Agent': 'Pelvan-Android',
    platform: osName,
    'req-source': APP_NAME,
    'X-DEVICE-ID': device.id,
    'analytics-os-version': device.osVersion,
    'analytics-app-version': device.appVersion,
    'analytics-manufacturer': manufacturer,
    'auth-tid': identity.tid,
    'pigeon-hole-migration-enabled': String(handoverSlot),
    'homepage-migration-enabled': 'true',
    'packaging-migration-enabled': String(packaging),
  };
}

const local = (key: string, text: string): StorageEntry => ({ area: 'localStorage', key, text });

/** Writes the worker, the stores and the flow switches into the page's storage, for its scripts. */
export function getStorageScript(identity: PageIdentity) {
  const user = JSON.stringify(identity.user);
  const { handoverSlot, packaging, orderSummary } = getFlowSwitches(identity);
  const known = [
    { ...local('plvn_user_info', user), area: 'sessionStorage' as const },
    local('plvn_user_info', user),
    local('userStoresInfo', JSON.stringify(identity.userStoresInfo)),
    local('pigeon-hole-migration-enabled', String(handoverSlot)),
    local('homepage-migration-enabled', 'true'),
    local('packaging-migration-enabled', String(packaging)),
    local('order-summary-migration-enabled', String(orderSummary)),
  ];
  const { storeStatus } = identity;
  return storeStatus
    ? makeStorageScript(known, [local('storeConfigurationData', JSON.stringify(storeStatus))])
    : makeStorageScript(known);
}

import { isNativeFlowEnabled } from '@/core/config/flowSwitches';
import type { RemoteConfigValues } from '@/core/config/remoteConfigTypes';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames, WEB_ROUTES } from '@/core/navigation/screenNames';
import { withQuery } from '@/core/network/address';
import type { StoreInfo } from '@/core/session/authTypes';
import type { RootState } from '@/core/store/store';
import { webAddress } from '@/core/webview/webPickerAddresses';

export interface OrderHistorySwitch {
  storeId: string;
  firebaseConfig: RemoteConfigValues;
  minAllowedMigrationAppVersion: string;
}

/** Opens the app's own order history, or the web picker that shows it to stores not moved yet. */
export function openOrderHistory({
  storeId,
  firebaseConfig,
  minAllowedMigrationAppVersion,
}: OrderHistorySwitch) {
  const migration = firebaseConfig.NATIVE_WEBVIEW_CONFIG?.orderHistoryFlowNativeMigration;
  if (isNativeFlowEnabled(storeId, migration, minAllowedMigrationAppVersion)) {
    navigateScreen(ScreenNames.ORDER_HISTORY_SCREEN);
  } else {
    navigateScreen(ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, { url: webAddress(WEB_ROUTES.HISTORY) });
  }
}

export const openNativeCatalogue = (storeId: string) =>
  nestedNavigateScreen(ScreenNames.CATALOGUE_NAVIGATOR, ScreenNames.CATALOGUE_HOME_SCREEN, { storeId });

/** Whether the store has the app's own catalogue instead of the web picker's. */
export const selectIsCatalogMigrationEnabled = ({ Auth, FirebaseRemoteConfig }: RootState) =>
  isNativeFlowEnabled(
    Auth.storeId,
    FirebaseRemoteConfig.firebaseConfig.NATIVE_WEBVIEW_CONFIG?.catalogFlowNativeMigration,
    FirebaseRemoteConfig.minAllowedMigrationAppVersion,
  );

/** A store in the list of catalogues. */
export const getStoreTitle = ({ name, locality }: StoreInfo, index: number) =>
  `${index + 1}. ${name}, ${locality}`;

export const openWebCatalogue = (storeId: string) =>
  navigateScreen(ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, {
    url: withQuery(webAddress(WEB_ROUTES.CATALOGUE), { id: storeId }),
  });

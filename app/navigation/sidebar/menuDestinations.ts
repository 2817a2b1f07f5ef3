import { isNativeFlowEnabled } from '@/core/config/flowSwitches';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { openWhenKnown } from '@/core/navigation/openWhenKnown';
import { ScreenNames, WEB_ROUTES } from '@/core/navigation/screenNames';
import { withQuery } from '@/core/network/address';
import type { StoreInfo } from '@/core/session/authTypes';
import { getStoreAddress } from '@/core/session/userRules';
import { type RootState, store } from '@/core/store/store';
import { webAddress } from '@/core/webview/webPickerAddresses';

/** Whether the worker's store has the app's own screens for a flow instead of the web picker's. */
const isNative = (
  { Auth, FirebaseRemoteConfig }: RootState,
  flow: 'orderHistoryFlowNativeMigration' | 'catalogFlowNativeMigration',
) =>
  isNativeFlowEnabled(
    Auth.storeId,
    FirebaseRemoteConfig.firebaseConfig.NATIVE_WEBVIEW_CONFIG?.[flow],
    FirebaseRemoteConfig.minAllowedMigrationAppVersion,
  );

export const openOrderHistory = () =>
  openWhenKnown('remoteConfig', () => {
    if (isNative(store.getState(), 'orderHistoryFlowNativeMigration')) {
      navigateScreen(ScreenNames.ORDER_HISTORY_SCREEN);
    } else {
      navigateScreen(ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, { url: webAddress(WEB_ROUTES.HISTORY) });
    }
  });

/** `onOpen` learns whether the app's own catalogue opens, or the web picker's. */
export const openCatalogue = (storeId: string, onOpen?: (isOwn: boolean) => void) =>
  openWhenKnown('remoteConfig', () => {
    const isOwn = isNative(store.getState(), 'catalogFlowNativeMigration');
    onOpen?.(isOwn);
    if (isOwn) {
      nestedNavigateScreen(ScreenNames.CATALOGUE_NAVIGATOR, ScreenNames.CATALOGUE_HOME_SCREEN, { storeId });
    } else {
      navigateScreen(ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, {
        url: withQuery(webAddress(WEB_ROUTES.CATALOGUE), { id: storeId }),
      });
    }
  });

/** A store in the list of catalogues. */
export const getStoreTitle = (storeInfo: StoreInfo, index: number) =>
  `${index + 1}. ${getStoreAddress(storeInfo)}`;

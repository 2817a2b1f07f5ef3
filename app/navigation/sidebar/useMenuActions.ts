import type { DrawerContentComponentProps } from '@react-navigation/drawer';
import { useCallback, useState } from 'react';
import { getDeviceDetails } from '@/core/config/constants';
import { navigateScreen, resetNavigation, setNavigationParams } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import { userLogout } from '@/core/session/sessionService';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { useOTAVersion } from './versionLabels';

export type MenuProps = Pick<DrawerContentComponentProps, 'navigation'>;

const resetNav = () => resetNavigation(ScreenNames.LOGIN_PART_ONE);

/** What both menus can do besides opening their entries. `logLogout` reports a press on "Logout". */
export function useMenuActions({ navigation }: MenuProps, logLogout: () => void) {
  const dispatch = useDispatchWrapper();
  const [deviceId] = useState(() => getDeviceDetails().id);
  const { appVersion } = useOTAVersion();

  const { run: performLogout, isLoading: isLoggingOut } = useRequest(() => {
    logLogout();
    return dispatch(userLogout(resetNav));
  });

  /** Has the picker's home open the store, or ask whether to close it. Other screens ignore the parameter. */
  const toggleStoreStatus = useCallback(() => {
    setNavigationParams({ showStoreSwitchPopup: true });
    navigation.closeDrawer();
  }, [navigation]);

  const goToPickerPrinterSetupPasswordScreen = useCallback(() => {
    navigateScreen(ScreenNames.PICKER_PRINTER_SETUP_SCREEN);
    navigation.closeDrawer();
  }, [navigation]);

  return {
    deviceId,
    appVersion,
    isLoggingOut,
    performLogout,
    toggleStoreStatus,
    goToPickerPrinterSetupPasswordScreen,
  };
}

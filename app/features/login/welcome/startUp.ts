import { loadFonts } from '@/components/theme/fonts';
import { getUserAgentDetails } from '@/core/config/constants';
import { fetchAndSaveFirebaseRemoteConfig } from '@/core/config/remoteConfigService';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { LOAD_TIME_PAGES, startPerfMarker, stopPerfMarker } from '@/core/logging/monitorEvents';
import { ScreenNames } from '@/core/navigation/screenNames';
import { markLoginUnread } from '@/core/session/sessionService';
import { StorageUtil } from '@/core/session/storageUtil';
import type { AppDispatch } from '@/core/store/store';
import { AppMountHelperUtils } from '@/navigation/notifications/pushMessages';
import { hideSplashScreen } from '@/platform/splashScreen';
import { checkIfForceUpdated } from '../force-update/forceUpdateService';
import { type RootNavigation, setupFlow } from '../setupFlow';

/** Prepares the app and opens the worker's first screen. */
export async function startUp(dispatch: AppDispatch, navigation: RootNavigation) {
  startPerfMarker(LOAD_TIME_PAGES.SPLASH_SCREEN);
  checkIfForceUpdated();
  // The device and the fonts are read while the remote configuration is on its way.
  const reads = Promise.all([StorageUtil.getAuthStore(), getUserAgentDetails(), loadFonts()]);
  await fetchAndSaveFirebaseRemoteConfig();
  AppMountHelperUtils().checkAsyncNotification();
  const [savedLogin, userAgent] = await reads;
  const openLogin = () => {
    // The saved login could not be used now, but perhaps at the next start. So nothing of it is deleted.
    markLoginUnread();
    navigation.reset({ index: 0, routes: [{ name: ScreenNames.LOGIN_PART_ONE }] });
  };
  try {
    if (savedLogin === undefined) openLogin();
    else setupFlow(savedLogin, dispatch, navigation, true, userAgent);
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    openLogin();
  }
  hideSplashScreen();
  stopPerfMarker(LOAD_TIME_PAGES.SPLASH_SCREEN);
}

import './appStore';
import { addInwardingConfig } from '@/core/config/podConfigService';
import { fetchMissingRemoteConfig } from '@/core/config/remoteConfigService';
import { registerRoutes } from '@/core/navigation/routes';
import { syncFirebaseTokenToServer } from '@/core/session/deviceRegistration';
import { setShiftFetches } from '@/core/session/shiftNeeds';
import { store } from '@/core/store/store';
import {
  fetchPickingJobsOnNative,
  navigateToPickingHomescreenOnNewOrder,
} from '@/features/picking-home/activeJobsService';
import { fetchStoreDetails } from '@/features/picking-home/storeStatusService';
import { configureNativePushNotificationSetup } from '@/navigation/notifications/localNotifications';
import { setPickerActions } from '@/navigation/notifications/pickerActions';
import { initialiseSentry } from '@/platform/errorMonitor';
import { keepSplashScreen } from '@/platform/splashScreen';
import { nestedRoutes, rootRoutes } from './screens';

/**
 * Sets up what every process needs, such as the store. The entry point has to call it: a module runs only
 * when it is first used, and for a push message Android starts the script without asking for the root view.
 */
export function startProcess() {
  initialiseSentry();
  // Until the first screen is known.
  keepSplashScreen();
  registerRoutes(rootRoutes, nestedRoutes);
  // Wrapped, so that the picker's services run at the first message and not at the start.
  setPickerActions({
    fetchPickingJobsOnNative: (options) => fetchPickingJobsOnNative(options),
    navigateToPickingHomescreenOnNewOrder: () => navigateToPickingHomescreenOnNewOrder(),
  });
  setShiftFetches({
    podConfig: ({ tid, storeId }, isRepeated) => store.dispatch(addInwardingConfig(tid, storeId, isRepeated)),
    storeDetails: (login) => fetchStoreDetails(login),
    remoteConfig: () => fetchMissingRemoteConfig(),
    pushRegistration: ({ tid }, isRepeated) => syncFirebaseTokenToServer(tid, isRepeated),
  });
  configureNativePushNotificationSetup();
}

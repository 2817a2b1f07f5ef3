import { getDeviceDetails } from '@/core/config/constants';
import { restorePodConfig } from '@/core/config/podConfigService';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation,
} from '@/core/logging/analyticsVocabulary';
import { attempt } from '@/core/logging/attempt';
import { newrelicSetUser, recordNREvent } from '@/core/logging/monitorEvents';
import { resetToPickerHome } from '@/core/navigation/navigationService';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { type AuthStoreRecord, type LoggedInUser, UserRole } from '@/core/session/authTypes';
import { setupFirebase } from '@/core/session/deviceRegistration';
import {
  clearAll,
  rehydrateAuthStore,
  setupUser,
  updateAndSaveStoreInAsyncStorage,
} from '@/core/session/sessionService';
import { beginShift, fetchForShift } from '@/core/session/shiftNeeds';
import { getUserCity } from '@/core/session/userRules';
import { type AppDispatch, store } from '@/core/store/store';
import { checkCameraPermission } from '@/core/webview/cameraPermission';
import { salesReturnSliceAction } from '@/features/sales-return/salesReturnSlice';
import { MavloSDKSliceAction } from '@/navigation/training/mavloSdkSlice';
import { authenticateMavloUser } from '@/navigation/training/trainingSdk';
import { PICKING_TEXTS } from '@/orders/texts';

/** The root stack, as far as the setup steers it. */
export interface RootNavigation {
  reset(state: { index: number; routes: { name: RouteName }[] }): void;
}

/**
 * Tells the monitors, the host app and the training SDK of the login. A failure there must not keep the
 * worker from the start page.
 */
function registerUser({ data: user, storeInfo, tid }: AuthStoreRecord, storeId: string, userAgent: string) {
  const device = getDeviceDetails();
  const attributes = {
    role: user.role ?? '',
    mobile: user.mobile ?? '',
    username: user.name ?? '',
    deviceId: device.id,
    storeId,
    userAgent,
    userId: String(user.id),
    appVersion: device.appVersion,
  };
  const worker = {
    userId: attributes.userId,
    name: attributes.username.toUpperCase(),
    role: user.role || user.type || '',
    storeId,
    city: getUserCity(storeInfo).toUpperCase(),
  };
  attempt(() => setupFirebase(user.id, attributes));
  attempt(() => newrelicSetUser(user.id, attributes));
  attempt(() => setupUser({ ...worker, tid, deviceId: device.id, appVersion: device.appVersion }));
  authenticateMavloUser({
    ...worker,
    onSuccess: (isAccepted) =>
      store.dispatch(MavloSDKSliceAction.updateMavloUserAuthenticationStatus(isAccepted)),
  });
}

function recordHandlerLogin(user: LoggedInUser) {
  recordGTMEvent(
    {
      [Keys.SCREEN_NAME]: ScreenNamesForInstrumentation.HANDLER_LOGIN,
      [Keys.OBJECT_NAME]: ObjectNames.LOGIN,
      [Keys.OBJECT_VALUE]: { success: true, mobile: user.mobile },
      [Keys.EVENT]: EventNames.CLICK,
    },
    user,
  );
}

function navigateToNativePickingScreen() {
  resetToPickerHome();
  recordNREvent({
    eventName: PICKING_TEXTS.PICKING_NATIVE_HOME_SCREEN_ON_APP_LAUNCH,
  });
}

/**
 * Sets the app up for a login and opens the start page of the worker's role; without a login, the phone-number
 * screen. `isStartUp` tells a login that was saved on the device from a fresh one.
 */
export function setupFlow(
  record: AuthStoreRecord | null | undefined,
  dispatch: AppDispatch,
  navigation: RootNavigation,
  isStartUp: boolean,
  userAgent = '',
) {
  const open = (name: RouteName) => navigation.reset({ index: 0, routes: [{ name }] });
  if (!record?.data) {
    dispatch(clearAll());
    open(ScreenNames.LOGIN_PART_ONE);
    return;
  }
  const { data: user, tid } = record;
  const storeId = user.mappedStores?.[0] ?? '';
  // The id may come as a number, which the host's modules refuse.
  registerUser(record, String(storeId), userAgent);
  dispatch(
    isStartUp ? rehydrateAuthStore(record, storeId) : updateAndSaveStoreInAsyncStorage(record, storeId),
  );
  if (isStartUp) dispatch(restorePodConfig(storeId));
  beginShift({ tid, storeId });

  switch (user.role) {
    case UserRole.HANDLER:
      recordHandlerLogin(user);
      checkCameraPermission(storeId, user.mobile);
      open(ScreenNames.HANDLER_START_PAGE);
      break;
    case UserRole.LOADER:
      open(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
      break;
    case UserRole.MANAGER:
      fetchForShift('pushRegistration');
      dispatch(salesReturnSliceAction.removeSavedJob());
      open(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
      break;
    default:
      fetchForShift('pushRegistration');
      navigateToNativePickingScreen();
  }
}

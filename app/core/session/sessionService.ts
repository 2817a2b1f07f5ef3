import { hideBottomSnackBar } from '@/components/theme/BottomSnackBar';
import { fetchAndSaveFirebaseRemoteConfig } from '@/core/config/remoteConfigService';
import { attempt } from '@/core/logging/attempt';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { reset } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { withQuery } from '@/core/network/address';
import { LOGIN, LOGOUT_USER, ServiceURL } from '@/core/network/endpoints';
import { countLogouts, markLogout } from '@/core/network/logouts';
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { forgetChanges } from '@/core/requests/sendChange';
import { ActionTypes } from '@/core/store/actionTypes';
import { dispatchAndLog } from '@/core/store/dispatchAndLog';
import type { AppThunk } from '@/core/store/store';
import { APP_NAME } from '@/core/texts/resources';
import { clearWebViewRef, clearWebviewData, deferWebviewCleanup } from '@/core/webview/webViewBridge';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { getDeviceId, isAndroid, osName } from '@/platform/device';
import { SessionModule } from '@/platform/hostModules';
import { clearImageDiskCache, clearImageMemoryCache } from '@/platform/Image';
import { setRolesSortParam, updateAuthStore } from './authReducer';
import { type AuthStoreRecord, type LoggedInUser, SORT_ROLES_PARAM, UserRole } from './authTypes';
import { endShift } from './shiftNeeds';
import { StorageUtil } from './storageUtil';

const LOGOUT_FAILED = 'Oops! something went wrong';

/**
 * Sends the login call. `gtid` is the token that the check of the OTP returned or, if that was answered with
 * HTTP 404, the one that the OTP request returned.
 */
export const loginUser = (phone: string, otp: string, gtid: string, role?: UserRole) =>
  sendRequest<LoggedInUser, AuthStoreRecord>({
    host: ServiceURL.ZUNO_PICKER_FRONT,
    url: withQuery(LOGIN, { phone, otp, source: APP_NAME, role: role || undefined }),
    method: HTTPMethod.POST,
    headers: { platform: osName, 'x-device-id': getDeviceId(), 'x-gtid': gtid },
  });

const fillAuth = ({ data, tid, sid, storeInfo }: AuthStoreRecord, storeId: string) =>
  updateAuthStore({
    user: data,
    tid,
    sid,
    storeInfo: storeInfo ?? [],
    storeId,
    userRole: data.role ?? UserRole.OTHER,
  });

/** Logs in with a record that was read from the device. */
export const rehydrateAuthStore =
  (record: AuthStoreRecord, storeId: string): AppThunk =>
  (dispatch) => {
    dispatch(fillAuth(record, storeId));
  };

/** The fresh login that is just being written. */
let runningSave: Promise<void> | undefined;

/** Saves a fresh login on the device, then logs in with it, also when the device refuses to save it. */
export const updateAndSaveStoreInAsyncStorage =
  (record: AuthStoreRecord, storeId: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const logoutsBefore = countLogouts();
    runningSave = StorageUtil.saveAuthStore(record).catch(LoggerUtil.logErrorEvent);
    await runningSave;
    // The login's first requests are sent while it is being saved. If one of them got HTTP 401, the login has
    // already ended.
    if (countLogouts() > logoutsBefore) return;
    dispatch(fillAuth(record, storeId));
    dispatch(setRolesSortParam(SORT_ROLES_PARAM.DEFAULT));
    dispatch(PickingFlowSliceAction.addUpdatedUserInfo(record.data));
  };

/** What the host app's session module learns about the worker. */
export interface SessionUserInfo {
  userId: string;
  name: string;
  role: string;
  storeId: string;
  city: string;
  tid: string;
  deviceId: string;
  appVersion: string;
}

export function setupUser(user: SessionUserInfo) {
  if (!isAndroid) return;
  SessionModule.SetupUser(
    user.userId,
    user.name || 'DEFAULT_NAME',
    user.role || 'DEFAULT_ROLE',
    user.storeId,
    user.city || 'DEFAULT_CITY',
    user.tid,
    user.deviceId || 'DEFAULT_DEVICE_ID',
    user.appVersion,
  );
}

export function nativeLogout() {
  if (isAndroid) SessionModule.Logout();
}

async function clearImageCaches() {
  await clearImageMemoryCache();
  await clearImageDiskCache();
}

let runningCleanup: Promise<void> | undefined;

/**
 * Cleans up after a session. The outside services forget the worker at once; the action that it returns
 * empties the device store, then the state. Logouts at the same time share one cleanup. A step that fails
 * must not keep the worker logged in.
 */
export function clearAll(): AppThunk<Promise<void>> {
  if (runningCleanup) {
    const shared = runningCleanup;
    return () => shared;
  }
  markLogout();
  endShift();
  forgetChanges();
  attempt(() => LoggerUtil.setUser(null));
  attempt(nativeLogout);
  attempt(clearWebviewData);
  attempt(clearImageCaches);
  clearWebViewRef();
  // A message that is still shown is meant for the worker who leaves.
  hideBottomSnackBar();

  return (dispatch) => {
    const cleanUp = async () => {
      await runningSave;
      await attempt(StorageUtil.clearAll);
      dispatchAndLog(dispatch, { type: ActionTypes.CLEAR_ALL });
      await attempt(deferWebviewCleanup);
    };
    runningCleanup = cleanUp().finally(() => {
      runningCleanup = undefined;
    });
    return runningCleanup;
  };
}

let isLoginUnread = false;

/** For a saved login that could not be read or used. Its worker's saved work is still on the device. */
export function markLoginUnread() {
  isLoginUnread = true;
}

/**
 * To be called before a fresh login. Waits for the cleanup after the last logout, which would wipe the new
 * login too. If the saved login could not be read or used, cleans up after that one, unless the same worker
 * is back.
 */
export const clearUnreadLogin =
  (user: LoggedInUser | undefined): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await runningCleanup;
    if (!isLoginUnread) return;
    isLoginUnread = false;
    // Every login leaves its user there, whatever the role.
    const former = getState().Picking.updatedUserInfo;
    if (!former || former.id !== user?.id) await dispatch(clearAll());
  };

export const userLogoutRequest = (tid: string) =>
  sendRequest({
    host: ServiceURL.ZUNO_PICKER_FRONT,
    url: LOGOUT_USER,
    method: HTTPMethod.POST,
    headers: { 'x-tid': tid, 'x-device-id': getDeviceId(), platform: osName },
  });

/**
 * The logout that the worker asks for. Unless the server accepts it, he stays logged in. Only HTTP 401 logs
 * him out all the same: it says that his login has ended.
 */
export const userLogout =
  (onLoggedOut: () => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { user, tid } = getState().Auth;
    // The user's record may lack the token. A logout without one would be refused, but such a refusal ends no
    // login (`stampAnswer`), and the worker could not leave.
    await deliverAnswer(userLogoutRequest(user?.tid || tid), {
      dispatch,
      onSuccess: () => {
        dispatch(clearAll());
        fetchAndSaveFirebaseRemoteConfig();
        onLoggedOut();
      },
      showToast: LOGOUT_FAILED,
    });
  };

/** The logout after HTTP 401. */
export const onAuthRevoked = (): AppThunk => (dispatch) => {
  dispatch(clearAll());
  fetchAndSaveFirebaseRemoteConfig();
  reset(ScreenNames.LOGIN_PART_ONE);
};

/** HTTP 403: the back end no longer serves this version of the app. */
export const onAppObsolate = (): AppThunk => (dispatch) => dispatch(updateApp());

/** Marks this version of the app as no longer served. */
export const updateApp = (): AppThunk => (dispatch) =>
  dispatchAndLog(dispatch, { type: ActionTypes.UPDATE_APP });

import { Constants, getMacAddressDetails, getManufacturerName } from '@/core/config/constants';
import { type EventValue, type InstrumentationEvent, recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation,
} from '@/core/logging/analyticsVocabulary';
import { InteractionIdentifier, LoggerUtil } from '@/core/logging/loggerUtil';
import { withQuery } from '@/core/network/address';
import { getNetInfoDetails } from '@/core/network/connectivity';
import { AUTHENTICATE, SEND_V2_OTP, ServiceURL, USER_ROLE } from '@/core/network/endpoints';
import { countLogouts, markLogin } from '@/core/network/logouts';
import { isStatusSuccess, sendRequest } from '@/core/network/networkModule';
import { type ApiResponse, HTTPMethod, HTTPStatusCode } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody } from '@/core/requests/deliverAnswer';
import {
  type AuthStoreRecord,
  type LoggedInUser,
  type SORT_ROLES_PARAM,
  UserRole,
} from '@/core/session/authTypes';
import { clearUnreadLogin, loginUser } from '@/core/session/sessionService';
import type { AppDispatch } from '@/core/store/store';
import { store } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { APP_NAME } from '@/core/texts/resources';
import { isLengthyArray, isValidObject } from '@/core/utils/valueChecks';
import { getApplicationName, getAppVersion, getDeviceId, getOsVersion, osName } from '@/platform/device';
import type { AuthenticatedOtp, SendOtpFields, UserRoles } from './types';

type OnError = (message: string) => void;

/**
 * Records one analytics event from its parts, also for a `user` that the store doesn't hold yet. A part
 * without a value stays empty: no default replaces it. Screens use `createScreenEvents` instead.
 */
export function logGTMEvent(
  screenName: string | undefined,
  objectName: string | undefined,
  objectValue: EventValue | undefined,
  user: LoggedInUser | null | undefined,
  context: string | undefined,
  event = EventNames.CLICK,
) {
  const record: InstrumentationEvent = {
    [Keys.SCREEN_NAME]: screenName,
    [Keys.OBJECT_NAME]: objectName,
    [Keys.OBJECT_VALUE]: objectValue,
    [Keys.CONTEXT]: context,
    [Keys.EVENT]: event,
  };
  recordGTMEvent(record, user);
}

export const sendOtpForLoginV2 = (phone: string) =>
  sendRequest<unknown, SendOtpFields>({
    host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
    url: SEND_V2_OTP,
    method: HTTPMethod.POST,
    headers: { app_version: getAppVersion(), source: getApplicationName() },
    body: { phone },
  });

export const authenticateUser = (otp: string, tid: string) =>
  sendRequest<AuthenticatedOtp>({
    host: ServiceURL.SCM_API_GATEWAY,
    url: AUTHENTICATE,
    method: HTTPMethod.POST,
    headers: getRequestHeaders(tid),
    body: { otp },
  });

export const getUserRole = (tid: string, sortParam: SORT_ROLES_PARAM) =>
  sendRequest<UserRoles>(
    {
      host: ServiceURL.SCM_API_GATEWAY,
      url: withQuery(USER_ROLE, { rolesSortBy: sortParam || undefined }),
      method: HTTPMethod.GET,
      headers: getRequestHeaders(tid),
    },
    { retry: true },
  );

/** Reports the device and the network on which the worker has logged in. */
async function recordLogin(user: LoggedInUser | undefined, appVersion: string) {
  const [manufacturer, macAddress, network] = await Promise.all([
    getManufacturerName(),
    getMacAddressDetails(),
    getNetInfoDetails(),
  ]);
  const details: Record<string, unknown> = isValidObject(network?.details) ? { ...network.details } : {};
  const info = {
    userRole: user?.role,
    mobile: user?.mobile,
    appName: APP_NAME,
    appVersion: Constants.getAppVersionStatic(),
    deviceId: getDeviceId(),
    manufacturer: manufacturer ?? '',
    osVersion: getOsVersion(),
    platform: osName,
    macAddress: macAddress ?? '',
    ipAddress: details.ipAddress ?? '',
    subnet: details.subnet ?? '',
    ssid: details.ssid ?? '',
    bssid: details.bssid ?? '',
    storeId: user?.mappedStores ?? [],
  };
  logGTMEvent(
    ScreenNamesForInstrumentation.LOGIN,
    ObjectNames.ANALYTICS_INFO,
    info,
    user,
    `${APP_NAME}_${appVersion}`,
  );
}

const isStoreMissing = (user: LoggedInUser | undefined, { storeInfo }: AuthStoreRecord) =>
  (user?.role === UserRole.PICKER && !isLengthyArray(storeInfo)) ||
  (user !== undefined && !isLengthyArray(user.mappedStores));

/**
 * The login's conversation with the back end. A call may end without a callback: if somebody has logged in or
 * out meanwhile, or if authentication or roles are answered with HTTP 401 (which logs out) or 403. The
 * promises settle in every case.
 */
export const AuthRepository = {
  async sendOtp(
    phone: string,
    onSuccess: (response: ApiResponse<unknown, SendOtpFields>) => void,
    onError: OnError,
  ) {
    const response = await sendOtpForLoginV2(phone);
    if (!response.status) onError(ERROR_TEXTS.CHECK_INTERNET_CONNECTION);
    else if (isStatusSuccess(response)) onSuccess(response);
    else onError(response.data.statusMessage || ERROR_TEXTS.SOME_ERROR_OCCURED_TRY_AGAIN);
  },

  getUserRole: (
    tid: string,
    dispatch: AppDispatch,
    sortParam: SORT_ROLES_PARAM,
    onSuccess: OnBody<UserRoles>,
    onError: OnError,
  ) => deliverAnswer(getUserRole(tid, sortParam), { dispatch, onSuccess, onError }),

  async performAuthenticate(
    otp: string,
    smsTid: string,
    dispatch: AppDispatch,
    onNotFound: () => void,
    onSuccess: OnBody<AuthenticatedOtp>,
    onError: OnError,
  ) {
    let isFound = true;
    const accepted = await deliverAnswer(authenticateUser(otp, smsTid), {
      dispatch,
      onSuccess,
      onError(message, { status }) {
        isFound = status !== HTTPStatusCode.NOT_FOUND;
        if (isFound) onError(message);
        else onNotFound();
      },
    });
    return isFound ? accepted : ('notFound' as const);
  },

  async performNormalLogin(
    phone: string,
    otp: string,
    authTid: string,
    role: UserRole | '',
    appVersion: string,
    onSuccess: (record: AuthStoreRecord) => void,
    onError: OnError,
  ) {
    LoggerUtil.startInteraction(InteractionIdentifier.LOGIN);
    const logoutsBefore = countLogouts();
    try {
      const response = await loginUser(phone, otp, authTid, role || undefined);
      // The worker has left this login, and somebody has logged in or out since.
      if (countLogouts() > logoutsBefore) return;
      if (!response.status) return onError(ERROR_TEXTS.CHECK_INTERNET_CONNECTION);
      const record = response.data;
      if (!isStatusSuccess(response))
        return onError(record.statusMessage || ERROR_TEXTS.SOMETHING_WENT_WRONG);

      const user: LoggedInUser | undefined = record.data ?? undefined;
      const hasNoStore = isStoreMissing(user, record);
      if (!hasNoStore) {
        markLogin();
        // Before `setUser`, since a cleanup makes the monitors forget their user.
        await store.dispatch(clearUnreadLogin(user));
      }
      LoggerUtil.setUser({
        phoneNumber: phone,
        username: user?.name || 'UNKNOWN',
        role: user?.role,
        storeIds: user?.mappedStores ?? [],
      });
      if (hasNoStore) return onError(ERROR_TEXTS.STORE_ID_NOT_MAPPED_WITH_THE_MOBILE);
      await recordLogin(user, appVersion);
      onSuccess(record);
    } finally {
      LoggerUtil.endInteraction(InteractionIdentifier.LOGIN);
    }
  },
};

import { LoggerUtil } from '@/core/logging/loggerUtil';
import { ServiceURL, SYNC_DEVICE_TOKEN } from '@/core/network/endpoints';
import { isRequestFailed, isStatusSuccess, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { crashReporter } from '@/platform/crashReporter';
import { getDeviceId } from '@/platform/device';
import { getPushToken } from '@/platform/pushMessages';

/** Tells the crash reporter who works with the app. */
export async function setupFirebase(userId: string | number, attributes: Record<string, string>) {
  await Promise.all([crashReporter.setUserId(String(userId)), crashReporter.setAttributes(attributes)]);
  crashReporter.log('User signed in.');
}

/** Registers the device's push token for the login `tid`. */
export const handleTokenSync = (tid: string, token: string) =>
  sendRequest({
    host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
    url: SYNC_DEVICE_TOKEN,
    method: HTTPMethod.POST,
    headers: getRequestHeadersXTid(tid),
    body: { token, deviceId: getDeviceId(), appId: 1 },
  });

/**
 * Lets the back end send push messages to this device. Without them the app still works. Resolves with
 * whether an answer came, and HTTP 5xx counts as none.
 */
export async function syncFirebaseTokenToServer(tid: string, isRepeated = false) {
  try {
    const answer = await handleTokenSync(tid, await getPushToken());
    if (answer.status && !isStatusSuccess(answer)) {
      LoggerUtil.logErrorEvent(new Error(`The registration for push messages was answered ${answer.status}`));
    }
    return !isRequestFailed(answer);
  } catch (cause) {
    const error = new Error("Unable to retrieve token. Push notification won't work", { cause });
    if (!isRepeated) LoggerUtil.logErrorEvent(error);
    return false;
  }
}

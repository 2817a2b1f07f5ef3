import { LoggerUtil } from '@/core/logging/loggerUtil';
import {
  getCameraPermission,
  type PermissionRationale,
  requestCameraPermission as requestFromDevice,
} from '@/platform/CameraView';
import { isAndroid } from '@/platform/device';
import {
  sendCustomNativeEventToWeb,
  WebEventRes,
  WebEventType,
  type WebViewRef,
  webEventDataToSend,
} from './webViewBridge';

const CAMERA_RATIONALE: PermissionRationale = {
  title: 'RA Diderav Avoru Der Camera Permission',
  message: 'RA Diderav Avoru Der needs access to your camera',
  buttonNeutral: 'Ask Me Later',
  buttonNegative: 'Cancel',
  buttonPositive: 'OK',
};

/** Asks the worker for the camera. False when refused; never fails. */
export async function requestCameraPermission(storeId: string, mobileNumber: string): Promise<boolean> {
  if (!isAndroid) return false;
  try {
    if (await requestFromDevice(CAMERA_RATIONALE)) return true;
    LoggerUtil.logEventBreadcrumbs({ data: { storeId, mobileNumber } });
    LoggerUtil.logErrorMessage('Camera permission denied');
  } catch (error) {
    const note = 'Camera Permission Request Error';
    LoggerUtil.logEventBreadcrumbs({ data: { note, storeId, mobileNumber } });
    LoggerUtil.logErrorEvent(error);
  }
  return false;
}

export async function checkCameraPermission(storeId: string, mobileNumber: string): Promise<boolean> {
  const isHeld = await getCameraPermission().catch((error) => {
    LoggerUtil.logErrorEvent(error);
    return false;
  });
  return isHeld || requestCameraPermission(storeId, mobileNumber);
}

/** Answers the page's request for the camera. */
export async function handleCameraPermissionRequest(
  ref: WebViewRef | null | undefined,
  storeId: string,
  mobileNumber: string,
) {
  const isGranted = await checkCameraPermission(storeId, mobileNumber);
  const answer = isGranted ? WebEventRes.SUCCESS : WebEventRes.FAILURE;
  sendCustomNativeEventToWeb(ref, webEventDataToSend(WebEventType.CAMERA_PERMISSION, answer));
}

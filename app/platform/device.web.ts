import { buildConfig } from './buildConfig';

// The browser plays an Android handheld, so the app takes the same paths in both.
export const osName = 'android';
export const isAndroid = true;
export const isIOS = false;
export const apiLevel = 34;

const DEVICE_ID = 'browser-handheld';

export const getDeviceId = () => DEVICE_ID;
export const getAppVersion = () => buildConfig.APP_VERSION ?? '8.3.0';
export const getApplicationName = () => 'Pod';
export const getOsVersion = () => '14';
export const getManufacturer = async () => 'Browser';
export const getMacAddress = async () => '02:00:00:00:00:00';
export const getUserAgent = async () => navigator.userAgent;

/** Only Chromium tells how much memory a page uses. In other browsers the answer is 0. */
export async function getUsedMemory() {
  const memory: unknown = Reflect.get(performance, 'memory');
  const bytes = memory instanceof Object ? Reflect.get(memory, 'usedJSHeapSize') : 0;
  return Number(bytes);
}

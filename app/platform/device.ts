import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { NativeModules, Platform } from 'react-native';

export const osName = Platform.OS;
export const isAndroid = Platform.OS === 'android';
export const isIOS = Platform.OS === 'ios';
/** Android's API level; 0 elsewhere. */
export const apiLevel = Platform.OS === 'android' ? Number(Platform.Version) : 0;

export const getDeviceId = () => (isAndroid ? Application.getAndroidId() : (Device.modelId ?? ''));
export const getAppVersion = () => Application.nativeApplicationVersion ?? '';
export const getApplicationName = () => Application.applicationName ?? '';
export const getOsVersion = () => Device.osVersion ?? '';
export const getManufacturer = async () => Device.manufacturer ?? '';

/** Only the host app can read this and the next two on Android; see `docs/handheld.md`. */
export const getMacAddress = (): Promise<string> => hostDetails().getMacAddress();
export const getUserAgent = (): Promise<string> => hostDetails().getUserAgent();
/** How many bytes of memory the app uses. */
export const getUsedMemory = (): Promise<number> => hostDetails().getUsedMemory();

interface DeviceDetailsModule {
  getMacAddress(): Promise<string>;
  getUserAgent(): Promise<string>;
  getUsedMemory(): Promise<number>;
}

function hostDetails(): DeviceDetailsModule {
  const module: DeviceDetailsModule | undefined = NativeModules.DeviceDetailsModule;
  if (!module) throw new Error('The host app lacks the native module DeviceDetailsModule');
  return module;
}

// A handheld of the store.
export const isAndroid = true;
export const osName = 'android';
export const getDeviceId = () => 'handheld';
export const getAppVersion = () => '8.3.0';
export const getOsVersion = () => '14';
export const getApplicationName = () => 'pod-app';

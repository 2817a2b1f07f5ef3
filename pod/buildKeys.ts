import { REMOTE_CONFIGURATION } from './domains/remoteConfiguration';
import { SCRIPT_UPDATES, updatePublicKey } from './domains/scriptUpdates';
import { IMAGE_CDN, MEDIA_HOST, OPERATIONS_FOLDER } from './pictures/pictures';
import { FRONT, PICKER, TASKS } from './protocol';

/** The build keys of an app that works against the pod at this address. */
export const buildKeysFor = (address: string): Record<string, string> => ({
  APP_ENV: 'DEV',
  BASE_URL: address + FRONT,
  BASE_URL_2: address + TASKS,
  PICKER_API_GATEWAY_BASE_URL: address + PICKER,
  REMOTE_CONFIG_URL: address + REMOTE_CONFIGURATION,
  IMAGE_CDN_URL: address + IMAGE_CDN,
  IMAGE_CDN_OPERATIONS_FOLDER: OPERATIONS_FOLDER,
  MEDIA_HOST_URL: address + MEDIA_HOST,
  UPDATE_URL: address + SCRIPT_UPDATES,
  UPDATE_PUBLIC_KEY: updatePublicKey,
  APP_STORE_URL: `${address}/app-store`,
  APP_PACKAGE_ID: 'store.pod.app',
  MEDIA_UPLOAD_ID: '6f1d8a52-3c47-4e0b-9b7a-5d2f80c1e394',
  PRINTER_SETTINGS_PASSWORD: 'PODPRINT',
});

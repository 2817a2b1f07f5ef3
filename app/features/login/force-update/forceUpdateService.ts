import { getDeviceDetails } from '@/core/config/constants';
import type { Version } from '@/core/config/remoteConfigTypes';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { STORAGE_KEY, StorageUtil } from '@/core/session/storageUtil';
import { compareVersions, isValidObject } from '@/core/utils/valueChecks';
import { FORCE_UPDATE_EVENTS } from './forceUpdateVocabulary';

const LONGEST_UPDATE_MS = 10 * 60 * 1000;

/** Left on the device when the worker goes to the app store. */
interface UpdateRecord {
  time?: number;
  version?: string;
}

/** Whether the prompt is enabled, and the app is older than `configuredVersion`. */
export function showForceUpdatePopup(
  isEnabled: boolean | undefined,
  configuredVersion: Version | undefined,
  appVersion: string,
): boolean {
  if (!isEnabled || configuredVersion === undefined) return false;
  try {
    return compareVersions(configuredVersion, appVersion) === 1;
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    return false;
  }
}

export const isForceUpdateMandatory = (
  ackThreshold: number | undefined,
  currentAckThreshold: number,
  minMandatoryVersion: Version | undefined,
  appVersion: string,
) =>
  showForceUpdatePopup(true, minMandatoryVersion, appVersion) ||
  (ackThreshold !== undefined && currentAckThreshold >= ackThreshold);

/** Lets the next start tell whether the worker has updated the app. */
export async function setForceUpdateFlagInStorage() {
  const left: UpdateRecord = { time: Date.now(), version: getDeviceDetails().appVersion };
  try {
    await StorageUtil.setItemInAsyncStorage(STORAGE_KEY.FORCE_UPDATE_STORAGE, JSON.stringify(left));
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
  }
}

/** Reports an update that was made from the prompt a moment ago. */
export async function checkIfForceUpdated() {
  try {
    const left: unknown = await StorageUtil.getItemFromAsyncStorage(STORAGE_KEY.FORCE_UPDATE_STORAGE);
    if (!isValidObject(left)) return;
    const { time = 0, version: oldVersion = '' }: UpdateRecord = left;
    const newVersion = getDeviceDetails().appVersion;
    const isRecent = Date.now() - time <= LONGEST_UPDATE_MS;
    if (isRecent && compareVersions(newVersion, oldVersion) === 1) {
      recordNREvent({
        eventName: FORCE_UPDATE_EVENTS.FORCE_UPDATE_APP_UPDATED,
        data: { oldVersion, newVersion },
      });
    }
    await StorageUtil.removeItemInAsyncStorage(STORAGE_KEY.FORCE_UPDATE_STORAGE);
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    recordNREvent({
      eventName: FORCE_UPDATE_EVENTS.FORCE_UPDATE_ERROR,
      data: { err: String(error) },
    });
  }
}

import { useEffect, useState } from 'react';
import { getDeviceDetails } from '@/core/config/constants';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { PLAYSTORE_URL } from '@/core/texts/resources';
import { withoutNulls } from '@/core/utils/received';
import { openStoreListing } from '@/platform/externalLinks';
import {
  isForceUpdateMandatory,
  setForceUpdateFlagInStorage,
  showForceUpdatePopup,
} from './forceUpdateService';
import { FORCE_UPDATE_EVENTS } from './forceUpdateVocabulary';
import { useForceUpdateViewModel } from './useForceUpdateViewModel';

/**
 * Decides whether the worker is asked to update the app, and whether he has to. The prompt opens once for
 * each time the screen is opened.
 */
export function useForceUpdateHOCController() {
  const config = withoutNulls(useForceUpdateViewModel());
  const { ackThreshold, currentAckThreshold, forceUpdateEnabled, minMandatoryVersion, minVersion } = config;
  const { appVersion } = getDeviceDetails();
  const [showPopup, setShowPopup] = useState(false);
  const [isMandatory, setMandatory] = useState(false);
  const [wasShown, setWasShown] = useState(false);

  const isMandatoryNow = () =>
    isForceUpdateMandatory(ackThreshold, currentAckThreshold, minMandatoryVersion, appVersion);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only these values decide about the prompt
  useEffect(() => {
    const parsedConfig = config.firebaseConfig.FORCE_UPDATE_CONFIG;
    recordNREvent({
      eventName: FORCE_UPDATE_EVENTS.FORCE_UPDATE_CONFIG,
      forceUpdateConfig: parsedConfig ? JSON.stringify(parsedConfig) : '',
      minMandatoryVersion,
      minVersion,
      currentAppVersion: appVersion,
      forceUpdateEnabled,
      currentAckThreshold,
      ackThreshold,
      popupShown: wasShown,
    });
    const isOutdated = [minVersion, minMandatoryVersion].some((version) =>
      showForceUpdatePopup(forceUpdateEnabled, version, appVersion),
    );
    if (wasShown || !isOutdated) return;
    setShowPopup(true);
    setWasShown(true);
    setMandatory(isMandatoryNow());
    recordNREvent({ eventName: FORCE_UPDATE_EVENTS.FORCE_UPDATE_POPUP_SHOWN });
  }, [ackThreshold, currentAckThreshold, forceUpdateEnabled, minMandatoryVersion, minVersion, wasShown]);

  function dismiss() {
    setShowPopup(false);
    config.increaseCurrentAckThreshold();
  }

  return {
    showPopup,
    isMandatory,
    popupTitle: config.popupTitle,
    popupSubText: config.popupSubText,
    popupSkipCTA: config.popupSkipCTA,
    popupCTA: config.popupCTA,
    closePopup() {
      dismiss();
      recordNREvent({ eventName: FORCE_UPDATE_EVENTS.FORCE_UPDATE_POPUP_SKIPPED_BY_USER });
    },
    async onSubmit() {
      if (!isMandatoryNow()) dismiss();
      recordNREvent({ eventName: FORCE_UPDATE_EVENTS.FORCE_UPDATE_POPUP_PLAYSTORE_REDIRECT });
      await setForceUpdateFlagInStorage();
      await openStoreListing(PLAYSTORE_URL);
    },
  };
}

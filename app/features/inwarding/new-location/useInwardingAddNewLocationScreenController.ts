import { useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { strLowerAndRemoveSpaces } from '@/core/utils/stringUtils';
import { INWARDING_ERROR_TEXTS, INWARDING_TEXTS } from '../texts';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';

interface FoundLocation {
  locationId: string;
  locationQrCode: string;
  primaryFcOperationType: string;
  isItemAlreadyMappedToNewLocation: boolean;
}

interface ErrorPopup {
  errMsg: string;
  errMsgTitle: string;
}

export function useInwardingAddNewLocationScreenController() {
  const { addNewLocation, updateLocation } = useInwardingLoaderViewModel();
  const isFocused = useIsFocusedWrapper();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_ADD_NEW_LOCATION_SCREEN>();
  const { locationId, locationQrCode, skuId, taskId, lpnId, hasNavigatedFromResumeTask = false } = params;
  const [showErrorPopup, setShowErrorPopup] = useState<ErrorPopup | null>(null);
  const [showConfirmPopup, setShowConfirmPopup] = useState<FoundLocation | null>(null);

  const { logClick, logImpression } = createScreenEvents(Screens.ITEM_INWARDING, taskId);
  const logScan = (objectName: string, qrCodeScanned: string, details?: object) =>
    logImpression(objectName, {
      locationId,
      existingLocationQrCode: locationQrCode,
      qrCodeScanned,
      skuId,
      ...details,
      lpnId,
    });

  const lookup = useRequest((live, qrCode: string) =>
    addNewLocation(
      qrCode,
      skuId,
      // Nothing to switch: scanning is off anyway while the request runs and while its outcome shows.
      () => undefined,
      live((foundId, foundQrCode, primaryFcOperationType, isItemAlreadyMappedToNewLocation) => {
        setShowConfirmPopup({
          locationId: foundId,
          locationQrCode: foundQrCode,
          primaryFcOperationType,
          isItemAlreadyMappedToNewLocation,
        });
        logScan(ObjectNames.ADD_NEW_LOCATION_SUCCESS, qrCode);
      }),
      live((errMsg, errMsgTitle) => {
        setShowErrorPopup({ errMsg, errMsgTitle });
        logScan(ObjectNames.ADD_NEW_LOCATION_ERROR, qrCode, { err: errMsg, errMsgTitle });
        recordNREvent({
          eventName: NR_EVENT_NAMES.ADD_LOCATION_FAILURE,
          error: errMsg || INWARDING_ERROR_TEXTS.FAILED_TO_ADD_LOCATION,
          screen: Screens.INWARDING_ADD_LOCATION_SCREEN,
          skuId,
          locationId,
          existingLocationQrCode: locationQrCode,
          qrCode,
          lpnId,
        });
      }),
    ),
  );

  const onBackPress = useCloseScreen();

  const { errMsg = '', errMsgTitle = '' } = showErrorPopup ?? {};
  return {
    enableScan: isFocused && !lookup.isLoading && !showErrorPopup && !showConfirmPopup,
    isLookingUp: lookup.isLoading,
    showErrorPopup,
    errorMessageTitle: errMsgTitle || errMsg,
    errorMessage: errMsgTitle && errMsg,
    showConfirmPopup,
    onBackPress,
    closeErrorPopup: () => setShowErrorPopup(null),
    closeConfirmPopup: () => setShowConfirmPopup(null),

    onQrCodeScanned(text: string) {
      const qrCode = text.trim();
      if (!qrCode) return;
      if (strLowerAndRemoveSpaces(qrCode) !== strLowerAndRemoveSpaces(locationQrCode)) {
        lookup.run(qrCode);
        return;
      }
      setShowErrorPopup({
        errMsg: INWARDING_TEXTS.NEW_LOCATION_SAME_AS_SUGGESTED_LOCATION,
        errMsgTitle: '',
      });
      logScan(ObjectNames.ADD_NEW_LOCATION_SCAN_ERROR, qrCode);
    },

    confirmAddNewLocation() {
      if (!showConfirmPopup) return;
      const { locationId: newLocationId, isItemAlreadyMappedToNewLocation } = showConfirmPopup;
      updateLocation(
        newLocationId,
        showConfirmPopup.locationQrCode,
        showConfirmPopup.primaryFcOperationType,
        isItemAlreadyMappedToNewLocation,
      );
      logClick(ObjectNames.ADD_NEW_LOCATION_CONFIRM, { locationId, skuId, lpnId });
      replaceCurrentScreen(ScreenNames.INWARDING_INPUT_SCREEN, {
        locationId: newLocationId,
        hasNavigatedFromResumeTask,
        lpnId,
      });
    },
  };
}

import { useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigate, useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose, useCloseScreen } from '@/core/navigation/useCloseScreen';
import { SUCCESS_NUDGE_TIMER } from '../constants';
import { getSkuId, getSkuPrimaryLocation } from '../inwardingRules';
import { areAllLocationsScanned, isFirstLocationNotScanned, matchLocationQrCode } from '../locationListRules';
import { INWARDING_ERROR_TEXTS, INWARDING_TEXTS } from '../texts';
import { useCrateInHand } from '../useCrateInHand';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import { useTaskCompletion } from '../useTaskCompletion';

interface ErrorPopup {
  errMsg: string;
  ctaText: string;
}

/**
 * How many screens going back closes in a crate's task that wasn't resumed: this one, the item scan and the
 * crate scan.
 */
const SCREENS_OF_A_CRATE = 3;

export function useInwardingLocationScanScreenController() {
  const close = useClose();
  const model = useInwardingLoaderViewModel();
  const { ongoingTask, ongoingTaskInwards } = model;
  const isFocused = useIsFocusedWrapper();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_LOCATION_SCAN_SCREEN>();
  const { jobId, hasNavigatedFromResumeTask = false } = params;
  const { lpnId, remainingInwardableQty } = useCrateInHand(params);
  const [showErrorPopup, setShowErrorPopup] = useState<ErrorPopup | null>(null);
  const taskId = ongoingTask?.task_id ?? '';
  const { logClick, logImpression } = createScreenEvents(Screens.ITEM_INWARDING, taskId);

  const { complete, isCompleted, isCompleting } = useTaskCompletion({
    screen: Screens.INWARDING_LOCATION_SCAN_SCREEN,
    jobId,
    lpnId,
    successTimer: SUCCESS_NUDGE_TIMER,
    onRefused: (errMsg) => setShowErrorPopup({ errMsg, ctaText: INWARDING_TEXTS.GO_BACK }),
    onFinished: (payload) => {
      createScreenEvents(Screens.INWARDING_LOCATION_SCAN_SCREEN, taskId).logClick(
        ObjectNames.COMPLETE_INWARDING_TASK_INFO,
        { locationId: null, jobId, payload, lpnId },
      );
      close();
    },
  });

  const onBackPress = useCloseScreen({
    screens: hasNavigatedFromResumeTask || !lpnId ? 1 : SCREENS_OF_A_CRATE,
    mustStay: isCompleting,
  });

  return {
    ongoingTask,
    ongoingTaskInwards,
    storeFloorConfig: model.storeFloorConfig,
    remainingInwardableQty,
    enableScan: isFocused && !showErrorPopup && !isCompleting,
    // If the suggested location has no label to scan, the loader can only go on with another one.
    showAddNewLocationButton:
      (model.enabledForPutawayLocationOverride || !getSkuPrimaryLocation(ongoingTask)?.qr_code) &&
      isFirstLocationNotScanned(ongoingTaskInwards),
    showCompletedCta: areAllLocationsScanned(ongoingTaskInwards),
    showButtonLoading: isCompleting,
    showPartialCompleteNudge: isCompleted,
    showErrorPopup,
    onBackPress,
    onComplete: () => complete(ongoingTaskInwards),
    closeErrorPopup: () => setShowErrorPopup(null),

    addNewLocation() {
      const location = getSkuPrimaryLocation(ongoingTask);
      const details = {
        locationId: location?.id ?? '',
        locationQrCode: location?.qr_code ?? '',
        skuId: getSkuId(ongoingTask),
        lpnId,
      };
      navigate(ScreenNames.INWARDING_ADD_NEW_LOCATION_SCREEN, {
        ...details,
        taskId,
        hasNavigatedFromResumeTask,
      });
      logClick(ObjectNames.ADD_NEW_LOCATION, details);
    },

    onQrCodeScanned(text: string) {
      const qrCode = text.trim();
      if (!qrCode) return;
      const { valid, locationId } = matchLocationQrCode(ongoingTaskInwards, qrCode);
      const details = { qrCode, locationId, jobId, lpnId };
      if (valid) {
        navigate(ScreenNames.INWARDING_INPUT_SCREEN, { locationId, lpnId, hasNavigatedFromResumeTask });
        logImpression(ObjectNames.SCAN_LOCATION_TO_UNLOCK, details);
        return;
      }
      const err = INWARDING_ERROR_TEXTS.WRONG_LOCATION_SCANNED_FOR_PUTAWAY;
      setShowErrorPopup({ errMsg: err, ctaText: INWARDING_TEXTS.SCAN_ANOTHER_LOCATION });
      logImpression(ObjectNames.WRONG_LOCATION_SCAN, { ...details, err });
    },
  };
}

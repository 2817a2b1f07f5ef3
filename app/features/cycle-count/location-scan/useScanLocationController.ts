import { useState } from 'react';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import { lookUpLocation } from '../lookUpLocation';
import { describeError } from '../recordCountFailure';
import { MODAL_TITLE } from '../texts';
import { useCycleCountEvents } from '../useCycleCountEvents';
import { useCycleCountViewModel } from '../useCycleCountViewModel';

export function useScanLocationController() {
  const close = useCloseScreen();
  const { tid, storeId, dispatch } = useCycleCountViewModel();
  const { params = {} } = useRouteWrapper<typeof ScreenNames.SCAN_CYCLE_COUNT_LOCATION_SCREEN>();
  const { jobId: rJobId = '', locationId: rLocationId = '' } = params;
  const rJobVersion = params.jobVersion || -1;
  const isFocused = useIsFocusedWrapper();
  const [errorMsg, setErrorMsg] = useState('');

  const { logImpression } = useCycleCountEvents(ScreenNamesForInstrumentation.SCAN_CYCLE_COUNT_LOCATION_PAGE);
  const route = { rLocationId, rJobId, rJobVersion };

  const updateModalState = (modalTitle: string) => {
    setErrorMsg(modalTitle);
    logImpression(ObjectNames.ALERT_MODAL, { modalTitle, ...route });
  };

  const lookup = useRequest((live, qrCode: string) =>
    lookUpLocation({
      qrCode,
      tid,
      storeId,
      dispatch,
      onRefused: live(updateModalState),
      onFailed: live((errMsg, { error }) =>
        logImpression(ObjectNames.QR_CODE_LOOKUP_FAILED, {
          errMsg,
          error: describeError(error),
          ...route,
        }),
      ),
      onLocation: live((scannedLocationId) => {
        if (scannedLocationId !== rLocationId || !rLocationId) {
          updateModalState(`${MODAL_TITLE.SCAN_SELECTED_LOCATION} ${rLocationId}`);
          return;
        }
        replaceCurrentScreen(ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN, {
          jobId: rJobId,
          locationId: rLocationId,
          jobVersion: rJobVersion,
        });
        logImpression(ObjectNames.LOCATION_VALIDATED, { scannedLocationId, rJobId, rJobVersion });
      }),
    }),
  );

  const onLocationQRScanned = (qrCode: string) => {
    logImpression(ObjectNames.LOCATION_QR_SCANNED, { qrCode, ...route });
    lookup.run(qrCode);
  };

  return {
    onLocationQRScanned,
    isCheckingLocation: lookup.isLoading,
    close,
    shouldAllowScanning: isFocused && !lookup.isLoading && !errorMsg,
    errorMsg,
    handleCloseModal: () => updateModalState(''),
    rLocationId,
  };
}

import { useEffect, useState } from 'react';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import type { RackQrAlert, SkuLocationDetails } from '@/task-service/racks/rackLocationTypes';
import { fetchLocationsWithQrCodeForRackMappingV2 } from '@/task-service/racks/rackQrChecks';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import { createGeneralEvents, createPutAwayEvents, describePutAway } from '../putAwayEvents';
import { calculateTotalUnitsForLocation } from '../putAwayRules';
import { takeNewLocation } from './changeLocation';

const SCREEN = Screens.PUT_AWAY_ADD_NEW_LOCATION;
const screenEvents = createGeneralEvents(SCREEN);
const { PUTAWAY_FLOW } = TEXTS;

export function useAddNewLocationController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { skuId } = useRouteWrapper<typeof ScreenNames.PUTAWAY_ADD_NEW_LOCATION>().params;
  const { tid, storeId, user } = useSelectorWrapper(({ Auth }) => Auth);
  const ongoingTask = useSelectorWrapper(({ Loader }) => Loader.ongoingTask);
  const defaultCapacity = useSelectorWrapper(({ Loader }) => Loader.putAwayDefaultCapacity);
  const suggestedLocation = getTaskItems(ongoingTask)[0]?.primary_location;

  const [isScanning, setScanning] = useState(true);
  const [scanError, setScanError] = useState<RackQrAlert | null>(null);

  const { logImpression } = createPutAwayEvents(SCREEN, ongoingTask);

  useEffect(() => {
    if (!isFocused || !user) return;
    logGTMEvent({
      screenName: SCREEN,
      objectName: ObjectNames['PUTAWAY-NEW-LOCATION'],
      objectValue: describePutAway(ongoingTask),
      context: ongoingTask?.task_id ?? '',
      eventType: EventNames.SCREEN_VIEW,
    });
  }, [isFocused, user, ongoingTask]);

  const acceptLocation = (details: SkuLocationDetails, isAlreadyMapped: boolean) => {
    const task = dispatch(takeNewLocation(skuId, details, isAlreadyMapped));
    if (!task) {
      logImpression(ObjectNames['ERROR-NAVIGATION-FROM-PUTAWAY-NEW-LOCATION'], { ongoingTask });
      return;
    }
    const { locationId } = details.location;
    logImpression(ObjectNames['PUTAWAY-NEW-LOCATION-SCANNED'], { new_location_details: details });
    replaceCurrentScreen(ScreenNames.PUTAWAY_ITEMS, {
      locationId,
      totalUnit: calculateTotalUnitsForLocation(getTaskItems(task), locationId),
      isNewLocationScanned: true,
    });
  };

  const check = useRequest(
    (live, qrCode: string) =>
      fetchLocationsWithQrCodeForRackMappingV2(
        tid,
        qrCode,
        storeId,
        skuId,
        dispatch,
        live(setScanning),
        live(setScanError),
        live((details, isAlreadyMapped = false) => {
          if (details) acceptLocation(details, isAlreadyMapped);
        }),
        defaultCapacity,
        () => undefined,
        live((error) =>
          logImpression(ObjectNames['QR-CODE-LOOKUP-FAILURE'], { error, new_location_qr_code: qrCode }),
        ),
      ),
    { subject: ongoingTask?.task_id },
  );

  const scan = (text: string) => {
    const qrCode = text.trim();
    if (qrCode === '') return;
    const existing = suggestedLocation?.location_qr_code;
    logImpression(ObjectNames['NEW-LOCATION-QR-CODE-SCANNED'], {
      new_location_qr_code: text,
      existing_location_qr_code: existing,
    });
    if (qrCode !== existing) {
      check.run(qrCode);
      return;
    }
    const error = PUTAWAY_FLOW.NEW_LOCATION_SAME_AS_SUGGESTED_LOCATION;
    setScanning(false);
    setScanError({
      locationQrCode: qrCode,
      errTitle: PUTAWAY_FLOW.SAME_LOCATION_SCANNED,
      errMsg: error,
      ctaText: BUTTON_TEXTS.SCAN_NEW_LOCATION,
    });
    logImpression(ObjectNames['QR-CODE-LOOKUP-FAILURE'], { error, new_location_qr_code: text });
  };

  const dismissError = () => {
    const { errTitle, errMsg } = scanError ?? {};
    screenEvents.logClick(
      `${ObjectNames['SCAN-ERROR-DISMISS']}-${SCREEN}`,
      `TITLE: ${errTitle || PUTAWAY_FLOW.UNKNOWN_LOCATION_SCANNED} & DESC: ${errMsg || '-'}`,
    );
    setScanError(null);
    setScanning(true);
  };

  const leave = useCloseScreen();

  return {
    isScanning: isScanning && isFocused,
    isChecking: check.isLoading,
    scan,
    scanError,
    dismissError,
    leave,
  };
}

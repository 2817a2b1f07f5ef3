import { getResponseMessage } from '@/core/network/networkModule';
import type { OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { withoutNulls } from '@/core/utils/received';
import { checkIfLocationIsValid, getScannedLocationIdFromRackLocations } from './cycleCountRules';
import { CycleCountRepository } from './cycleCountService';
import { MODAL_TITLE } from './texts';

interface LocationLookup {
  qrCode: string;
  tid: string;
  storeId: string;
  dispatch: AppDispatch;
  onLocation: (locationId: string) => void;
  /** Gets what to tell the worker. */
  onRefused: (title: string) => void;
  /** Called after `onRefused` if the server refused the lookup, or gave no answer. */
  onFailed: OnError;
}

/** Finds out which bin of the worker's store a scanned label belongs to. */
export async function lookUpLocation({
  qrCode,
  tid,
  storeId,
  dispatch,
  onLocation,
  onRefused,
  onFailed,
}: LocationLookup) {
  const text = qrCode.trim();
  if (!text) {
    onRefused(MODAL_TITLE.QR_CODE_IS_EMPTY);
    return;
  }
  await CycleCountRepository.doQRCodeLookup(
    tid,
    storeId,
    text,
    dispatch,
    ({ data }) => {
      const { storeLocation, locations = [] } = withoutNulls(data);
      if (!checkIfLocationIsValid(storeLocation, locations, storeId, onRefused)) return;
      onLocation(getScannedLocationIdFromRackLocations(storeLocation, locations) ?? '');
    },
    (message, answer) => {
      onRefused(getResponseMessage(answer) || MODAL_TITLE.FAILED_TO_VALIDATED_LOCATION_QR);
      onFailed(message, answer);
    },
  );
}

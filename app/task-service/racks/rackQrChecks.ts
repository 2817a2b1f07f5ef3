import { isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { withoutNulls } from '@/core/utils/received';
import { getLocationDetailsForSelectedSkuMapping } from './rackLocationRules';
import { getRackLocationsByQrCode, validateRackLocations } from './rackLocationService';
import type {
  RackQrAlert,
  RackQrLookupResponse,
  SkuLocationDetails,
  StoreLocation,
} from './rackLocationTypes';
import { addSelectedSkuLocationByQRCodeForRackManagement } from './rackManagementReducer';

/** Compares as text, since either store id may come as a number. */
export const isOfStore = (location: StoreLocation, storeId: string) =>
  String(location.storeId) === String(storeId);

/** The looked-up location for a SKU, and whether the SKU is mapped there. */
export function pairWithSku(
  lookup: RackQrLookupResponse,
  skuId: string,
  storeId: string,
  defaultCapacity: number | null,
) {
  const mappings = lookup.locations?.filter((mapping) => mapping.skuId === skuId) ?? [];
  return {
    details: getLocationDetailsForSelectedSkuMapping(
      skuId,
      storeId,
      mappings,
      defaultCapacity,
      lookup.storeLocation,
    ),
    isMapped: mappings.length > 0,
  };
}

export function validate(tid: string, { skuId, location: { aisle, rack, bin } }: SkuLocationDetails) {
  return validateRackLocations(tid, { skuId, location: { aisle, rack, bin } });
}

export async function lookUp(
  tid: string,
  storeId: string,
  qrCode: string,
  dispatch: AppDispatch,
  onFailure: OnError,
): Promise<RackQrLookupResponse | undefined> {
  const accepted = await deliverAnswer(getRackLocationsByQrCode(tid, storeId, qrCode), {
    dispatch,
    onError: onFailure,
    failureText: '',
  });
  return accepted ? (accepted.data ?? {}) : undefined;
}

const qrLookups = createAnswerOrder();

/**
 * Looks up a location that a loader scanned for units in hand, and keeps it in the state for
 * `mapChosenLocation`. Resolves with it only if the units may go there.
 */
export async function fetchLocationsWithQrCodeForRackMappingV2(
  tid: string,
  qrCode: string,
  storeId: string,
  skuId: string,
  dispatch: AppDispatch,
  setLoading: (isLoading: boolean) => void,
  onError: (alert: RackQrAlert) => void,
  onLocation: (details: SkuLocationDetails | null, isAlreadyMapped?: boolean) => void,
  defaultCapacity: number | null,
  setAlreadyMapped: (isAlreadyMapped: boolean) => void,
  onErrorText: (text: string) => void,
): Promise<{ details: SkuLocationDetails; isMapped: boolean } | undefined> {
  const { UNKNOWN_LOCATION_SCANNED, CANNOT_MAP_TO_THIS_LOCATION, LOCATION_IS_FROM_ANOTHER_STORE } =
    TEXTS.STORE_MAP_FLOW;
  const refuse = (
    errTitle: string,
    errorText = errTitle,
    texts: Pick<RackQrAlert, 'errMsg' | 'errMsgTitle'> = { errMsg: '' },
  ) => {
    setLoading(false);
    onError({ locationQrCode: qrCode, errTitle, ctaText: BUTTON_TEXTS.SCAN_AGAIN, ...texts });
    onLocation(null);
    onErrorText(errorText);
    return undefined;
  };
  const reportFailure = (message?: string) =>
    refuse(
      ERROR_TEXTS.FAILED_TO_FETCH_RACK_LOCATIONS_FOR_QR_CODE,
      message || TEXTS.PUTAWAY_FLOW.QR_CODE_LOOKUP_FAILED,
    );

  const isNewest = qrLookups.begin();
  const lookup = await lookUp(tid, storeId, qrCode, dispatch, reportFailure);
  if (!lookup) return;
  if (!lookup.storeLocation) return refuse(UNKNOWN_LOCATION_SCANNED);
  if (!isOfStore(lookup.storeLocation, storeId)) return refuse(LOCATION_IS_FROM_ANOTHER_STORE);

  const { details, isMapped } = pairWithSku(lookup, skuId, storeId, defaultCapacity);
  if (isNewest()) dispatch(addSelectedSkuLocationByQRCodeForRackManagement(details));
  setAlreadyMapped(isMapped);

  const answer = await validate(tid, details);
  if (isStatusSuccess(answer)) {
    setLoading(false);
    onLocation(details, isMapped);
    return { details, isMapped };
  }
  if (isRequestFailed(answer)) {
    reportFailure();
  } else {
    const { statusMessage = '', errorTitle } = withoutNulls(answer.data);
    refuse(
      statusMessage ? CANNOT_MAP_TO_THIS_LOCATION : UNKNOWN_LOCATION_SCANNED,
      statusMessage || UNKNOWN_LOCATION_SCANNED,
      { errMsg: statusMessage, ...(errorTitle && { errMsgTitle: errorTitle }) },
    );
  }
}

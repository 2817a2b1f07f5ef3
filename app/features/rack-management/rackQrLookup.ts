import { isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { withoutNulls } from '@/core/utils/received';
import { fetchRackLocationsBySkuIdV2 } from '@/task-service/racks/rackLocationService';
import {
  type RackLocationConfirmation,
  RackMgmtPageType,
  type RackQrError,
  RackQrErrorCode,
  type RackQrLookupResponse,
  type SkuLocationDetails,
} from '@/task-service/racks/rackLocationTypes';
import { isOfStore, lookUp, pairWithSku, validate } from '@/task-service/racks/rackQrChecks';

const EXPECTS_MAPPED_LOCATION: readonly RackMgmtPageType[] = [
  RackMgmtPageType.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION,
  RackMgmtPageType.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY,
  RackMgmtPageType.SCAN_CONFIRM_LOCATION_AND_MOVE,
];

/**
 * Checks a location that a manager scanned. `expectedLocationId` is the one chosen before; where a new destination
 * is scanned, the one that the units come from.
 */
export async function fetchLocationsWithQrCodeForRackMapping(
  pageType: RackMgmtPageType,
  tid: string,
  expectedLocationId: string,
  qrCode: string,
  storeId: string,
  skuId: string,
  dispatch: AppDispatch,
  setLoading: (isLoading: boolean) => void,
  onError: (error: RackQrError) => void,
  onLocation: (details: SkuLocationDetails | null) => void,
  setConfirmation: (
    next: RackLocationConfirmation | ((current: RackLocationConfirmation) => RackLocationConfirmation),
  ) => void,
) {
  const refuse = (
    errCode: RackQrErrorCode,
    texts: Pick<RackQrError, 'errMsg' | 'errMsgTitle'> = { errMsg: '' },
  ) => {
    setLoading(false);
    onError({ errCode, locationQrCode: qrCode, ...texts });
    onLocation(null);
    setConfirmation((current) => ({ ...current, isVisible: false }));
  };
  const accept = (details: SkuLocationDetails, meta1 = '', meta2 = '') => {
    setLoading(false);
    onLocation(details);
    setConfirmation({ isVisible: true, pageType, meta1, meta2 });
  };

  /** Without an answer nothing is known of the location. */
  const refuseAfter = (answer: ApiResponse<unknown, unknown>) =>
    isRequestFailed(answer)
      ? refuse(RackQrErrorCode.VALIDATE_RACK_MAPPING_ERROR, {
          errMsg: '',
          errMsgTitle: ERROR_TEXTS.FAILED_TO_FETCH_RACK_LOCATIONS_FOR_QR_CODE,
        })
      : refuse(RackQrErrorCode.LOCATION_ERROR_UNKNOWN_LOCATION);

  const confirmMapped = (details: SkuLocationDetails) =>
    fetchRackLocationsBySkuIdV2(
      dispatch,
      ({ data }) => {
        const mapping = data?.locationDetails?.locationMappings?.[0];
        if (!mapping) refuse(RackQrErrorCode.LOCATION_ERROR_UNKNOWN_LOCATION);
        else accept(details, String(mapping.physicalInventory ?? 'N/A'), mapping.availableSpace);
      },
      (_message, answer) => refuseAfter(answer),
      tid,
      storeId,
      skuId,
      expectedLocationId,
    );

  const confirmNew = async (details: SkuLocationDetails) => {
    const answer = await validate(tid, details);
    if (isStatusSuccess(answer)) {
      accept(details);
      return;
    }
    if (isRequestFailed(answer)) return refuseAfter(answer);
    const { statusMessage = '', errorTitle } = withoutNulls(answer.data);
    refuse(RackQrErrorCode.VALIDATE_RACK_MAPPING_ERROR, {
      errMsg: statusMessage,
      ...(errorTitle && { errMsgTitle: errorTitle }),
    });
  };

  const check = async (lookup: RackQrLookupResponse) => {
    const { storeLocation } = lookup;
    if (!storeLocation) return refuse(RackQrErrorCode.LOCATION_ERROR_UNKNOWN_LOCATION);
    if (!isOfStore(storeLocation, storeId)) return refuse(RackQrErrorCode.LOCATION_ERROR_ANOTHER_STORE);
    const { details, isMapped } = pairWithSku(lookup, skuId, storeId, 0);
    const isExpected = details.location.locationId === expectedLocationId;
    if (EXPECTS_MAPPED_LOCATION.includes(pageType)) {
      if (!isExpected) return refuse(RackQrErrorCode.LOCATION_ERROR_ID_NOT_MATCH);
      if (!isMapped) return refuse(RackQrErrorCode.LOCATION_ERROR_SKU_NOT_MATCH);
      return confirmMapped(details);
    }
    if (pageType === RackMgmtPageType.SCAN_CONFIRM_LOCATION_AND_ADD && isExpected) {
      return refuse(RackQrErrorCode.LOCATION_ERROR_SAME_SOURCE_DESTINATION);
    }
    return confirmNew(details);
  };

  const lookup = await lookUp(tid, storeId, qrCode, dispatch, (_message, answer) => refuseAfter(answer));
  if (lookup) await check(lookup);
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { encodeValue, getQueryParamsAsUrl, withQuery } from '@/core/network/address';
import {
  GET_RACK_MANAGEMENT_LOCATIONS_BY_QR_CODE,
  GET_RACK_MANAGEMENT_LOCATIONS_BY_SKU_ID_V2,
  REMOVE_RACK_MAPPING,
  ServiceURL,
  UPDATE_RACK_MAPPING,
  VALIDATE_RACK_MAPPING,
} from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { type ApiResponse, type ApiResponseBody, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type OnError, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { sendChange } from '@/core/requests/sendChange';
import { ActionTypes } from '@/core/store/actionTypes';
import { dispatchAndLog } from '@/core/store/dispatchAndLog';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { generateAddRackLocationRequest, maskHiddenInventory } from './rackLocationRules';
import {
  type AddRackMappingRequest,
  EInventoryGranularity,
  type RackMappingValidationRequest,
  type RackNextAction,
  type RackQrLookupResponse,
  type RemoveRackMappingRequest,
  type SkuLocationDetails,
  type SkuLocationInventory,
} from './rackLocationTypes';
import { addGlobalAction, addSelectedSkuLocationsForRackManagement } from './rackManagementReducer';

/**
 * Requests about where the store's SKUs lie. Those up to `addRackMappingLocationsData` resolve with the raw
 * answer, whose status is 0 when none came. The later ones resolve with the body of an accepted answer.
 */

export const send = <Data, Extra = unknown>(
  tid: string,
  method: HTTPMethod,
  url: string,
  { body, retry }: { body?: object; retry?: boolean } = {},
) =>
  sendRequest<Data, Extra>(
    { host: ServiceURL.SCM_API_GATEWAY, url, method, headers: getRequestHeaders(tid), body },
    { retry },
  );

export const getRackLocationsByQrCode = (tid: string, storeId: string, qrCode: string) =>
  send<RackQrLookupResponse>(
    tid,
    HTTPMethod.GET,
    withQuery(`${GET_RACK_MANAGEMENT_LOCATIONS_BY_QR_CODE}${encodeValue(qrCode)}`, { storeId }),
  );

/** The answer's `errorTitle` is a heading for its `statusMessage`. */
export const validateRackLocations = (tid: string, body: RackMappingValidationRequest) =>
  send<unknown, { errorTitle?: string | null }>(tid, HTTPMethod.POST, VALIDATE_RACK_MAPPING, { body });

export function getRackLocationsBySkuIdV2(
  tid: string,
  storeId: string,
  skuId: string,
  {
    onlyLocation = '',
    excludeLocation = '',
    includeListingDetails = false,
    includeLocationManagementConstruct = true,
    retry = true,
  } = {},
) {
  const query = getQueryParamsAsUrl({
    includeListingDetails,
    includeRackInventoryDetails: true,
    includeLocationManagementConstruct,
    includeInventoryDetails: true,
    inventoryGranularity: EInventoryGranularity.BATCH,
  });
  const path = `/api/v1/${encodeValue(storeId)}${GET_RACK_MANAGEMENT_LOCATIONS_BY_SKU_ID_V2}${encodeValue(skuId)}${query}`;
  const locations = {
    onlyLocation: onlyLocation || undefined,
    excludeLocation: excludeLocation || undefined,
  };
  return send<SkuLocationInventory>(tid, HTTPMethod.GET, withQuery(path, locations), { retry });
}

/** Maps a SKU to a location, or takes the mapping away. */
export function changeMapping(tid: string, body: AddRackMappingRequest | RemoveRackMappingRequest) {
  const { skuId, storeId, locationId } = body;
  const isAdded = 'capacity' in body;
  return sendChange<ApiResponse, typeof body>({
    record: `${skuId} ${locationId}`,
    wanted: body,
    send: () =>
      isAdded
        ? send(tid, HTTPMethod.POST, UPDATE_RACK_MAPPING, { body })
        : send(tid, HTTPMethod.DELETE, REMOVE_RACK_MAPPING, { body }),
    async findOutcome() {
      const answer = await getRackLocationsBySkuIdV2(tid, String(storeId), skuId, {
        onlyLocation: locationId,
        retry: false,
      });
      const details = answer.data.data?.locationDetails;
      const mapping = details?.locationMappings?.find(
        (one) => one.locationId === locationId && one.locationMappingExists,
      );
      const isOther = isAdded && mapping?.capacity !== body.capacity;
      const booked = isOther ? `${TEXTS.STORE_MAP_FLOW.CAPACITY} ${mapping?.capacity}` : undefined;
      return { answer, isDone: !!details && !!mapping === isAdded, booked };
    },
  });
}

export const addRackMappingLocationsData = (tid: string, body: AddRackMappingRequest) =>
  changeMapping(tid, body);

const locationReads = createAnswerOrder();

export const clearRackManagementState = (): AppThunk => (dispatch) => {
  locationReads.outdate();
  dispatchAndLog(dispatch, { type: ActionTypes.CLEAR_RACK_MANAGEMENT_STORE });
};

// Reading where a SKU lies

const maskBody = (body: ApiResponseBody<SkuLocationInventory>): ApiResponseBody<SkuLocationInventory> =>
  body.data ? { ...body, data: maskHiddenInventory(body.data) } : body;

export async function fetchRackLocationsBySkuIdV2(
  dispatch: AppDispatch,
  onSuccess: (body: ApiResponseBody<SkuLocationInventory>) => void,
  onError: OnError,
  tid: string,
  storeId: string,
  skuId: string,
  onlyLocation?: string,
  excludeLocation?: string,
  _retryCount?: number,
  includeLocationManagementConstruct = true,
  errorMessage = '',
) {
  const request = getRackLocationsBySkuIdV2(tid, storeId, skuId, {
    onlyLocation,
    excludeLocation,
    includeLocationManagementConstruct,
  });
  const accepted = await deliverAnswer(request, {
    dispatch,
    onSuccess: (body) => onSuccess(maskBody(body)),
    onError(message, answer) {
      onError(message, answer);
      BottomSnackBar(errorMessage);
    },
    failureText: '',
  });
  return accepted && maskBody(accepted);
}

/** Reads all locations of the SKU at hand into the state. */
export const fetchLocationsWithSKUForRackMapping =
  (
    tid: string,
    storeId: string,
    skuId: string,
    nextAction?: RackNextAction,
    includeListingDetails = false,
  ): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch, getState) => {
    const isNewest = locationReads.begin();
    const isNotCleared = locationReads.watch();
    const actionBefore = getState().RackManagementFlow.nextAction;
    const body = await deliverAnswer(
      getRackLocationsBySkuIdV2(tid, storeId, skuId, { includeListingDetails }),
      { dispatch },
    );
    const { scannedSku, nextAction: actionNow } = getState().RackManagementFlow;
    if (!isNotCleared() || scannedSku?.sku_id !== skuId) return body;
    // An action that was begun meanwhile keeps its own record.
    if (body && nextAction && actionNow === actionBefore) dispatch(addGlobalAction(nextAction));
    const inventory = body ? maskBody(body).data : undefined;
    if (isNewest()) dispatch(addSelectedSkuLocationsForRackManagement(inventory ?? null, !body));
    return body;
  };

// Changing where a SKU lies

export async function fetchAddRackMappingLocationsDataApi(
  tid: string,
  dispatch: AppDispatch,
  skuId: string,
  storeId: string,
  details: SkuLocationDetails | null,
  capacity: number | null,
  _rank: number,
  setLoading: (isLoading: boolean) => void,
  onSuccess: () => void,
  onError?: (message: string) => void,
  keepLastAction = false,
  readAgain = true,
) {
  if (!details) {
    setLoading(false);
    return undefined;
  }
  const location = { ...details.location, capacity };
  const body = generateAddRackLocationRequest({ skuId, storeId, location });
  const request = addRackMappingLocationsData(tid, body).finally(() => setLoading(false));
  return deliverAnswer(request, {
    dispatch,
    onSuccess: () => {
      onSuccess();
      if (!readAgain) return;
      const added: RackNextAction = { type: 'RACK_MANAGEMENT_LOCATION_ADDED', meta1: location.locationId };
      dispatch(fetchLocationsWithSKUForRackMapping(tid, storeId, skuId, keepLastAction ? undefined : added));
    },
    onError: (message) => onError?.(message),
    failureText: TEXTS.PUTAWAY_FLOW.NEW_LOCATION_MAPPING_FAILED,
    showToast: ERROR_TEXTS.FAILED_TO_ADD_RACK_LOCATION,
  });
}

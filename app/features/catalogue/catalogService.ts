import { fillPath } from '@/core/network/address';
import { GET_CATEGORIES_MENU, ServiceURL, UPDATE_SKU_AVAILABILITY } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { type ApiResponseBody, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type OnError, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { createLoadingFlag } from '@/core/requests/loadingFlag';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { CatalogSliceAction } from './catalogSlice';
import { LIQUOR_ERROR_TEXTS } from './texts';
import type { CatalogCategory, SkuAvailabilityUpdate } from './types';

export const FetchCategoriesMenuAPI = (storeId: string, tid: string) =>
  sendRequest<CatalogCategory[]>({
    host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
    url: fillPath(GET_CATEGORIES_MENU, storeId),
    method: HTTPMethod.GET,
    headers: getRequestHeadersXTid(tid),
  });

export const getCategoriesMenu = (
  dispatch: AppDispatch,
  storeId: string,
  tid: string,
  callbackFn: (body: ApiResponseBody<CatalogCategory[]>) => void,
  errCallback: OnError,
) =>
  deliverAnswer(FetchCategoriesMenuAPI(storeId, tid), {
    dispatch,
    onSuccess: callbackFn,
    onError: errCallback,
    failureText: LIQUOR_ERROR_TEXTS.FAILED_TO_FETCH_CATEGORIES,
  });

/** The back end gives its status code as `statusCode` or as `status_code`. */
export async function updateSkuInventoryAPI(body: SkuAvailabilityUpdate, tid: string) {
  const response = await sendRequest<unknown, { status_code?: number | null }>({
    host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
    url: UPDATE_SKU_AVAILABILITY,
    method: HTTPMethod.PATCH,
    headers: getRequestHeadersXTid(tid),
    body,
  });
  const { data } = response;
  return { ...response, data: { ...data, statusCode: data.statusCode ?? data.status_code } };
}

export const updateSkuInventory = (
  dispatch: AppDispatch,
  body: SkuAvailabilityUpdate,
  tid: string,
  callbackFn: (body: ApiResponseBody) => void,
  errCallback: OnError,
) =>
  deliverAnswer(updateSkuInventoryAPI(body, tid), {
    dispatch,
    onSuccess: callbackFn,
    onError: errCallback,
    failureText: LIQUOR_ERROR_TEXTS.FAILED_TO_UPDATE_INVENTORY,
  });

const menuAnswers = createAnswerOrder();
const whileFetching = createLoadingFlag();

/**
 * Fetches the menu of a store into the state. Only the answer to the last request counts. A poll shows
 * neither that it loads nor that it failed.
 */
export const fetchMenu =
  (
    storeId: string,
    onSuccess?: (menu: CatalogCategory[]) => void,
    onError?: OnError,
    isPoll = false,
  ): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch, getState) => {
    const isLast = menuAnswers.beginOnly();
    const fetched = getCategoriesMenu(
      dispatch,
      storeId,
      getState().Auth.tid ?? '',
      ({ data }) => {
        if (!isLast()) return;
        const menu = data ?? [];
        dispatch(CatalogSliceAction.addSelectedStoreMenu(menu, storeId));
        onSuccess?.(menu);
      },
      (message, ...details) => {
        if (!isLast() || isPoll) return;
        dispatch(CatalogSliceAction.updateError(message));
        onError?.(message, ...details);
      },
    );
    if (isPoll) return fetched;
    const { intiLoading, endLoading } = CatalogSliceAction;
    return whileFetching((isOn) => dispatch(isOn ? intiLoading() : endLoading()), fetched);
  };

import { fillPath } from '@/core/network/address';
import { ServiceURL, STORE_STATUS, STORE_STATUS_UPDATE } from '@/core/network/endpoints';
import { isRequestFailed, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnError } from '@/core/requests/deliverAnswer';
import { type AppDispatch, store } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { deliverPickerAnswer, postTo } from '@/orders/pickerRequest';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { type PickerStoreStatus, StoreStatusFlag } from '@/orders/types';
import type { OnDone } from './pickerService';

const answers = createAnswerOrder();

/** Call it when the store was opened or closed: answers that were asked for before are then ignored. */
export const outdateStoreDetails = answers.outdate;

/** Learns whether the store is open, and what it demands of its pickers. Tells whether an answer came. */
export async function fetchStoreDetails({ tid, storeId }: { tid: string; storeId: string }) {
  const isNewest = answers.begin();
  let hasAnswer = true;
  await GetStoreStatus(
    store.dispatch,
    tid,
    storeId,
    (details) => {
      if (isNewest()) store.dispatch(PickingFlowSliceAction.addStoreDetails(details));
    },
    (_message, answer) => {
      hasAnswer = !isRequestFailed(answer);
    },
  );
  return hasAnswer;
}

export const StoreStatusAPI = (tid: string, storeId: string) =>
  sendRequest<PickerStoreStatus>({
    host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
    url: fillPath(STORE_STATUS, storeId),
    method: HTTPMethod.GET,
    headers: getRequestHeadersXTid(tid),
  });

/** Polled, so a failure shows nothing. */
export const GetStoreStatus = (
  dispatch: AppDispatch,
  tid: string,
  storeId: string,
  onSuccess: (details: PickerStoreStatus | null) => void,
  onError?: OnError,
) =>
  deliverPickerAnswer(StoreStatusAPI(tid, storeId), {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data ?? null),
    onError,
  });

export const StoreStatusSwitchAPI = (tid: string, storeId: string, isStoreOpen: boolean) =>
  sendRequest(
    postTo(fillPath(STORE_STATUS_UPDATE, storeId), tid, {
      action: isStoreOpen ? StoreStatusFlag.OFF : StoreStatusFlag.ON,
    }),
  );

/** Closes a store that is open, and the other way round. */
export const UpdateStoreStatus = (
  dispatch: AppDispatch,
  tid: string,
  storeId: string,
  isStoreOpen: boolean,
  onSuccess: OnDone,
  onError?: OnError,
) =>
  deliverPickerAnswer(StoreStatusSwitchAPI(tid, storeId, isStoreOpen), {
    dispatch,
    onSuccess: () => onSuccess(),
    onError,
    noAnswerText: ERROR_TEXTS.CHECK_INTERNET_CONNECTION,
  });

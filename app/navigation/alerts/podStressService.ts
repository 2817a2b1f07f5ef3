import { fillPath } from '@/core/network/address';
import { PATCH_POD_STRESS_AKNOWLEDGEMENT, ServiceURL } from '@/core/network/endpoints';
import { NetworkModule, sendRequest } from '@/core/network/networkModule';
import { type ApiResponseBody, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';

/** Tells the back end that the manager has seen the alert, whatever it answers. */
export const sendPodStressAcknowledgement = (tid: string, storeId: string) =>
  sendRequest({
    host: ServiceURL.SCM_API_GATEWAY,
    url: fillPath(PATCH_POD_STRESS_AKNOWLEDGEMENT, storeId),
    method: HTTPMethod.PATCH,
    headers: getRequestHeaders(tid),
    body: {},
  });

/** The same, and looks at the answer. The manager sees nothing of a failure. */
export async function AcknowledgePodStress(
  dispatch: AppDispatch,
  tid: string,
  storeId: string,
  onSuccess: (body: ApiResponseBody) => void,
  onError?: (message: string) => void,
) {
  const response = await sendPodStressAcknowledgement(tid, storeId);
  if (!response) return;
  NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: (message) => onError?.(message || ERROR_TEXTS.SOMETHING_WENT_WRONG),
  });
}

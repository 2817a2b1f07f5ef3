import { fillPath } from '@/core/network/address';
import { PATCH_POD_STRESS_AKNOWLEDGEMENT, ServiceURL } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';

/** Tells the back end that the manager has seen the alert. Doesn't handle the answer. */
export const sendPodStressAcknowledgement = (tid: string, storeId: string) =>
  sendRequest({
    host: ServiceURL.SCM_API_GATEWAY,
    url: fillPath(PATCH_POD_STRESS_AKNOWLEDGEMENT, storeId),
    method: HTTPMethod.PATCH,
    headers: getRequestHeaders(tid),
    body: {},
  });

/** The same, but handles the answer, HTTP 401 and 403 included. The manager sees nothing of a failure. */
export const AcknowledgePodStress = (
  dispatch: AppDispatch,
  tid: string,
  storeId: string,
  onSuccess: OnBody,
  onError?: OnError,
) => deliverAnswer(sendPodStressAcknowledgement(tid, storeId), { dispatch, onSuccess, onError });

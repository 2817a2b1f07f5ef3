import { ServiceURL } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { type ApiRequest, type HeaderMap, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';

/**
 * Requests to the task service, with the logged-in worker's headers unless others are given. They resolve with the raw
 * answer, whose status is 0 when none came.
 */

const toTaskService = (
  url: string,
  headers: HeaderMap = getRequestHeaders(),
): Omit<ApiRequest, 'method'> => ({
  host: ServiceURL.SCM_API_GATEWAY,
  url,
  headers,
});

export const getFromTaskService = <Data = unknown, Extra = unknown>(
  url: string,
  headers?: HeaderMap,
  { retry = true } = {},
) => sendRequest<Data, Extra>({ ...toTaskService(url, headers), method: HTTPMethod.GET }, { retry });

/** Not for changes of a task or job: `changeRecord` sends those, and sees to it that none counts twice. */
export const postToTaskService = <Data = unknown, Extra = unknown>(
  url: string,
  body: object,
  headers?: HeaderMap,
) => sendRequest<Data, Extra>({ ...toTaskService(url, headers), method: HTTPMethod.POST, body });

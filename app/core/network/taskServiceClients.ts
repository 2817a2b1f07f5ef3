import axios, { type AxiosInstance, type AxiosResponse } from 'axios';
import axiosRetry, { isIdempotentRequestError } from 'axios-retry';
import { BASE_URLS_AT_START } from '@/core/config/constants';
import { API_TIMEOUT } from '@/core/config/timings';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { withoutQuery } from './address';
import { logInternetConnectivity } from './connectivity';
import { countLogouts, stampAnswer } from './logouts';
import { noteOutcome } from './networkModule';
import { type ApiResponse, type HeaderMap, HTTPMethod } from './networkTypes';
import { reportFailedAnswer } from './transport';

/** Turns a failure into a normal result: the failed answer, or nothing when none came. */
export function setClientInterceptors(client: AxiosInstance) {
  client.interceptors.response.use(undefined, (error: unknown) => {
    if (!axios.isAxiosError(error)) throw error;
    const { response, config } = error;
    const report = reportFailedAnswer({
      status: response?.status ?? null,
      data: response?.data ?? null,
      headers: response?.headers ?? null,
      requestUrl: config?.url ? withoutQuery(config.url) : null,
    });
    LoggerUtil.logEventBreadcrumbs(report);
    return response;
  });
}

interface Options {
  headers?: HeaderMap;
}

/** Sends to the task service. No operation rejects; without an answer they resolve with the status 0. */
function createClient(client: AxiosInstance) {
  const request =
    (method: HTTPMethod) =>
    async <Data = unknown, Extra = unknown>(
      url: string,
      data?: unknown,
      { headers }: Options = {},
    ): Promise<ApiResponse<Data, Extra>> => {
      const logoutsBefore = countLogouts();
      const answer: AxiosResponse | undefined = await client.request({ method, url, data, headers });
      if (!answer) logInternetConnectivity();
      const { data: body, status = 0 } = answer ?? {};
      noteOutcome(`${method} ${url}`, { status });
      return { data: body ?? {}, status, url, logoutsBefore: stampAnswer(status, headers, logoutsBefore) };
    };
  const get = request(HTTPMethod.GET);
  return {
    get: <Data = unknown, Extra = unknown>(url: string, options?: Options) =>
      get<Data, Extra>(url, undefined, options),
    post: request(HTTPMethod.POST),
    put: request(HTTPMethod.PUT),
    patch: request(HTTPMethod.PATCH),
    delete: request(HTTPMethod.DELETE),
  };
}

const createInstance = () => axios.create({ baseURL: BASE_URLS_AT_START.taskService, timeout: API_TIMEOUT });

const plainInstance = createInstance();
const retryingInstance = createInstance();
// Set up before the interceptors, so that only the last failed try is reported.
axiosRetry(retryingInstance, {
  retries: 3,
  retryCondition: isIdempotentRequestError,
  shouldResetTimeout: true,
});
setClientInterceptors(plainInstance);
setClientInterceptors(retryingInstance);

const plainClient = createClient(plainInstance);
const retryingClient = createClient(retryingInstance);

/**
 * The task service's older client. If it `isRetrying`, it repeats GET, PUT and DELETE requests up to three
 * times, also after HTTP 5xx, but not after a time-out. `sendRequest` repeats only those without an answer.
 * New code calls `taskService.ts`.
 */
export const clientWrapper = (isRetrying = false) => (isRetrying ? retryingClient : plainClient);

import axios from 'axios';
import { API_TIMEOUT } from '@/core/config/timings';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { withoutSecrets } from '@/core/logging/reportText';
import { SENTRY_EVENTS } from '@/core/texts/texts';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { withoutQuery } from './address';
import { countLogouts, lostAnswerOfEndedLogin, stampAnswer } from './logouts';
import {
  type ApiRequest,
  type ApiResponse,
  type ApiResponseBody,
  CONTENT_TYPE_VAL,
  HEADERS,
} from './networkTypes';
import { getRequestBody } from './requestHeaders';

/** Reports a refused or lost request to analytics, without the secrets in it. Returns the report. */
export function reportFailedAnswer(data: Record<string, unknown>) {
  const report = { data: withoutSecrets(data) ?? {}, timestamp: Math.round(Date.now() / 1000) };
  LoggerUtil.logAnalyticsEventFirebase(SENTRY_EVENTS.API_RESPONSE_ERROR, report).catch(
    LoggerUtil.logErrorEvent,
  );
  return report;
}

/** Time to read an answer that came while the app was away. */
const READING_MS = 1000;

/** Aborts the exchange after `API_TIMEOUT`, the reading of the body included. */
function withTimer<Result>(exchange: (signal: AbortSignal) => Promise<Result>): Promise<Result> {
  const abort = new AbortController();
  const sentAt = Date.now();
  return new Promise((resolve, reject) => {
    const giveUp = () => {
      abort.abort();
      reject(Object.assign(new Error(`No answer within ${API_TIMEOUT} ms`), { name: 'AbortError' }));
    };
    let timer = setTimeout(() => {
      // Android stops all timers while the app is away. So this one may run as soon as the app is back,
      // before an answer that came meanwhile has been read.
      const wasAway = Date.now() - sentAt > API_TIMEOUT + READING_MS;
      if (wasAway) timer = setTimeout(giveUp, READING_MS);
      else giveUp();
    }, API_TIMEOUT);
    exchange(abort.signal)
      .then(resolve, reject)
      .finally(() => clearTimeout(timer));
  });
}

/**
 * Resolves with every answer, whatever its status. Rejects when none comes, after a time-out with an
 * "AbortError". If the login has ended by then, resolves with the status 0 instead.
 */
export function send<Data, Extra>(
  { host, url, method, headers, body, disableTimeout }: ApiRequest,
  logoutsBefore = countLogouts(),
): Promise<ApiResponse<Data, Extra>> {
  const hasBody = body !== undefined && body !== null;
  const sentHeaders = hasBody
    ? { [HEADERS.CONTENT_TYPE]: CONTENT_TYPE_VAL.APPL_JSON, ...headers }
    : { ...headers };

  const exchange = async (signal?: AbortSignal) => {
    const answer = await fetch(host + url, {
      method,
      headers: sentHeaders,
      body: hasBody ? getRequestBody(sentHeaders, body) : undefined,
      signal,
    });
    const { status } = answer;
    if (status !== 0 && status !== 200) {
      reportFailedAnswer({
        status,
        headers: Object.fromEntries(answer.headers),
        requestUrl: withoutQuery(url),
      });
    }
    const data = (safeJsonParse(await answer.text()) ?? {}) as ApiResponseBody<Data, Extra>;
    return { data, status, url, logoutsBefore: stampAnswer(status, headers, logoutsBefore) };
  };
  return (disableTimeout ? exchange() : withTimer(exchange)).catch((error) => {
    const lost = lostAnswerOfEndedLogin<Data, Extra>(url, logoutsBefore);
    if (!lost) throw error;
    return lost;
  });
}

const IDEMPOTENT_METHODS = ['get', 'put', 'delete', 'options', 'trace', 'head'];

/** Repeats a request at once if no answer comes, unless it could do harm to carry it out twice. */
export async function sendWithRetry<Data, Extra>(
  request: ApiRequest,
  attempts = 3,
): Promise<ApiResponse<Data, Extra>> {
  const logoutsBefore = countLogouts();
  const isRepeatable = IDEMPOTENT_METHODS.includes(request.method.toLowerCase());
  for (let left = attempts; ; left--) {
    try {
      return await send<Data, Extra>(request, logoutsBefore);
    } catch (error) {
      if (!isRepeatable || left <= 1) throw error;
    }
  }
}

/** Sends form data. Resolves with a 2xx answer and rejects with a record of the same form otherwise. */
export async function sendForm<Data, Extra>({
  host,
  url,
  method,
  headers,
  body,
  timeout = API_TIMEOUT,
}: ApiRequest): Promise<ApiResponse<Data, Extra>> {
  const logoutsBefore = countLogouts();
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), timeout);
  try {
    const { data, status } = await axios.request({
      url: host + url,
      method,
      headers,
      data: body,
      signal: abort.signal,
    });
    return { data: data ?? {}, status, url, logoutsBefore };
  } catch (error) {
    if (!axios.isAxiosError(error)) throw error;
    const failure = abort.signal.aborted
      ? { status: 408, url, data: { message: 'Request Timeout' } }
      : { status: error.response?.status ?? 500, url, data: { error: error.response?.data ?? '-' } };
    reportFailedAnswer({ ...failure, url: withoutQuery(url) });
    throw { ...failure, logoutsBefore };
  } finally {
    clearTimeout(timer);
  }
}

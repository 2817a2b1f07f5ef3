import { ServiceURL } from '@/core/network/endpoints';
import type { ApiRequest, HeaderMap, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';

/** A request of the logged-in worker to the task service. */
export const toTaskService = (
  method: HTTPMethod,
  url: string,
  { body, headers }: { body?: unknown; headers?: HeaderMap } = {},
): ApiRequest => ({
  host: ServiceURL.SCM_API_GATEWAY,
  url,
  method,
  headers: { ...getRequestHeaders(), ...headers },
  body,
});

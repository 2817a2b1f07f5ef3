import { Constants, getDeviceDetails } from '@/core/config/constants';
import { store } from '@/core/store/store';
import { getApplicationName, getAppVersion, osName } from '@/platform/device';
import { CONTENT_TYPE_VAL, HEADERS, type HeaderMap } from './networkTypes';

export type RequestHeaders = { tid: string; app_version: string; source: string };
export type XTidRequestHeaders = {
  'x-tid': string;
  app_version: string;
  'x-device-id': string;
  platform: string;
};

const getLoggedInTid = () => store.getState().Auth.tid || '';

/** Token and version alone, for those requests to the task service that name no `source`. */
export const getTidHeaders = (tid = '') => ({ tid: tid || getLoggedInTid(), app_version: getAppVersion() });

/** For the task service. */
export const getRequestHeaders = (tid = ''): RequestHeaders => ({
  ...getTidHeaders(tid),
  source: getApplicationName(),
});

/** For the picker gateway. A given token is sent even when it is empty. */
export function getRequestHeadersXTid(tid?: string): XTidRequestHeaders {
  const device = getDeviceDetails();
  return {
    'x-tid': tid ?? getLoggedInTid(),
    app_version: device.appVersion,
    'x-device-id': device.id,
    platform: osName,
  };
}

/**
 * Headers that tell a mock server which answer to give. Sent beside a standard set; the back end ignores
 * them.
 */
export function getMockHeaders(mockType: string, extra: Record<string, string | number | boolean> = {}) {
  const headers: HeaderMap = { mock_type: mockType };
  for (const [name, value] of Object.entries(extra)) headers[name] = String(value);
  return headers;
}

/** For the task service, with those for a mock server. */
export const getRequestHeadersWithMock = (...mock: Parameters<typeof getMockHeaders>) => ({
  ...getRequestHeaders(),
  ...getMockHeaders(...mock),
});

export const getMediaHeader = () => ({ [HEADERS.MEDIA_UPLOAD_ID]: Constants.mediaUploadId });

const isRawBody = (headers: HeaderMap, _body: unknown): _body is BodyInit =>
  headers[HEADERS.CONTENT_TYPE] === CONTENT_TYPE_VAL.IMAGE_JPEG;

/** A picture goes as it is, everything else as JSON text. */
export const getRequestBody = (headers: HeaderMap, body: unknown): BodyInit =>
  isRawBody(headers, body) ? body : JSON.stringify(body);

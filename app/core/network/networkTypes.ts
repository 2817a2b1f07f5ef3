import type { Received } from '@/core/utils/received';

export const HTTPMethod = {
  GET: 'GET',
  PUT: 'PUT',
  POST: 'POST',
  DELETE: 'DELETE',
  PATCH: 'PATCH',
} as const;
export type HTTPMethod = (typeof HTTPMethod)[keyof typeof HTTPMethod];

export const HTTPStatusCode = {
  SUCCESS: 200,
  ONE_HUNDRED_ONE: 101,
  NOT_FOUND: 404,
  BAD_REQUEST: 400,
};

/** The outcome that an answer's body names. */
export const STATUS_CODE = {
  OK_CODE: 0,
  FAILURE_CODE: 1,
  /** Not used. A sales return has its own name for this number: `NO_TASK_FOUND_BY_BARCODE`. */
  CREATE_INWARDING_TASK: 5,
  /** The item is on hold, or the record's version is stale. */
  FAILED_PRECONDITION_CODE: 9,
  /** The same number in a return to a vendor: several tasks have the scanned barcode. */
  TASK_NOTASSIGNED_CODE: 9,
  /** The task changed on the server; the body's data holds its current state. */
  UPDATE_TASK_CODE: 10,
};

export const HEADERS = {
  CONTENT_TYPE: 'Content-Type',
  X_AMZ_META_TID: 'x-amz-meta-tid',
  MEDIA_UPLOAD_ID: 'media-upload-id',
} as const;

export const CONTENT_TYPE_VAL = {
  APPL_JSON: 'application/json',
  IMAGE_JPEG: 'image/jpeg',
};

/** A JSON filter for one barcode, encoded for a query; `encodeJsonValue` prepares the barcode. */
export const GET_FILTERED_BY_TAGS_REGEX = '%7B%22barcodes%22%3A%22{0}%22%7D';

export type HeaderMap = Record<string, string>;

export interface ApiRequest {
  /** The path with its query, or a whole address when `host` is empty. */
  url: string;
  /** A `ServiceURL`. */
  host: string;
  method: HTTPMethod;
  headers?: HeaderMap;
  /** Sent as JSON text; a picture, and the form data of `clientFetch`, as they are. */
  body?: unknown;
  /** Not for `clientFetch`. */
  disableTimeout?: boolean;
  /** For `clientFetch` only, in milliseconds. */
  timeout?: number;
}

/** The envelope of every answer. `Extra` names fields that an endpoint puts beside `data`. */
export type ApiResponseBody<Data = unknown, Extra = unknown> = {
  /** 0 is a success. A few requests accept one other code, their `acceptedCode`. */
  statusCode?: number | null;
  data?: Received<Data> | null;
  message?: string | null;
  statusMessage?: string | null;
  msg?: string | null;
} & Received<Extra>;

export interface ApiResponse<Data = unknown, Extra = unknown> {
  /** The parsed body. If it was no JSON, `sendRequest` gives an empty record, `clientWrapper` the text. */
  data: ApiResponseBody<Data, Extra>;
  /** 0 when no answer came; `error` may tell why. */
  status: number;
  error?: unknown;
  url: string;
  /** What `countLogouts` gave when the request was sent. Shows whether its login has ended since. */
  logoutsBefore?: number;
  /** A message that the worker gets although the request succeeded. */
  notice?: string;
  /** The worker has another task in hand, asked for later. `deliverAnswer` then skips `onSuccess`. */
  isOvertaken?: boolean;
}

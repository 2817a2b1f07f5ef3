import { LoggerUtil } from '@/core/logging/loggerUtil';
import { IMAGE_UPLOAD_METADATA, ServiceURL } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { type ApiResponse, CONTENT_TYPE_VAL, HEADERS, HTTPMethod } from '@/core/network/networkTypes';
import { getRequestHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';

/** A photo reaches the object store in two requests: one for an address to put it at, and one with its bytes. */

export const ImageUploadFlowType = { PR_ATTEST_FLOW: 'pr_attest_flow' } as const;
export type ImageUploadFlowType = (typeof ImageUploadFlowType)[keyof typeof ImageUploadFlowType];

export interface ImageUploadMetadata {
  preSignedUrl?: string | null;
  /** Where the stored photo can be read. */
  unSignedUrl?: string | null;
}

/** Gets the HTTP status, or `NO_STATUS` and the error when no answer came. */
export type OnUploadFailure = (message: string, status: number, error?: unknown) => void;

const NO_STATUS = -1;

export const fetchImageUploadMetadata = (tid: string, flow: ImageUploadFlowType, objectName: string) =>
  sendRequest<ImageUploadMetadata>({
    host: ServiceURL.SCM_API_GATEWAY,
    url: IMAGE_UPLOAD_METADATA,
    method: HTTPMethod.POST,
    headers: { ...getRequestHeaders(tid), flow },
    body: { objectName },
  });

export const uploadImageToS3 = (tid: string, preSignedUrl: string, bytes: Uint8Array) =>
  sendRequest(
    {
      host: '',
      url: preSignedUrl,
      method: HTTPMethod.PUT,
      headers: {
        ...getRequestHeaders(),
        [HEADERS.CONTENT_TYPE]: CONTENT_TYPE_VAL.IMAGE_JPEG,
        [HEADERS.X_AMZ_META_TID]: tid,
      },
      body: bytes,
    },
    { retry: true },
  );

export const ImageUploadRepository = {
  getMetadataForImageUpload: (
    tid: string,
    flow: ImageUploadFlowType,
    objectName: string,
    dispatch: AppDispatch,
    callbackFn: OnBody<ImageUploadMetadata> | undefined,
    errCallback: OnError,
  ) =>
    deliverAnswer(fetchImageUploadMetadata(tid, flow, objectName), {
      dispatch,
      onSuccess: callbackFn,
      onError: (message, answer) => {
        if (answer.error) LoggerUtil.logErrorEvent(ERROR_TEXTS.FAILED_TO_FETCH_IMAGE_UPLOAD_METADATA);
        errCallback(message, answer);
      },
      failureText: ERROR_TEXTS.IMAGE_UPLOAD_FAILED,
    }),

  /** The object store's answers are not triaged: its 401 and 403 say nothing about the login or the app's version. */
  async uploadImageViaPresignedURL(
    tid: string,
    preSignedUrl: string,
    bytes: Uint8Array,
    callbackFn: (response: ApiResponse) => void,
    errCallback: OnUploadFailure,
  ) {
    const answer = await uploadImageToS3(tid, preSignedUrl, bytes);
    const { status, error } = answer;
    if (status === 200) return callbackFn(answer);
    if (!status) LoggerUtil.logErrorEvent(ERROR_TEXTS.FAILED_TO_UPLOAD_IMAGE_TO_S3);
    errCallback(ERROR_TEXTS.IMAGE_UPLOAD_FAILED, status || NO_STATUS, error);
  },
};

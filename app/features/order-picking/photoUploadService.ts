import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordErrorNC, recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { fillPath } from '@/core/network/address';
import {
  GET_REVIEW_ORDER_IMAGE_UPLOAD,
  REPORT_ISSUE,
  ServiceURL,
  SUBMIT_PICKER_IMAGES,
} from '@/core/network/endpoints';
import { handleAccessRefusal, sendRequest } from '@/core/network/networkModule';
import { type ApiResponseBody, HEADERS, HTTPMethod } from '@/core/network/networkTypes';
import { getMediaHeader, getRequestHeadersXTid } from '@/core/network/requestHeaders';
import { sendForm } from '@/core/network/transport';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import type { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import type { ReviewOrder } from '@/features/reviews/types';
import { deliverPickerAnswer, postTo } from '@/orders/pickerRequest';
import { makeFileForm } from '@/platform/fileForm';
import {
  PHOTO_SUBMISSION_NR_EVENT_NAMES,
  PhotoSubmissionObjectNames,
  ScreenNamesForInstrm,
} from './analytics';
import { IMAGE_CAPTURE_TEXTS } from './texts';
import type { CapturedImage } from './types';

/** One analytics event of the photo flow. */
export const sendDataToSnowFlake = (
  context: string,
  screenName: string,
  objectName: string,
  value: unknown = {},
  eventType = EventNames.CLICK,
) => logGTMEvent({ screenName, objectName, context, eventType, objectValue: reportText(value) });

// Uploads

/** Sends the form of one photo. */
export async function SubmitPickerImagesApi(
  onSuccess: () => void,
  onError: (error: unknown) => void,
  formData: FormData,
  orderJobId: string,
) {
  try {
    const response = await sendForm({
      host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
      url: fillPath(SUBMIT_PICKER_IMAGES, orderJobId),
      method: HTTPMethod.POST,
      headers: {
        ...getRequestHeadersXTid(),
        ...getMediaHeader(),
        [HEADERS.CONTENT_TYPE]: 'multipart/form-data',
      },
      body: formData,
    });
    if (response.data?.statusCode || handleAccessRefusal(response)) throw response;
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    onError(error);
    return;
  }
  onSuccess();
}

let lastNamedAt = 0;

/** Photos that are sent in the same millisecond get different names, too. */
function nameNextPhoto() {
  lastNamedAt = Math.max(Date.now(), lastNamedAt + 1);
  return `${lastNamedAt}-plvn-order-image.jpg`;
}

/** Rejects when the photo can't be read or its upload fails. */
async function sendPhoto({ dataUri }: CapturedImage, orderId: string) {
  const part = { field: 'file', name: nameNextPhoto(), type: 'image/jpeg' };
  const formData = await makeFileForm(dataUri, part);
  await new Promise<void>((resolve, reject) => {
    SubmitPickerImagesApi(resolve, reject, formData, orderId);
  });
}

async function uploadImage(photo: CapturedImage, orderId: string): Promise<true> {
  const { id, size, dataUri } = photo;
  const report = (objectName: string, value: object) =>
    sendDataToSnowFlake(
      orderId,
      ScreenNamesForInstrm.PHOTO_SUBMISSION,
      objectName,
      value,
      EventNames.IMPRESSION,
    );
  try {
    await sendPhoto(photo, orderId);
  } catch (reason) {
    const error = reason instanceof Error ? reason.message : reason;
    recordNREvent({
      eventName: PHOTO_SUBMISSION_NR_EVENT_NAMES.SINGLE_IMAGE_UPLOAD_ERROR,
    });
    report(PhotoSubmissionObjectNames.SINGLE_IMAGE_UPLOAD_ERROR, { photoSize: size, photoId: id, error });
    return Promise.reject(false);
  }
  report(PhotoSubmissionObjectNames.SINGLE_IMAGE_UPLOAD_SUCCESS, { id, size, isImageExist: dataUri !== '' });
  return true;
}

/** Starts the uploads of all photos at once. Each resolves with true or rejects with false. */
export const uploadImagePromises = (images: readonly CapturedImage[], orderId: string) =>
  images.map((image) => uploadImage(image, orderId));

/**
 * Succeeds when every photo was uploaded, and fails with the first that was not; the others run on.
 * Resolves with whether it succeeded.
 */
export async function imageUploadPromiseAllApi(
  onSuccess: () => void,
  onError: (result: unknown) => void,
  images: readonly CapturedImage[],
  orderJobId: string,
) {
  try {
    await Promise.all(uploadImagePromises(images, orderJobId));
  } catch (result) {
    const error = new Error(`Not every photo of order ${orderJobId} was uploaded`);
    LoggerUtil.logErrorEvent(error);
    recordErrorNC(error);
    recordNREvent({
      eventName: PHOTO_SUBMISSION_NR_EVENT_NAMES.PROMISE_ALL_SETTLE_FAILED,
    });
    onError(result);
    return false;
  }
  onSuccess();
  return true;
}

// The way on for a picker who can't take photos: a manager decides

export interface ImageIssueBody {
  /** a new UUID */
  id: string;
  orderId: string;
  issueType: typeof ReviewIssueType.IMAGE_UPLOAD;
}

export const ReportImageIssueApi = (
  dispatch: AppDispatch,
  onSuccess: OnBody,
  onError: OnError,
  body: ImageIssueBody,
  orderJobId: string,
) =>
  deliverPickerAnswer(sendRequest(postTo(fillPath(REPORT_ISSUE, orderJobId), undefined, body)), {
    dispatch,
    onSuccess,
    onError,
    failureText: IMAGE_CAPTURE_TEXTS.REPORT_ISSUE_FAILED,
    showToast: true,
  });

/** Without a status nothing was reported for the order. */
export type ImageIssueAnswer = ApiResponseBody<Pick<ReviewOrder, 'imageUploadIssueDetails'>>;

export const GetImageIssueStatus = (
  dispatch: AppDispatch,
  onSuccess: (body: ImageIssueAnswer) => void,
  onError: OnError,
  orderJobId: string,
) =>
  deliverPickerAnswer(
    sendRequest<Pick<ReviewOrder, 'imageUploadIssueDetails'>>({
      host: ServiceURL.PICKER_API_GATEWAY_SERVICE,
      url: fillPath(GET_REVIEW_ORDER_IMAGE_UPLOAD, orderJobId),
      method: HTTPMethod.GET,
      headers: getRequestHeadersXTid(),
    }),
    {
      dispatch,
      onSuccess,
      onError,
      failureText: IMAGE_CAPTURE_TEXTS.REVIEW_STATUS_FAILED,
    },
  );

import { useMemo } from 'react';
import type { OnError } from '@/core/requests/deliverAnswer';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import {
  GetImageIssueStatus,
  type ImageIssueAnswer,
  type ImageIssueBody,
  imageUploadPromiseAllApi,
  ReportImageIssueApi,
} from '../photoUploadService';
import type { CapturedImage } from '../types';
import { MAX_IMAGE_SIZE_KB } from './constants';

/** How large an order's photos may be, and the requests that concern them. */
export function useImageCaptureViewModel(orderJobId = '') {
  const dispatch = useDispatchWrapper();
  const maxImageSize = useSelectorWrapper(
    ({ Picking }) => Picking.storeStatus?.storeConfig?.cumulativeImageSizeThresholdKB || MAX_IMAGE_SIZE_KB,
  );
  const creationTime = useSelectorWrapper(
    (state) => orderByOrderIdSelector(state, orderJobId)?.orderJobCreateTime,
  );
  const operations = useMemo(
    () => ({
      getImageIssueStatus: (onSuccess: (answer: ImageIssueAnswer) => void, onError: OnError) =>
        GetImageIssueStatus(dispatch, onSuccess, onError, orderJobId),
      reportImageIssue: (onSuccess: () => void, onError: OnError, body: ImageIssueBody) =>
        ReportImageIssueApi(dispatch, onSuccess, onError, body, orderJobId),
      submitPickerImages: (onSuccess: () => void, onError: () => void, images: readonly CapturedImage[]) =>
        imageUploadPromiseAllApi(onSuccess, onError, images, orderJobId),
    }),
    [dispatch, orderJobId],
  );
  // An order that leaves the active jobs keeps the time under which it was opened.
  // biome-ignore lint/correctness/useExhaustiveDependencies: read once for each order
  const orderJobCreateTime = useMemo(() => creationTime ?? Date.now(), [orderJobId]);
  return { ...operations, maxImageSize, orderJobCreateTime, orderJobId };
}

import { useState } from 'react';
import { emptyCacheDirectory } from '@/components/reusable/CameraModule/photoUtils';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useRequest } from '@/core/requests/useRequest';
import { useRunOnce } from '@/core/utils/timerHooks';
import { useLeaveGoneOrder } from '@/orders/jobs/useLeaveGoneOrder';
import { PhotoSubmissionObjectNames, ScreenNamesForInstrm } from '../analytics';
import { useOrderActionModel } from '../order-actions/useOrderActionModel';
import { getScreenName, getTotalImagesSize, triggerSubmitClickEvent } from '../photoRules';
import { sendDataToSnowFlake } from '../photoUploadService';
import { IMAGE_CAPTURE_TEXTS } from '../texts';
import type { CapturedImage } from '../types';
import { changeOrder } from '../usePickingRequest';
import { EBottomPromptTypes, TIMEOUT_5S, TOAST_TIMEOUT_DURATION } from './constants';
import { useCapturedPhotos } from './useCapturedPhotos';
import { useImageCaptureViewModel } from './useImageCaptureViewModel';
import { useImageIssue } from './useImageIssue';

const { REPORT_ISSUE, CONFIRM_BACK, IMAGE_SUBMISSION_FAILED } = EBottomPromptTypes;
const { SUBMIT_PHOTO, GO_BACK } = PhotoSubmissionObjectNames;
const NO_PHOTOS: readonly CapturedImage[] = [];

export function useImageCaptureController() {
  const close = useClose();
  const { orderJobId = '' } = useRouteWrapper<typeof ScreenNames.PICKER_IMAGE_CAPTURE>().params;
  const viewModel = useImageCaptureViewModel(orderJobId);
  const { confirmOrderPickup, openNextStep } = useOrderActionModel({ orderJobId });
  const { imageList, isCameraOpen, ...photos } = useCapturedPhotos(orderJobId);
  const [showBottomPrompt, setPrompt] = useState<EBottomPromptTypes>();
  const totalSize = getTotalImagesSize(imageList);
  const isTotalImageSizeValid = totalSize < viewModel.maxImageSize;

  useRunOnce(() => () => emptyCacheDirectory(orderJobId));

  const reportSubmission = (value: object) =>
    sendDataToSnowFlake(orderJobId, ScreenNamesForInstrm.PHOTO_SUBMISSION, SUBMIT_PHOTO, value);

  function upload(images: readonly CapturedImage[], onFailure: () => void) {
    reportSubmission(triggerSubmitClickEvent(images, 'clicked-submit'));
    return viewModel.submitPickerImages(
      () => reportSubmission(triggerSubmitClickEvent(images, 'success')),
      () => {
        reportSubmission(triggerSubmitClickEvent(images, 'failure'));
        onFailure();
      },
      images,
    );
  }

  /** The next step takes the place of this screen and of the picking screen below it. */
  function leavePicking() {
    close();
    openNextStep();
  }

  /** Uploads the photos, if there are any, and then confirms the pickup. */
  const { run: confirmItemPickup, isLoading } = useRequest(
    (live, images: readonly CapturedImage[]) =>
      changeOrder(orderJobId, async () => {
        const showFailure = live(() => setPrompt(IMAGE_SUBMISSION_FAILED));
        if (images.length > 0 && !(await upload(images, showFailure))) return;
        await confirmOrderPickup(
          live(leavePicking),
          live((message: string) => BottomSnackBar(message, TIMEOUT_5S)),
        );
      }),
    { subject: orderJobId },
  );

  // An open camera would hide the message that the order is gone.
  useLeaveGoneOrder(orderJobId, { leave: close, isBusy: isLoading || isCameraOpen });

  const { handleReportIssue } = useImageIssue({
    orderJobId,
    getImageIssueStatus: viewModel.getImageIssueStatus,
    reportImageIssue: viewModel.reportImageIssue,
    isCameraOpen,
    hasPhotos: imageList.length > 0,
    isWaiting: showBottomPrompt === REPORT_ISSUE,
    setWaiting: (isWaiting) => setPrompt(isWaiting ? REPORT_ISSUE : undefined),
    confirmWithoutPhotos: () => void confirmItemPickup(NO_PHOTOS),
    report: (objectName, value) =>
      sendDataToSnowFlake(orderJobId, getScreenName(imageList), objectName, value),
  });

  // Back closes an open prompt, else asks before the photos are lost. It never ends the wait for the manager.
  const togglePrompt = () => {
    if (isLoading || showBottomPrompt === REPORT_ISSUE) return;
    setPrompt(showBottomPrompt ? undefined : CONFIRM_BACK);
  };
  useHardwareBackHandler(() => {
    togglePrompt();
    return true;
  });

  return {
    ...photos,
    imageList,
    isLoading,
    isTotalImageSizeValid,
    orderJobId,
    orderJobCreateTime: viewModel.orderJobCreateTime,
    showBottomPrompt,
    togglePrompt,
    handleReportIssue,
    handleImagesSubmit() {
      if (isTotalImageSizeValid) {
        void confirmItemPickup(imageList);
        return;
      }
      reportSubmission({ maxSize: viewModel.maxImageSize, currentSize: totalSize });
      BottomSnackBar(IMAGE_CAPTURE_TEXTS.IMAGE_SIZE_EXCEEDED, TOAST_TIMEOUT_DURATION);
    },
    confirmGoback() {
      sendDataToSnowFlake(orderJobId, ScreenNamesForInstrm.IMAGE_UPLOAD, GO_BACK, '');
      close();
    },
  };
}

import { randomUUID } from 'expo-crypto';
import { useEffect, useState } from 'react';
import { recordErrorNC, recordNREvent } from '@/core/logging/monitorEvents';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { useLatest } from '@/core/utils/timerHooks';
import { CameraModules, hostEvents } from '@/platform/hostModules';
import { type CameraCaptureEvent, IMAGE_CAPTURE_EVENT_TYPE } from '@/platform/hostModuleTypes';
import { expectReturn } from '@/platform/ownWindow';
import {
  PHOTO_SUBMISSION_NR_EVENT_NAMES,
  PhotoSubmissionObjectNames,
  ScreenNamesForInstrm,
} from '../analytics';
import { getTotalImagesSize } from '../photoRules';
import { sendDataToSnowFlake } from '../photoUploadService';
import { IMAGE_CAPTURE_TEXTS } from '../texts';
import type { CapturedImage } from '../types';

const CAMERA_CLOSED = 'camera_closed';
const CALL_FAILED = 'native modules catch block error';
const SUCCESS = { msg: 'success' };
const { IMAGE_UPLOAD, CATURE_PHOTO, PHOTO_SUBMISSION } = ScreenNamesForInstrm;

interface Photo {
  imagePath: string;
  imageSize: number;
}

/** The photos taken of an order with the host app's camera. They are gone with the screen. */
export function useCapturedPhotos(orderJobId: string) {
  const [imageList, setImageList] = useState<readonly CapturedImage[]>([]);
  const [imageUploadError, setImageUploadError] = useState('');
  /** From the opening until the camera reports how it ended. */
  const [isCameraOpen, setCameraOpen] = useState(false);

  const report = (screen: string, object: string, value: object) =>
    sendDataToSnowFlake(orderJobId, screen, object, value);

  function handleCameraError(message = '') {
    setCameraOpen(false);
    setImageUploadError(IMAGE_CAPTURE_TEXTS.CAMERA_ERROR);
    report(IMAGE_UPLOAD, PhotoSubmissionObjectNames.CAPTURE_PHOTO_ERROR, { error: true, message });
  }

  function handleAddClickedImage({ imagePath, imageSize }: Photo) {
    setCameraOpen(false);
    const id = randomUUID();
    setImageList((images) => [...images, { dataUri: imagePath, size: imageSize, id }]);
    report(PHOTO_SUBMISSION, PhotoSubmissionObjectNames.ADD_PHOTO, {
      ...SUCCESS,
      photo_id: id,
      isImageExist: imagePath !== '',
      imageSize,
    });
  }

  function handleCapture({ eventName, eventValue }: CameraCaptureEvent) {
    if (eventValue === CAMERA_CLOSED) setCameraOpen(false);
    else if (eventName === 'Failure') handleCameraError(eventValue);
    else if (eventName === 'Success') {
      const photo = safeJsonParse<Photo>(eventValue);
      if (photo) handleAddClickedImage(photo);
      else handleCameraError(eventValue);
    }
  }
  const latestHandler = useLatest(handleCapture);
  useEffect(() => {
    const subscription = hostEvents.addListener(IMAGE_CAPTURE_EVENT_TYPE.CAMERA_CAPTURE, (event) =>
      latestHandler.current(event),
    );
    return () => subscription.remove();
  }, [latestHandler]);

  function openNativeCamera() {
    if (isCameraOpen) return;
    setCameraOpen(true);
    expectReturn();
    try {
      CameraModules.openCameraActivity().then(
        () => report(IMAGE_UPLOAD, PhotoSubmissionObjectNames.CAPTURE_PHOTO, SUCCESS),
        (error: Error) => handleCameraError(error.message),
      );
    } catch (error) {
      recordNREvent({
        eventName: PHOTO_SUBMISSION_NR_EVENT_NAMES.CAMERA_IMAGE_CAPTURE_ERROR,
        error: 'true',
        message: CALL_FAILED,
      });
      recordErrorNC(error);
      handleCameraError(CALL_FAILED);
    }
  }

  return {
    imageList,
    isCameraOpen,
    imageUploadError,
    openNativeCamera,
    handleAddPhoto() {
      setImageUploadError('');
      openNativeCamera();
      report(PHOTO_SUBMISSION, PhotoSubmissionObjectNames.ADD_MORE_PHOTOS, SUCCESS);
    },
    removePhoto(position: number) {
      const photo_id = imageList[position]?.id;
      report(PHOTO_SUBMISSION, PhotoSubmissionObjectNames.REMOVE_PHOTO, { ...SUCCESS, photo_id });
      setImageList((images) => images.filter(({ id }) => id !== photo_id));
    },
    resetImageUploadError() {
      setImageUploadError('');
      report(CATURE_PHOTO, PhotoSubmissionObjectNames.MODAL_CLOSE, {
        imagesUploaded: imageList.length,
        maxImageLimit: getTotalImagesSize(imageList),
      });
    },
  };
}

import { useState } from 'react';
import { getImageBinaryData, getImageFileName } from '@/components/reusable/CameraModule/photoUtils';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { getDeviceDetails } from '@/core/config/constants';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { messageOf } from '@/core/utils/valueChecks';
import type { JobMeta } from '@/task-service/jobs/jobTypes';
import { ImageUploadFlowType } from './imageUploadService';
import { getUniqueFileKeyForPRImageFile, isAboveLimit } from './prUploadRules';
import { BOTTOM_SNACKBAR_DURATION, PR_UPLOAD_TEXTS } from './prUploadTexts';
import { UsePRUploadedViewModel } from './UsePRUploadedViewModel';

const flow = ImageUploadFlowType.PR_ATTEST_FLOW;

interface PhotoStepOptions {
  screen: string;
  params: { jobId: string; jobMeta?: JobMeta; invoiceId?: string };
  /** What the screen adds to the step's events: to all of them, and to single ones. */
  fields: Partial<Record<'all' | 'addPhoto' | 'unreadable' | 'tryAgain', object>>;
  /** Whether a failed request for the photo's upload address also goes to the monitor. */
  monitorsAddressFailure?: boolean;
  onUploaded?: () => void;
}

interface Photo {
  dataUri: string;
  file: string;
  bytes: Uint8Array;
  clickedImageSize?: number;
}

/** The camera of the sign and photo screens: checks a photo, uploads it, and records it for the job. */
export function usePhotoStep({
  screen,
  params,
  fields,
  monitorsAddressFailure,
  onUploaded,
}: PhotoStepOptions) {
  const { jobId, jobMeta, invoiceId } = params;
  const viewModel = UsePRUploadedViewModel();
  const { user, imageSizeLimitInKB } = viewModel;
  const imageSizeThreshold = imageSizeLimitInKB;
  const [openCameraView, setOpenCameraView] = useState(false);
  const [imageUploadError, setImageUploadError] = useState('');
  const events = createScreenEvents(screen, jobId, { ...jobMeta, ...fields.all, invoiceId });

  /** Returns nothing for a photo that can't be sent, and tells the worker why. */
  function readPhoto(dataUri: string): Photo | undefined {
    const file = getImageFileName(getUniqueFileKeyForPRImageFile(user, jobId, getDeviceDetails().id), flow);
    const result = getImageBinaryData(dataUri, user);
    const clickedImageSize = result?.dataSizeInKB;
    if (!result?.binaryData || !clickedImageSize) {
      setImageUploadError(PR_UPLOAD_TEXTS.IMAGE_UPLOAD_FAILED);
      events.logImpression(ObjectNames.PHOTO_METADATA_FAILED, {
        ...fields.unreadable,
        file,
        imageMetadataExist: Boolean(result),
        imageBinaryDataExist: Boolean(result?.binaryData),
        error: result?.err ? (messageOf(result.err) ?? ERROR_TEXTS.SOME_ERROR_OCCURED) : '-',
      });
      return undefined;
    }
    if (isAboveLimit(clickedImageSize, imageSizeLimitInKB)) {
      BottomSnackBar(PR_UPLOAD_TEXTS.MAX_IMAGE_SIZE_LIMIT_REACHED, BOTTOM_SNACKBAR_DURATION);
      events.logImpression(ObjectNames.PHOTO_SIZE_THRESHOLD_EXCEED, {
        file,
        clickedImageSize,
        imageSizeThreshold,
      });
      return undefined;
    }
    return { dataUri, file, bytes: result.binaryData, clickedImageSize };
  }

  async function fetchAddresses(live: Live, { file, clickedImageSize }: Photo) {
    const details = { file, clickedImageSize, imageSizeThreshold };
    const accepted = await viewModel.fetchPRUploadMetadata(file, undefined, (message, { error }) => {
      live(setImageUploadError)(message);
      const eventName = ObjectNames.FETCH_IMAGE_UPLOAD_METADATA_FAILED;
      const failure = { ...details, imageUploadError: message, error: messageOf(error) ?? '-' };
      events.logImpression(eventName, failure);
      if (monitorsAddressFailure) recordNREvent({ eventName, flow, ...failure, invoiceId });
    });
    if (!accepted) return undefined;
    const { preSignedUrl, unSignedUrl } = accepted.data ?? {};
    const unSignedUrlExist = Boolean(unSignedUrl);
    if (!preSignedUrl) {
      live(setImageUploadError)(PR_UPLOAD_TEXTS.IMAGE_UPLOAD_FAILED);
      events.logImpression(ObjectNames.PRESIGNED_URL_ERROR, {
        ...details,
        presignedURLExist: false,
        unSignedUrlExist,
      });
      return undefined;
    }
    events.logImpression(ObjectNames.PRESIGNED_URL_SUCCESS, { ...details, unSignedUrlExist });
    return { preSignedUrl, unSignedUrl };
  }

  function handleUploadImageToS3(
    live: Live,
    photo: Photo,
    preSignedUrl: string,
    unSignedUrl?: string | null,
  ) {
    const { clickedImageSize } = photo;
    const report = (
      eventName: string,
      failure?: { imageUploadError: string; status: number; error: string },
    ) => {
      const sizes = { uploadedImageSize: clickedImageSize, imageSizeLimitInKB };
      recordNREvent({ eventName, flow, ...sizes, jobId, ...failure, screen, invoiceId });
      events.logImpression(eventName, { imageSizeThreshold, clickedImageSize, ...failure });
    };
    return viewModel.uploadImageToS3(
      preSignedUrl,
      photo.bytes,
      live(() => {
        viewModel.addPRAttestedS3Link(jobId, unSignedUrl);
        viewModel.addPRAttestedImageURI(jobId, photo.dataUri);
        setOpenCameraView(false);
        onUploaded?.();
        report(ObjectNames.S3_IMAGE_UPLOAD_SUCCESS);
      }),
      live((message: string, status: number, error?: unknown) => {
        setImageUploadError(message);
        report(ObjectNames.S3_IMAGE_UPLOAD_FAILED, {
          imageUploadError: message,
          status,
          error: messageOf(error) ?? '-',
        });
      }),
    );
  }

  const upload = useRequest(
    async (live, dataUri: string, isFlashlightOff: boolean) => {
      events.logClick(ObjectNames.ADD_PHOTO, {
        ...fields.addPhoto,
        isFlashlightOff,
        imageURIExist: Boolean(dataUri),
      });
      if (!dataUri) return setImageUploadError(PR_UPLOAD_TEXTS.IMAGE_UPLOAD_FAILED);
      const photo = readPhoto(dataUri);
      const addresses = photo && (await fetchAddresses(live, photo));
      if (addresses) await handleUploadImageToS3(live, photo, addresses.preSignedUrl, addresses.unSignedUrl);
    },
    { subject: jobId },
  );

  return {
    events,
    user,
    openCameraView,
    setOpenCameraView,
    imageUploadError,
    isImageUploadInProgress: upload.isLoading,
    handleImageClicked: upload.run,
    handleCameraError: () => setImageUploadError(PR_UPLOAD_TEXTS.CAMERA_ISSUE),
    resetImageUploadError() {
      events.logClick(ObjectNames.MODAL_CLOSE, { ...fields.tryAgain, imageUploadError });
      setImageUploadError('');
    },
  };
}

export type PhotoStep = ReturnType<typeof usePhotoStep>;

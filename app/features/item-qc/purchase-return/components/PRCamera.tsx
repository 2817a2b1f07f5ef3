import { CameraWithPreview } from '@/components/reusable/CameraWithPreview';
import { ErrorType } from '@/components/reusable/OKAlertModal/OKAlertModal';
import { PR_UPLOAD_TEXTS } from '../prUploadTexts';
import type { PhotoStep } from '../usePhotoStep';

/** Takes the place of its screen while a photo of the signed purchase return is taken and uploaded. */
export const PRCamera = ({ step }: { step: PhotoStep }) => (
  <CameraWithPreview
    enableThrottle
    handleImageClicked={step.handleImageClicked}
    handleModalCTA={step.resetImageUploadError}
    loaderTitle={PR_UPLOAD_TEXTS.UPLOADING}
    modalCTAText={PR_UPLOAD_TEXTS.TRY_AGAIN}
    modalText={step.imageUploadError}
    modalType={ErrorType.WARNING}
    onCameraError={step.handleCameraError}
    setOpenCameraView={step.setOpenCameraView}
    showLoadingState={step.isImageUploadInProgress}
    user={step.user}
  />
);

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { resetNavigation, useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import type { ApiResponse } from '@/core/network/networkTypes';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { PRUploadMetadataSelector } from '@/task-service/jobs/jobsSelectors';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { extractActiveInvoiceDetails, getSharePRParams } from '@/task-service/jobs/purchaseReturnRules';
import { updateJob } from '../../qcTaskService';
import { invoiceIdOf } from '../invoiceStepperRules';
import { createMonitoredPREvents } from '../prEvents';
import { getRequestBodyForUpdateJob, isAboveLimit } from '../prUploadRules';
import { PR_UPLOAD_ERROR_TEXTS } from '../prUploadTexts';
import { UsePRUploadedViewModel } from '../UsePRUploadedViewModel';
import { usePhotoStep } from '../usePhotoStep';
import { useSelectedJob } from '../useSelectedJob';

const screen = ScreenNamesForInstrumentation.PR_UPLOADED_SCREEN;

export function UsePRUploadedController() {
  const { params } = useRouteWrapper<typeof ScreenNames.PR_UPLOADED_SCREEN>();
  const { jobId, jobMeta, invoiceId } = params;
  const navigation = useNavigationWrapper();
  const closeWithSignScreen = useClose(2);
  const viewModel = UsePRUploadedViewModel();
  const { tid, maxImageLimit, clearPRUploadMetadata } = viewModel;
  const getJob = useSelectedJob(jobId);
  const metadata = useSelectorWrapper((state) => PRUploadMetadataSelector(state, jobId));
  const stepper = useSelectorWrapper(({ Jobs }) => Jobs.PRUploadInvoiceDetails[jobId]);
  const PRUploadedImages = metadata?.attestedPRImages ?? [];
  const imagesUploaded = PRUploadedImages.length;
  const shouldAllowMorePhotosToClick = !isAboveLimit(imagesUploaded + 1, maxImageLimit);

  const photoStep = usePhotoStep({
    screen,
    params,
    fields: { all: { imagesUploaded }, addPhoto: { maxImageLimit }, tryAgain: { maxImageLimit } },
  });
  const { events, imageUploadError, openCameraView, isImageUploadInProgress } = photoStep;

  /** Reports the photos of a gamma job's invoice. Other jobs' photos are sent when the GRN is completed. */
  async function reportPRUploadConfirmStatus(live: Live) {
    const activeId = invoiceIdOf(extractActiveInvoiceDetails(stepper?.invoiceDetails).currActiveInvoice);
    const reqBody = activeId
      ? getRequestBodyForUpdateJob(jobId, activeId, metadata, await getJob())
      : undefined;
    const { logClick, logFailedPress } = createMonitoredPREvents(screen, params, { reqBody, invoiceId });
    const onFailure = live((errMsg: string, answer?: ApiResponse) => {
      BottomSnackBar(errMsg);
      logFailedPress(ObjectNames.PR_UPLOAD_STATUS_UPDATED_FAILURE, errMsg, answer?.error);
    });
    if (!reqBody) return onFailure(PR_UPLOAD_ERROR_TEXTS.PR_UPLOAD_STATUS_UPDATE_FAILED);
    const onUpdated = live((job: Partial<ServerJob>) => {
      logClick(ObjectNames.PR_UPLOAD_STATUS_UPDATED_SUCCESS, { data: job });
      viewModel.updateInvoiceDetails(jobId, job);
      const raising = { jobId, jobVersion: job.version ?? 0 };
      navigation.reset({ routes: [{ name: ScreenNames.RAISE_PR_SCREEN, params: raising }] });
      clearPRUploadMetadata(jobId);
    });
    await updateJob(reqBody, onUpdated, onFailure, viewModel.dispatch);
  }

  const finish = useRequest(
    async (live) => {
      // A second press while the screen closes would report the next invoice, which has no photos yet.
      if (!navigation.isFocused()) return;
      events.logClick(ObjectNames.FINISH_UPLOADING_PR);
      // Only a gamma job's route has no `jobMeta`. The job list can't tell: it may have dropped the job.
      if (!jobMeta) return reportPRUploadConfirmStatus(live);
      const sharing = { ...getSharePRParams(jobId, tid, jobMeta), isPRUploaded: true, jobVersion: 0 };
      navigation.reset({ routes: [{ name: ScreenNames.SHARE_PR_SCREEN, params: sharing }] });
      // Only the images. Their addresses, and that the return was signed, are sent when the GRN is completed.
      viewModel.removePRUploadedImages(jobId);
    },
    { subject: jobId },
  );

  function handleGoBack() {
    // Leaving drops the photos. But the running report may fail, and then needs them again.
    if (finish.isLoading) return true;
    events.logClick(ObjectNames.GO_BACK, {
      imageUploadError,
      maxImageLimit,
      shouldAllowMorePhotosToClick,
      openCameraView,
      isImageUploadInProgress,
    });
    if (stepper) closeWithSignScreen();
    else resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
    clearPRUploadMetadata(jobId);
    return true;
  }
  useHardwareBackHandler(() => !openCameraView && handleGoBack());

  return {
    photoStep,
    PRUploadedImages,
    shouldAllowMorePhotosToClick,
    isPRUploadStatusBeingReported: finish.isLoading,
    handleGoBack,
    handleFinishUploadAction: () => finish.run(),
    handleAddPhotoCTAClick() {
      // A photo that is added now would miss the report.
      if (finish.isLoading) return;
      events.logClick(ObjectNames.ADD_MORE_PHOTO, { imageUploadError, maxImageLimit });
      photoStep.setOpenCameraView(true);
    },
  };
}

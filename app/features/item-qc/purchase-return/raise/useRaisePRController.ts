import { useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  resetNavigation,
  useIsFocusedWrapper,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import type { ApiResponse } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { PRUploadMetadataSelector } from '@/task-service/jobs/jobsSelectors';
import { completeGRNJob, updateJob } from '../../qcTaskService';
import { findInvoice, getRequestBodyForUpdateJob } from '../invoiceStepperRules';
import { GRN_PR_ERROR_TEXTS } from '../invoiceStepperTexts';
import { createMonitoredPREvents } from '../prEvents';
import { getPRStage } from '../prStageRules';
import { usePRPrint } from '../usePRPrint';
import { useSelectedJob } from '../useSelectedJob';
import { ObjectNames, ScreenNamesForInstrumentation } from './analytics';
import { getRaiseProgress, type RaiseStage } from './raisePRRules';
import { useInvoicePolling } from './useInvoicePolling';
import { useRaisePRViewModel } from './useRaisePRViewModel';

export function useRaisePRController() {
  const { params } = useRouteWrapper<typeof ScreenNames.RAISE_PR_SCREEN>();
  const { jobId, jobVersion = 0 } = params;
  const navigation = useNavigationWrapper();
  const isFocused = useIsFocusedWrapper();
  const viewModel = useRaisePRViewModel();
  const {
    PRUploadSelectedJobDetails: jobDetails,
    updateInvoiceDetails,
    clearInvoiceDetails,
    dispatch,
  } = viewModel;
  const getJob = useSelectedJob(jobId);
  const PRUploadMetadata = useSelectorWrapper((state) => PRUploadMetadataSelector(state, jobId));
  const [unprintableInvoiceId, setUnprintableInvoiceId] = useState<string>();

  // No change can be built for a stepper whose job record is gone, so it is fetched anew.
  const stepper = jobDetails.job_id === jobId ? viewModel.invoiceDetailsForPRUpload[jobId] : undefined;
  const { stepperData, currentInvoiceData, passedOver, ...progress } = getRaiseProgress(stepper);
  const { InvoiceId: invoiceId, InvoiceUrl } = currentInvoiceData;
  const events = createMonitoredPREvents(ScreenNamesForInstrumentation.RAISE_PR_SCREEN, params, {
    currentInvoiceData,
    jobDetails,
    PRUploadMetadata,
    stepperData,
    invoiceDetailsForPRUpload: stepper,
  });

  useInvoicePolling(jobId, {
    isStored: stepper !== undefined,
    isWaiting: progress.stage === 'waiting',
    events,
  });
  useEffect(() => {
    if (isFocused && passedOver !== undefined) updateInvoiceDetails(jobId);
  }, [isFocused, passedOver, jobId, updateInvoiceDetails]);

  function goToHome() {
    resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
    viewModel.clearPRUploadMetadata(jobId);
    clearInvoiceDetails(jobId);
    viewModel.clearOutInwardingState();
  }

  const { run: printRemotePDF, isLoading: isPrinting } = usePRPrint(InvoiceUrl, {
    onPrinted() {
      navigation.navigate(ScreenNames.PR_SIGN_APPROVAL_SCREEN, { jobId, invoiceId });
      events.logClick(ObjectNames.PRINT_PDF);
    },
    onInvalid: () => setUnprintableInvoiceId(invoiceId),
    onCheckFailed: () => events.logClick(ObjectNames.PRINT_PDF_FAILED),
    onCheckError: (error) =>
      events.monitor(ObjectNames.PRINT_PDF, GRN_PR_ERROR_TEXTS.INVALID_INVOICE_URL, error),
  });

  const { run: requestAgain, isLoading: retryBtnLoading } = useRequest(
    async (live) => {
      const job = await getJob();
      // An earlier try may have arrived though its answer was lost. Another would ask for a second document.
      if (getPRStage(findInvoice(job, invoiceId)?.finance_details) !== 'failed') {
        return live(clearInvoiceDetails)(jobId);
      }
      const reqBody = getRequestBodyForUpdateJob(jobId, invoiceId, job);
      const onFailure = live((message: string, { error }: ApiResponse) => {
        BottomSnackBar(message);
        events.logFailedPress(ObjectNames.PR_RETRY_FAILURE, message, error, { reqBody });
      });
      const onRequested = live(() => {
        clearInvoiceDetails(jobId);
        events.logClick(ObjectNames.PR_RETRY_SUCCESS, { reqBody });
      });
      await updateJob(reqBody, onRequested, onFailure, dispatch);
    },
    { subject: jobId },
  );

  const { run: handleCompleteGRN, isLoading: isGRNJobBeingCompleted } = useRequest(
    async (live) => {
      const { version } = await getJob();
      const onCompleted = live(() => {
        events.logClick(ObjectNames.GRN_COMPLETE_SUCCESS);
        events.logClick(ObjectNames.GO_TO_HOME, { isPRRequired: true });
        goToHome();
      });
      const onFailure = live((message: string, { error }: ApiResponse) => {
        BottomSnackBar(message);
        events.logFailedPress(ObjectNames.GRN_COMPLETE_FAILURE, message, error);
      });
      await completeGRNJob(
        { job_id: jobId, version: version ?? jobVersion },
        onCompleted,
        onFailure,
        dispatch,
      );
    },
    { subject: jobId },
  );

  function handleGoBack() {
    events.logClick(ObjectNames.GO_BACK);
    goToHome();
    return true;
  }
  useHardwareBackHandler(() => !isGRNJobBeingCompleted && !retryBtnLoading && handleGoBack());
  // Going back drops the stepper. A reset keeps it: the photo screen uses one to open this screen anew.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', ({ data }) => {
        if (data.action.type !== 'RESET') clearInvoiceDetails(jobId);
      }),
    [navigation, clearInvoiceDetails, jobId],
  );

  function handleMoveToNextCTA() {
    setUnprintableInvoiceId(undefined);
    updateInvoiceDetails(jobId, true);
  }

  let stage: RaiseStage = retryBtnLoading ? 'waiting' : progress.stage;
  if (stage === 'printable' && unprintableInvoiceId === invoiceId) stage = 'printFailed';

  return {
    stage,
    stepperData,
    currentInvoiceData,
    isPRLoading: stage === 'waiting',
    isPrinting,
    isGRNJobBeingCompleted,
    handleGoBack,
    handleMoveToNextCTA,
    handlePRGenerationRetry: () => requestAgain(),
    handleButtonPressAction() {
      if (stage === 'printable') printRemotePDF();
      else if (stage === 'allDone') handleCompleteGRN();
      else handleMoveToNextCTA();
    },
  };
}

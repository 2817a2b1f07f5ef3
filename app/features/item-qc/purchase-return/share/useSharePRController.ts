import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { PR_FETCH_POLLING_INTERVAL } from '@/core/config/timings';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { resetNavigation, useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { handleAccessRefusal, isRequestFailed } from '@/core/network/networkModule';
import type { ApiResponseBody } from '@/core/network/networkTypes';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { store } from '@/core/store/store';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { PRUploadMetadataSelector } from '@/task-service/jobs/jobsSelectors';
import type { JobMeta } from '@/task-service/jobs/jobTypes';
import { leaveJob } from '@/task-service/tasks/ongoingTaskService';
import { tellFailure } from '@/task-service/tasks/taskFailures';
import { JobState } from '@/task-service/tasks/taskVocabulary';
import { changePRJobStatusToRequested, completeJob, getJobById } from '../../qcTaskService';
import { getPRStage, type PRStage } from '../prStageRules';
import { clearPRUploadMetadataByJobID } from '../prUploadReducer';
import { getAttestation } from '../prUploadRules';
import { usePRPrint } from '../usePRPrint';
import { getShareStage } from './sharePRRules';

/** What the service said last. */
interface Known {
  prStage: PRStage;
  jobMeta?: JobMeta | null;
  isJobCompleted?: boolean;
}

export function useSharePRController() {
  const { params } = useRouteWrapper<typeof ScreenNames.SHARE_PR_SCREEN>();
  const { jobId, tid, jobMeta, isPrRequired, isPRUploaded } = params;
  const dispatch = useDispatchWrapper();
  const navigation = useNavigationWrapper();
  const metadata = useSelectorWrapper((state) => PRUploadMetadataSelector(state, jobId));
  const enabledForPrUpload = useSelectorWrapper(({ Jobs }) =>
    Boolean(Jobs.PRUploadConfig.enabledForPrUpload),
  );
  const [known, setKnown] = useState<Known>({ prStage: isPrRequired ? 'waiting' : 'notRequired' });
  const [isPrintPending, setIsPrintPending] = useState(true);
  const stage = getShareStage({ ...known, isPrintPending, isPRUploaded });
  const finance = known.jobMeta?.finance_details;
  const grnNumber = finance?.grn_no ?? '';

  const shared = { ...jobMeta, jobId, isPRUploaded, enabledForPrUpload };
  const events = createScreenEvents(Screens.SHARE_PR_SCREEN, ContextValue.INVOICE_GRN, shared);
  const summaryEvents = createScreenEvents(Screens.QC_SUMMARY, ContextValue.INVOICE_GRN);
  const tell = (live: Live, eventName: string, failureText: string) =>
    tellFailure(
      { eventName, screen: Screens.SHARE_PR_SCREEN, jobId, grnNumber },
      { failureText, toast: live(BottomSnackBar) },
    );

  const { fetch: readJob } = useFetchOnFocus(
    async (live, reason) => {
      if (known.prStage === 'notRequired' && !isPRUploaded) return {};
      const response = await getJobById(tid, jobId);
      if (isRequestFailed(response)) return null;
      const job = !handleAccessRefusal(response) && response.status === 200 && response.data.data;
      if (!job) return false;
      const prStage = getPRStage(job.job_meta?.finance_details);
      // Photos reach the job only with the request that completes it. So the button for that stays, even if
      // the job is completed already, until the request is refused.
      const hasPhotosToSend = isPRUploaded && reason !== 'change';
      const isJobCompleted = !hasPhotosToSend && job.job_state === JobState.JOB_STATE_COMPLETED;
      live(setKnown)((before) => ({ prStage, jobMeta: job.job_meta ?? before.jobMeta, isJobCompleted }));
      if (prStage === 'printable') summaryEvents.logImpression(ObjectNames['GRN-PR-RAISED'], shared);
      return response.data;
    },
    { subject: jobId, pollEvery: stage === 'waiting' && PR_FETCH_POLLING_INTERVAL },
  );

  const invoiceUrl = finance?.purchase_return_invoice_link ?? '';
  const print = usePRPrint(invoiceUrl, {
    onPrinted() {
      // The photo screens lead back here with this record. The one in the route can be too old for that.
      const latest = { jobId, jobMeta: known.jobMeta ?? jobMeta };
      // Read from the store here, as the setting may have arrived while the document was printed.
      const isUploadWanted = Boolean(store.getState().Jobs.PRUploadConfig.enabledForPrUpload);
      if (isUploadWanted) navigation.navigate(ScreenNames.PR_SIGN_APPROVAL_SCREEN, latest);
      else setIsPrintPending(false);
      events.logImpression(ObjectNames.PRINT_PDF, { startPRUploadFlow: isUploadWanted || undefined });
    },
    onInvalid: () => setIsPrintPending(false),
    onCheckFailed: () => events.logImpression(ObjectNames.PRINT_PDF_FAILED, { invoiceUrl }),
  });

  const retry = useRequest(
    async (live) => {
      const outcome = await deliverAnswer(changePRJobStatusToRequested(tid, jobId, jobMeta), {
        onSuccess: live(() => setKnown((before) => ({ ...before, prStage: 'waiting' }))),
        onError: tell(
          live,
          NR_EVENT_NAMES.CHANGE_PR_STATUS_FAILURE,
          ERROR_TEXTS.FAILED_TO_RETRY_PR_GENERATION,
        ),
      });
      // The job may be completed already, by an earlier press whose answer was lost.
      if (outcome === false) await readJob('change');
    },
    { subject: jobId },
  );

  function leave() {
    resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
    if (isPRUploaded) dispatch(clearPRUploadMetadataByJobID(jobId));
  }

  function goToHome() {
    dispatch(leaveJob());
    leave();
  }

  const completion = useRequest(
    async (live) => {
      // A screen that is being left has dropped its photos' addresses already.
      if (!navigation.isFocused()) return;
      const latest = known.jobMeta ?? jobMeta;
      const held = latest.finance_details;
      const sent = isPRUploaded
        ? { ...latest, finance_details: { ...held, ...getAttestation(metadata, held) } }
        : latest;
      const logOutcome = (isSuccess: boolean, { message }: ApiResponseBody) =>
        summaryEvents.logImpression(ObjectNames['GRN-INWARDING-COMPLETE'], {
          grnNumber,
          jobId,
          isPRUploaded,
          jobMetaClone: sent,
          enabledForPrUpload,
          attestedPRLinks: metadata?.attestedPRLinks,
          isPRAttested: metadata?.isPRAttested,
          isSuccess,
          errorMsg: message || '-',
        });
      const tellRefusal = tell(
        live,
        NR_EVENT_NAMES.COMPLETE_GRN_JOB_FAILURE,
        ERROR_TEXTS.FAILED_TO_COMPLETE_GRN_JOB,
      );
      const outcome = await deliverAnswer(completeJob(tid, jobId, sent), {
        onSuccess(body) {
          logOutcome(true, body);
          live(goToHome)();
        },
        onError(message, answer) {
          logOutcome(false, answer.data);
          tellRefusal(message, answer);
        },
      });
      // Somebody else may have completed the job.
      if (outcome === false) await readJob('change');
    },
    { subject: jobId },
  );

  function handleGoBack() {
    // Leaving drops the photos. But the running completion may fail, and then needs them again.
    if (completion.isLoading) return true;
    events.logClick(ObjectNames.GO_BACK);
    leave();
    return true;
  }
  useHardwareBackHandler(handleGoBack);

  return {
    stage,
    isJobCompleted: known.isJobCompleted ?? false,
    enabledForPrUpload,
    prNumber: known.prStage === 'notRequired' ? '' : (finance?.purchase_return_no ?? ''),
    grnNumber,
    isPrinting: print.isLoading,
    isRetrying: retry.isLoading,
    isCompleting: completion.isLoading,
    handlePrint: () => print.run(),
    handleRetry: () => retry.run(),
    handleComplete: () => completion.run(),
    goToHome,
    handleGoBack,
  };
}

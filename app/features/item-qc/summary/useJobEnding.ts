import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import type { QCJobScreenParams } from '@/core/navigation/routeParams';
import { ScreenNames } from '@/core/navigation/screenNames';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { getSharePRParams } from '@/task-service/jobs/purchaseReturnRules';
import { leaveJob } from '@/task-service/tasks/ongoingTaskService';
import { tellFailure } from '@/task-service/tasks/taskFailures';
import { getPrReqiredFlag, isDsdShipment, isGRNManagerJob, isItemQCJob, isPRRequired } from '../qcRules';
import { changePRJobStatusToNotRequired, completeJob } from '../qcTaskService';
import type { JobTasks } from '../useJobTasks';

/** The button that ends an item QC or a goods receipt, while there is one to press. */
export function useJobEnding(
  { jobId, jobType, jobMeta, typeOfInwarding }: QCJobScreenParams,
  { pending, completed, ongoing }: JobTasks,
  onQcCompleted: () => void,
) {
  const dispatch = useDispatchWrapper();
  const navigation = useNavigationWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const isGrn = isGRNManagerJob(jobType);

  const { logClick } = createScreenEvents(Screens.QC_SUMMARY, jobId, {
    job_id: jobId,
    job_meta: jobMeta,
    new: pending.length,
    completed: completed.length,
  });

  const onEnded = () => {
    if (isGrn) {
      const params = getSharePRParams(jobId, tid, jobMeta);
      navigation.reset({ routes: [{ name: ScreenNames.SHARE_PR_SCREEN, params }] });
    } else {
      dispatch(leaveJob());
      onQcCompleted();
    }
  };

  const { run: end, isLoading } = useRequest(async (live) => {
    if (!jobMeta) return;
    const eventName = isGrn
      ? NR_EVENT_NAMES.CHANGE_PR_STATUS_FAILURE
      : NR_EVENT_NAMES.COMPLETE_QC_JOB_FAILURE;
    const send = isGrn ? changePRJobStatusToNotRequired : completeJob;
    const request = send(tid, jobId, jobMeta).finally(() => logClick(ObjectNames['COMPLETE-QC']));
    await deliverAnswer(request, {
      onSuccess: live(onEnded),
      onError: tellFailure(
        { eventName, screen: Screens.QC_SUMMARY, jobId },
        {
          failureText: ERROR_TEXTS.CANNOT_SUBMIT_FOR_REVIEW,
          requestFailedText: ERROR_TEXTS.FAILED_TO_COMPLETE_QC_JOB,
          toast: live(BottomSnackBar),
        },
      ),
    });
  });

  if (!isGrn) {
    const isAllChecked = isItemQCJob(jobType) && !ongoing && pending.length === 0 && completed.length > 0;
    // The button stays until the answer has come. The ended job's empty task list may come before it.
    return isAllChecked || isLoading
      ? { title: BUTTON_TEXTS.COMPLETE_QC, isLoading, onPress: () => end() }
      : undefined;
  }
  const needsReturn =
    isPRRequired(completed) && (!isDsdShipment(typeOfInwarding) || getPrReqiredFlag(jobMeta));
  return {
    title: needsReturn ? BUTTON_TEXTS.REVIEW_PR : BUTTON_TEXTS.CONFIRM_GRN,
    isLoading,
    onPress() {
      logClick(ObjectNames['GRN-REVIEW-PR']);
      if (needsReturn) navigation.navigate(ScreenNames.PR_SUMMARY_SCREEN, { jobId, jobMeta });
      else end();
    },
  };
}

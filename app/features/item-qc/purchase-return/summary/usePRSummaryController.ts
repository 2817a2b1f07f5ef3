import { useMemo } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { getSharePRParams } from '@/task-service/jobs/purchaseReturnRules';
import { tellFailure } from '@/task-service/tasks/taskFailures';
import { getFilteredItemsByTag } from '../../qcRules';
import { changePRJobStatusToRequested } from '../../qcTaskService';

export function usePRSummaryController() {
  const { jobId, jobMeta } = useRouteWrapper<typeof ScreenNames.PR_SUMMARY_SCREEN>().params;
  const navigation = useNavigationWrapper();
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const totalUnits = useSelectorWrapper(({ Loader }) => Loader.totalInwardingTaskUnits);
  const tasks = useSelectorWrapper(({ Loader }) => Loader.completedInwardingTasks);
  const { tagWiseData, totalSkus } = useMemo(() => getFilteredItemsByTag(tasks), [tasks]);

  const confirmation = useRequest(
    (live) => {
      const events = createScreenEvents(Screens.QC_SUMMARY, ContextValue.INVOICE_GRN);
      const params = getSharePRParams(jobId, tid, jobMeta);
      const request = changePRJobStatusToRequested(tid, jobId, jobMeta).finally(() =>
        events.logClick(ObjectNames['GRN-PR-ISSUE-GRN'], tagWiseData),
      );
      return deliverAnswer(request, {
        onSuccess: live(() => navigation.reset({ routes: [{ name: ScreenNames.SHARE_PR_SCREEN, params }] })),
        onError: tellFailure(
          { eventName: NR_EVENT_NAMES.CHANGE_PR_STATUS_FAILURE, screen: Screens.PR_SUMMARY, jobId },
          {
            failureText: ERROR_TEXTS.CANNOT_SUBMIT_FOR_REVIEW,
            requestFailedText: ERROR_TEXTS.FAILED_TO_REQUEST_INVOICE_PR,
            toast: live(BottomSnackBar),
          },
        ),
      });
    },
    { subject: jobId },
  );

  // The worker must stay while the request runs: the screen before would let him change and confirm the same
  // goods receipt again.
  const goBack = useCloseScreen({ mustStay: confirmation.isLoading });

  return {
    tagWiseData,
    isEmpty: totalSkus.length === 0,
    totalUnits,
    invoiceNumber: jobMeta.finance_details?.shipment_invoice_no ?? ' ',
    isConfirming: confirmation.isLoading,
    confirm: () => confirmation.run(),
    goBack,
  };
}

import { useCallback, useEffect } from 'react';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import {
  replaceCurrentScreen,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { useHardwareBackHandler } from '@/core/utils/timerHooks';
import {
  getTasksForInwardingByJobId,
  getTasksInProgressByJobId,
  leaveJob,
} from '@/features/loader/tasks/ongoingTaskService';
import type { JobType } from '@/features/loader/tasks/taskVocabulary';
import { useJobTasks } from './useJobTasks';

/** The first screen of an item QC or a goods receipt loads the job's tasks, which the summary then works on. */
export function useJobStartController(jobType: JobType, startEvent: { objectName: string; context: string }) {
  const dispatch = useDispatchWrapper();
  const navigation = useNavigationWrapper();
  const { tid = '', ...job } = useRouteWrapper<typeof ScreenNames.START_ITEM_QC_SCREEN>().params;
  const { jobId } = job;
  const tasks = useJobTasks();

  useEffect(() => {
    dispatch(getTasksInProgressByJobId(tid, jobId));
    dispatch(getTasksForInwardingByJobId(tid, jobId, jobType, true));
  }, [dispatch, tid, jobId, jobType]);

  const close = useClose();
  const onBack = useCallback(() => {
    if (navigation.isFocused()) dispatch(leaveJob());
    return close();
  }, [dispatch, navigation, close]);
  useHardwareBackHandler(onBack);

  return {
    tasks,
    subtitle: job.supplierName || tasks.allUnits,
    canStart: !tasks.isFetching && tasks.pending.length + tasks.completed.length + tasks.accepted.length > 0,
    onBack,
    onStart() {
      if (!navigation.isFocused()) return;
      replaceCurrentScreen(ScreenNames.ITEM_QC_SUMMARY_SCREEN, job);
      const finance = job.jobMeta?.finance_details;
      logGTMEvent({
        ...startEvent,
        screenName: Screens.ITEM_QC,
        objectValue: {
          grn: finance?.grn_no,
          invoice: finance?.shipment_invoice_no,
          poNumber: finance?.purchase_return_no,
          tasks: tasks.pending.length,
        },
      });
    },
  };
}

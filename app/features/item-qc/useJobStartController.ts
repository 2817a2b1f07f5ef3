import { useCallback } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  replaceCurrentScreen,
  useNavigationWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import {
  getTasksForInwardingByJobId,
  getTasksInProgressByJobId,
  leaveJob,
} from '@/task-service/tasks/ongoingTaskService';
import type { JobType } from '@/task-service/tasks/taskVocabulary';
import { useJobTasks } from './useJobTasks';

/** The first screen of an item QC or a goods receipt loads the job's tasks, which the summary then works on. */
export function useJobStartController(jobType: JobType, startEvent: { objectName: string; context: string }) {
  const dispatch = useDispatchWrapper();
  const navigation = useNavigationWrapper();
  const { tid = '', ...job } = useRouteWrapper<typeof ScreenNames.START_ITEM_QC_SCREEN>().params;
  const { jobId } = job;
  const tasks = useJobTasks();

  useFetchOnFocus(async () => dispatch(getTasksInProgressByJobId(tid, jobId, false)), {
    subject: jobId,
    isKept: true,
  });
  const { hasFailed, fetch } = useFetchOnFocus(
    async (_live, reason) => {
      const isPoll = reason === 'poll';
      const haveCome = await dispatch(getTasksForInwardingByJobId(tid, jobId, jobType, !isPoll));
      if (!haveCome && !isPoll && navigation.isFocused()) BottomSnackBar(ERROR_TEXTS.FAILED_TO_GET_TASKS);
      return haveCome;
    },
    { subject: jobId, hasRetry: true, isKept: true },
  );

  const close = useClose();
  const onBack = useCallback(() => {
    if (navigation.isFocused()) dispatch(leaveJob());
    return close();
  }, [dispatch, navigation, close]);
  useHardwareBackHandler(onBack);

  function onStart() {
    if (!navigation.isFocused()) return;
    replaceCurrentScreen(ScreenNames.ITEM_QC_SUMMARY_SCREEN, job);
    const finance = job.jobMeta?.finance_details;
    createScreenEvents(Screens.ITEM_QC, startEvent.context).logClick(startEvent.objectName, {
      grn: finance?.grn_no,
      invoice: finance?.shipment_invoice_no,
      poNumber: finance?.purchase_return_no,
      tasks: tasks.pending.length,
    });
  }

  const canStart = tasks.pending.length + tasks.completed.length + tasks.accepted.length > 0;
  const mustRetry = hasFailed && !canStart;
  return {
    tasks,
    subtitle: job.supplierName || tasks.allUnits,
    onBack,
    /** Overrides the props that the screen itself gives to its button. */
    button: {
      disabled: tasks.isFetching || !(canStart || mustRetry),
      onPress: mustRetry ? () => fetch() : onStart,
      ...(mustRetry && { title: TEXTS.RETRY }),
    },
  };
}

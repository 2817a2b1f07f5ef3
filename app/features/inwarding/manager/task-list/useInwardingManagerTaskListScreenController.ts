import { useMemo } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { navigate, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useRequest } from '@/core/requests/useRequest';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '../../analytics';
import { INWARDING_ERROR_TEXTS } from '../../texts';
import type { InwardingTask } from '../../types';
import { createManagerEvents } from '../managerEvents';
import { countSkus } from '../review/managerReviewRules';
import { useManagerViewModel } from '../useManagerViewModel';
import { useTaskListFetch } from '../useTaskListFetch';
import { getReqBodyForMarkItemAsMissing } from './markMissingRequest';

const NO_TASKS: InwardingTask[] = [];

function useListedTasks(taskState: TaskState) {
  const { pendingInwarding, pendingReview, completedTasks, taskSummary } = useManagerViewModel();
  const subTitle = countSkus(taskSummary?.[taskState] ?? 0);
  switch (taskState) {
    case TaskState.TASK_STATE_CREATED:
      return { inwardingTasks: pendingInwarding, subTitle };
    case TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW:
      return { inwardingTasks: pendingReview, subTitle };
    case TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED:
      return { inwardingTasks: completedTasks, subTitle };
    default:
      return { inwardingTasks: NO_TASKS, subTitle: '' };
  }
}

export function useInwardingManagerTaskListScreenController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_MANAGER_TASK_LIST_SCREEN>();
  const { title, taskState, jobId } = params;
  const { taskSummary, clearInwardingTaskList, partiallyCompleteTask, ...model } = useManagerViewModel();
  const { inwardingTasks, subTitle } = useListedTasks(taskState);
  const events = useMemo(() => createManagerEvents(Screens.MANAGER_TASK_LIST_SCREEN, jobId), [jobId]);

  const {
    fetch,
    hasAnswer: _,
    ...list
  } = useTaskListFetch({
    isKept: true,
    query: { jobId, includeOnlyTasksSummary: false, filterByTaskState: taskState },
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_LOAD_TASK_LIST,
    events,
    getDetails: (isTaskListBeingRefreshed) => ({ taskState, isTaskListBeingRefreshed }),
    monitored: { jobId, taskState },
  });

  const marking = useRequest(async (live, inwardingTask: InwardingTask) => {
    const reqBody = getReqBodyForMarkItemAsMissing(inwardingTask);
    const details = { reqBody, taskSummary, inwardingTask, taskState };
    const marked = await partiallyCompleteTask(
      reqBody,
      () => events.logImpression(ObjectNames.PARTIALLY_COMPLETE_TASK_SUCCESS, details),
      live(
        events.tellFailure(INWARDING_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPELTE_TASK, {
          eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
          data: { jobId, taskState },
          objectName: ObjectNames.PARTIALLY_COMPLETE_TASK_ERROR,
          details,
        }),
      ),
    );
    if (marked) await fetch('change');
  });
  const isTaskBeingPartiallyCompleted = marking.isLoading;

  const onBackPress = () => {
    if (isTaskBeingPartiallyCompleted) return true;
    close();
    clearInwardingTaskList();
    events.logClick(ObjectNames.GO_BACK_HANDLER, { taskSummary, taskState });
    return true;
  };
  useHardwareBackHandler(onBackPress);

  return {
    title,
    subTitle,
    selectedTaskState: taskState,
    inwardingTasks,
    ...list,
    shouldShowPageLoader: list.shouldShowPageLoader && !isTaskBeingPartiallyCompleted,
    isTaskBeingPartiallyCompleted,
    onBackPress,
    fetchList: () => fetch('visit'),

    onRefresh() {
      fetch('refresh');
      events.logClick(ObjectNames.PULL_TO_REFRESH, { taskSummary, taskState });
    },

    markItemAsMissing(inwardingTask: InwardingTask) {
      events.logClick(ObjectNames.MARK_ITEM_AS_MISSING_CTA, { inwardingTask, taskState });
      marking.run(inwardingTask);
    },

    handleFoundDiscrepanciesAction(selectedTask: InwardingTask, selectedBatchId: string) {
      const units = selectedTask.task_payload?.batch_aggregated_qc?.[selectedBatchId];
      model.addInwardingOngoingTask(selectedTask);
      model.updateActiveInwardingBatchDetails(units ? { [selectedBatchId]: units } : {});
      navigate(ScreenNames.INWARDING_MANAGER_DISPOSITION_SCREEN, { selectedBatchId, taskState });
      events.logImpression(ObjectNames.FOUND_DISCREPANCIES_CTA, {
        taskSummary,
        selectedTask,
        selectedBatchId,
        taskState,
      });
    },
  };
}

import { useMemo } from 'react';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnError } from '@/core/requests/deliverAnswer';
import { type AppDispatch, store } from '@/core/store/store';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { getTasksInProgress } from '@/task-service/tasks/ongoingTaskService';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { transformSkUData } from './cycleCountRules';
import { CycleCountRepository } from './cycleCountService';
import { CycleCountSliceAction } from './cycleCountSlice';
import { type CycleCountTask, EAuditTaskType, type ECycleCountFilterTag } from './types';

const { updateTaskList, updateAuditTaskTypeSelection } = CycleCountSliceAction;

const taskListAnswers = createAnswerOrder();

const createActions = (dispatch: AppDispatch) => ({
  fetchInProgressTasks: (onTask: (task: LoaderTask | null) => void) =>
    dispatch(getTasksInProgress(store.getState().Auth.tid, onTask)),

  fetchTaskList: (
    onSuccess: (tasks: CycleCountTask[]) => void,
    onError: OnError,
    jobId: string,
    filterTag: ECycleCountFilterTag,
  ) => {
    // Another location's items must not pass for this one's.
    if (!taskListAnswers.isAbout(jobId)) dispatch(updateTaskList([]));
    const isNewest = taskListAnswers.begin(jobId);
    return CycleCountRepository.fetchTaskList(
      dispatch,
      ({ data }) => {
        if (!isNewest()) return;
        const tasks = transformSkUData(data);
        dispatch(updateTaskList(tasks));
        onSuccess(tasks);
      },
      (message, answer) => {
        // Not `isNewest()`: that would drop an older answer that is still on its way.
        if (taskListAnswers.isAbout(jobId)) onError(message, answer);
      },
      jobId,
      filterTag,
    );
  },

  updateUserAuditTaskTypeSelection: (type: EAuditTaskType) => dispatch(updateAuditTaskTypeSelection(type)),
});

/** What the screens of a cycle count read of the app's state, and the actions that they share. */
export function useCycleCountViewModel() {
  const dispatch = useDispatchWrapper();
  const user = useSelectorWrapper(({ Auth }) => Auth.user);
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const allOngoingTasks = useSelectorWrapper(({ Loader }) => Loader.allOngoingTasks);
  const taskList = useSelectorWrapper(({ CycleCount }) => CycleCount.taskList);
  const userSelectedAuditTaskType = useSelectorWrapper(
    ({ CycleCount }) => CycleCount.userSelectedAuditTaskType,
  );
  const isBatchAuditFlowEnabled = useSelectorWrapper(({ CycleCount }) => CycleCount.isBatchAuditFlowEnabled);
  const hasSettings = useSelectorWrapper(({ Common }) => Common.appConfig !== null);
  // Until the settings are known, only a resumed batch audit shows that the store has audits.
  const hasStoreAudits = hasSettings
    ? isBatchAuditFlowEnabled
    : userSelectedAuditTaskType === EAuditTaskType.BATCH_AUDIT;
  const actions = useMemo(() => createActions(dispatch), [dispatch]);
  return {
    user,
    tid,
    storeId,
    dispatch,
    allOngoingTasks,
    taskList,
    userSelectedAuditTaskType,
    /** Whether a resumed count may be a batch audit. Then its task tells whether it is one. */
    mayBeBatchAudit: isBatchAuditFlowEnabled || !hasSettings,
    /** Whether the count in hand is an audit. */
    isCycleCountAuditFlowActive: hasStoreAudits && userSelectedAuditTaskType !== EAuditTaskType.NONE,
    ...actions,
  };
}

import { useMemo } from 'react';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { type ApiResponseBody, STATUS_CODE } from '@/core/network/networkTypes';
import { type AppDispatch, store } from '@/core/store/store';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { EMPTY_STRING } from '@/core/texts/texts';
import { mergeAnswer } from '@/core/utils/received';
import { getTasksInProgress } from '@/task-service/tasks/ongoingTaskService';
import { isReturnTask } from '@/task-service/tasks/taskRules';
import { RTV_STATUS_CODE } from './constants';
import { transfromTaskResposeToLocationGroup } from './rtvRules';
import { type AssignmentAnswer, ResetTask, RTVRepository } from './rtvService';
import { RTVSliceAction } from './rtvSlice';
import { RTV_ERROR_TEXTS } from './texts';
import type {
  RTVInvoiceRequest,
  RTVJob,
  RTVJobTaskList,
  RTVPartialCompleteRequest,
  RTVTask,
  RTVTaskCommonPayload,
  RTVTasksAnswer,
} from './types';

type OnError = (message: string) => void;

interface Assignment {
  jobId: string;
  barcode?: string;
  taskId?: string;
  version?: RTVTask['version'];
  /** Gets the assigned task, or those that the barcode may mean. */
  onSuccess: (isAssigned: boolean, tasks: RTVTask[]) => void;
  errCallback: (message: string, statusCode?: number, body?: AssignmentAnswer) => void;
}

const { addOnGoingTask, clearOngoingTask } = RTVSliceAction;

/** The task in hand, if it has this id. A worker can report a task that he has not in hand. */
function getTaskInHand(taskId: string) {
  const { ongoingTask } = store.getState().RTV;
  return ongoingTask?.task_id === taskId ? ongoingTask : undefined;
}

function groupTasks(answer: RTVTasksAnswer, onSuccess: (list: RTVJobTaskList) => void, onError: OnError) {
  const list = transfromTaskResposeToLocationGroup(answer);
  if (list.statusCode !== RTV_STATUS_CODE.FAILED) {
    onSuccess(list);
    return;
  }
  recordNREvent({
    eventName: NR_EVENT_NAMES.RTV_LIST_DATA_TRANSFORMATION_FAILURE,
    screen: ScreenNamesForInstrumentation.RTV_JOB_DEAILS_SCREEEN,
    data: { taskResponse: answer },
  });
  onError(list.msg ?? EMPTY_STRING);
}

const createActions = (dispatch: AppDispatch) => ({
  getAllRTVJobs: (onSuccess: (body: ApiResponseBody<RTVJob[]>) => void, onError: OnError) =>
    RTVRepository.getJobsForRTV(dispatch, onSuccess, onError),

  getRTVTaskByJobId: (jobId: string, onSuccess: (list: RTVJobTaskList) => void, onError: OnError) =>
    RTVRepository.getTaskByJobId(
      jobId,
      dispatch,
      (answer) => groupTasks(answer, onSuccess, onError),
      onError,
    ),

  assignTask: ({ jobId, barcode, taskId, version, onSuccess, errCallback }: Assignment) =>
    RTVRepository.assignRTVTask(
      dispatch,
      (body, message, statusCode) => {
        const suggestions = taskId ? [] : (body?.suggested_tasks ?? []);
        if (suggestions.length > 0) {
          dispatch(clearOngoingTask());
          onSuccess(false, suggestions);
        } else if (body?.data) {
          dispatch(addOnGoingTask(body.data));
          onSuccess(true, [body.data]);
        } else {
          dispatch(clearOngoingTask());
          errCallback(message || RTV_ERROR_TEXTS.FAILED_TO_ASSIGN_TASKS, statusCode, body);
        }
      },
      errCallback,
      jobId,
      barcode,
      taskId,
      version,
    ),

  /** Records a task's good units, or that its item was not found. */
  partiallyCompleteTask: (
    body: RTVPartialCompleteRequest | RTVTaskCommonPayload,
    onSuccess: (task: Partial<RTVTask>) => void,
    onError: OnError,
  ) =>
    RTVRepository.partiallyCompleteRTVTask(
      dispatch,
      (task) => {
        if (getTaskInHand(body.task_id)) dispatch(clearOngoingTask());
        onSuccess(task);
      },
      (message, { data }) => {
        // If the task has changed meanwhile, a worker who has it in hand goes on with its new state.
        const changedTask = data.statusCode === STATUS_CODE.UPDATE_TASK_CODE ? data.data : undefined;
        const inHand = getTaskInHand(body.task_id);
        if (changedTask && inHand) dispatch(addOnGoingTask(mergeAnswer(inHand, changedTask)));
        onError(message || RTV_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPLETE_TASK);
      },
      body,
    ),

  completeJob: (
    body: RTVInvoiceRequest,
    onSuccess: (data?: { challan_id?: string | null } | null) => void,
    onError: OnError,
  ) => RTVRepository.completeRTVJob(dispatch, onSuccess, onError, body),

  fetchInProgressTasks: () =>
    dispatch(
      getTasksInProgress(store.getState().Auth.tid, (task) =>
        dispatch(task && isReturnTask(task) ? addOnGoingTask(task) : clearOngoingTask()),
      ),
    ),

  resetTask: (
    taskId: string,
    version: RTVTask['version'],
    onSuccess: (body: ApiResponseBody<RTVTask>) => void,
    onError: OnError,
  ) => ResetTask(dispatch, onSuccess, onError, { task_id: taskId, version: version ?? undefined }),
});

/** The return task in hand, and the requests for returns. */
export function useRTVViewModel() {
  const dispatch = useDispatchWrapper();
  const user = useSelectorWrapper(({ Auth }) => Auth.user);
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const ongoingTask = useSelectorWrapper(({ RTV }) => RTV.ongoingTask);
  const rtvInvoiceGeneratedScreenTimerMs = useSelectorWrapper(
    ({ RTV }) => RTV.rtvInvoiceGeneratedScreenTimerMs,
  );
  const actions = useMemo(() => createActions(dispatch), [dispatch]);
  return { user, tid, storeId, dispatch, ongoingTask, rtvInvoiceGeneratedScreenTimerMs, ...actions };
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { isMocked } from '@/core/config/constants';
import { getCurrentRouteName, replaceCurrentScreen } from '@/core/navigation/navigationService';
import { openAfter } from '@/core/navigation/openWhenKnown';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { encodeValue, withQuery } from '@/core/network/address';
import { GET_INWARDING_TASKS, GET_ONGOING_LOADER_TASK, GET_TASK_STATE } from '@/core/network/endpoints';
import { isStatusSuccess } from '@/core/network/networkModule';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { clientWrapper } from '@/core/network/taskServiceClients';
import { deliverAnswer, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { createLoadingFlag } from '@/core/requests/loadingFlag';
import { type AppDispatch, type AppThunk, type RootState, store } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import {
  addLoaderOngoingItem,
  addLoaderTasksItems,
  clearLoaderState,
  createScannedItems,
  raiseOngoingTaskVersion,
} from '@/features/putaway/putAwayReducer';
import {
  addAllLoaderOngoingTask,
  addInwardingOngoingTask,
  addInwardingTasks,
  clearInwardingState,
  setTasksFetchInProgressLoader,
} from '../jobTasksReducer';
import { mayBeHandedIn } from './changeRecord';
import { inProgressAnswers, taskListAnswers } from './taskAnswerOrder';
import { getTaskItems } from './taskRecords';
import { createScannedItemsFromLoaderTaskItem, getTaskTypeString, isPutawayJob } from './taskRules';
import { getFromTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { type JobType, TaskType } from './taskVocabulary';

/** The task that the worker has in hand, and the tasks of the job that is open. */

/** Whether this job is the open one, whose tasks the state holds or is waiting for. */
export const isJobOpen = (jobId: string) => taskListAnswers.isAbout(jobId);

/** Forgets the open job's tasks. The worker's put-away stays, so that it can go on. */
export const leaveJob = (): AppThunk => (dispatch) => {
  taskListAnswers.turnTo(undefined);
  dispatch(clearInwardingState());
};

/** The tasks that the server has in progress for the worker. */
export function fetchTasksInProgress(
  tid: string,
  dispatch: AppDispatch,
  { withRetry = false, isPoll = false } = {},
) {
  const request = clientWrapper(withRetry).get<LoaderTask[]>(GET_ONGOING_LOADER_TASK, {
    headers: getTidHeaders(tid),
  });
  return deliverAnswer(request, {
    dispatch,
    // Nobody pressed anything for this, so only a refusal is told, and not at each poll.
    onError: (message, { status }) => {
      if (status === 200 && !isPoll) BottomSnackBar(message);
    },
    failureText: ERROR_TEXTS.FAILED_TO_GET_ONGOING_TASK,
  });
}

/** Makes a task the put-away at hand. One that is at hand already keeps its progress, under the newest version. */
export const resumePutAway =
  (task: LoaderTask): AppThunk =>
  (dispatch, getState) => {
    if (getState().Loader.ongoingTask?.task_id === task.task_id) {
      dispatch(raiseOngoingTaskVersion(task.version));
      return;
    }
    dispatch(createScannedItems(createScannedItemsFromLoaderTaskItem(getTaskItems(task))));
    dispatch(addLoaderOngoingItem(task));
  };

/** Takes up the task that the worker has begun in a job. Callers that ask again themselves need no retry. */
export const getTasksInProgressByJobId =
  (tid: string, jobId: string, withRetry = true): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch, getState) => {
    if (getState().Loader.ongoingTask) return {};
    taskListAnswers.turnTo(jobId);
    const isNewest = inProgressAnswers.begin();
    const answer = await fetchTasksInProgress(tid, dispatch, { withRetry });
    const task = answer ? answer.data?.find(({ job_id }) => job_id === jobId) : undefined;
    if (!task || !isJobOpen(jobId) || !isNewest()) return answer;
    if (task.task_type === TaskType.TASK_TYPE_PUT_AWAY) dispatch(resumePutAway(task));
    else dispatch(addInwardingOngoingTask(task));
    return answer;
  };

const PUT_AWAY_SCREENS: readonly (string | undefined)[] = [
  ScreenNames.PUTAWAY,
  ScreenNames.PUTAWAY_ITEMS,
  ScreenNames.PUTAWAY_ADD_NEW_LOCATION,
];

/** Tells workers that the task of the open screen is theirs no longer, and leads them home from there. */
const leaveLostTask = (taskId: string, task?: LoaderTask | null) =>
  replaceCurrentScreen(ScreenNames.TASK_UNASSIGN_ERROR_SCREEN, {
    title: task ? getTaskTypeString(task.task_type) : '',
    taskId,
  });

/** Forgets a put-away that the server no longer has in progress for the worker. */
const endPutAway =
  (task: LoaderTask): AppThunk =>
  (dispatch) => {
    if (!PUT_AWAY_SCREENS.includes(getCurrentRouteName())) dispatch(clearLoaderState());
    // If the put-away may have been handed in, the worker stays: his next press finds that it is done.
    else if (!mayBeHandedIn(task.task_id)) leaveLostTask(task.task_id, task);
  };

/** Whether the store is known to do no cycle counts. Then a cycle count in hand is ignored. */
export const isCountingOff = ({ Common, CycleCount }: RootState) =>
  Common.appConfig !== null && !CycleCount.isCycleCountEnabled;

/**
 * Learns the one task that the server has in progress for the worker. After a failure or refusal the known
 * one stays.
 */
export const getTasksInProgress =
  (
    tid: string,
    onTask?: (task: LoaderTask | null) => void,
    isPoll = false,
  ): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch, getState) => {
    const isNewest = inProgressAnswers.begin();
    const putAwayId = getState().Loader.ongoingTask?.task_id;
    const answer = await fetchTasksInProgress(tid, dispatch, { isPoll });
    if (!answer || !isNewest()) return answer;
    const tasks = answer.data ?? [];

    const putAway = getState().Loader.ongoingTask;
    const isPutAwayOver = !tasks.some(({ task_id }) => task_id === putAwayId);
    if (putAway && putAway.task_id === putAwayId && isPutAwayOver) dispatch(endPutAway(putAway));

    const [first] = tasks;
    const isLeftOut = first?.task_type === TaskType.TASK_TYPE_CYCLE_COUNT && isCountingOff(getState());
    const task = first && !isLeftOut ? first : null;
    onTask?.(task);
    dispatch(addAllLoaderOngoingTask(task));
    return answer;
  };

/**
 * Runs `open`, which leads to a new task, unless the worker has a task in hand. If that isn't known yet, the
 * server is asked first. Without an answer, only a task that was in hand before the app's start keeps `open`
 * from running: an outage must not keep everybody from work.
 */
export const openNewWork =
  (open: () => void): AppThunk =>
  (dispatch, getState) => {
    const openIfFree = () => {
      if (getState().Loader.allOngoingTasks.length === 0 || isMocked) open();
    };
    const { Auth, Loader } = getState();
    if (Loader.isInHandKnown) openIfFree();
    else openAfter(dispatch(getTasksInProgress(Auth.tid)), openIfFree);
  };

const whileFetchingTasks = createLoadingFlag();

/** Fetches the tasks of a job that is open. */
export const getTasksForInwardingByJobId =
  (tid: string, jobId: string, jobType: JobType, withRetry = false): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch) => {
    const isNewest = taskListAnswers.begin(jobId);
    const fetchTasks = async () => {
      const request = clientWrapper(withRetry).get<LoaderTask[]>(withQuery(GET_INWARDING_TASKS, { jobId }), {
        headers: { ...getTidHeaders(tid), mock_job_type: jobType },
      });
      const accepted = await deliverAnswer(request, { dispatch });
      if (accepted && isNewest()) {
        const tasks = accepted.data ?? [];
        dispatch(isPutawayJob(jobType) ? addLoaderTasksItems(tasks) : addInwardingTasks(tasks, jobType));
      }
      return accepted;
    };
    return whileFetchingTasks((isOn) => dispatch(setTasksFetchInProgressLoader(isOn)), fetchTasks());
  };

/**
 * Asks whether the task in hand is still the worker's. If it isn't, leads away from its screen and resolves
 * with true. `isRefused`: the hand-in was refused, so the task can't have been handed in.
 */
export async function getTaskStatus(screenName: RouteName, { isRefused = false } = {}): Promise<boolean> {
  const getTask = () => {
    const { ongoingInwardingTask, ongoingTask } = store.getState().Loader;
    return screenName === ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN ? ongoingInwardingTask : ongoingTask;
  };
  const task = getTask();
  const taskId = task?.task_id ?? '';
  const response = await getFromTaskService<{ assigned_to?: string | null }>(
    `${GET_TASK_STATE}${encodeValue(taskId)}`,
  );
  const state = isStatusSuccess(response) ? response.data.data : undefined;
  const mobile = store.getState().Auth.user?.mobile ?? '';
  // A task that was handed in is nobody's, also when the answer was lost.
  const isHandedIn = !isRefused && !state?.assigned_to && mayBeHandedIn(taskId);
  if (!state || state.assigned_to === mobile || isHandedIn) return false;
  if (getCurrentRouteName() !== screenName || (getTask()?.task_id ?? '') !== taskId) return false;
  leaveLostTask(taskId, task);
  return true;
}

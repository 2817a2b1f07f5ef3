import { createAction, createReducer, original } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortTasks } from './tasks/sortRules';
import { calculateTotalUnitsForLocationInwarding, withoutTask } from './tasks/taskRules';
import type { LoaderTask } from './tasks/taskTypes';
import { JobType, TaskState } from './tasks/taskVocabulary';

export interface JobTasksState {
  tasksFetchProgressLoader: boolean;
  /** New tasks of the open item-QC or GRN job. */
  inwardingTasks: LoaderTask[];
  /** Tasks of the open job that somebody has begun, mostly another worker. */
  startedInwardingTasks: LoaderTask[];
  /** The task of the open job that the worker has in hand. */
  ongoingInwardingTask: LoaderTask | null;
  completedInwardingTasks: LoaderTask[];
  /** For a GRN job the completed tasks without returned units. */
  acceptedInwardingTasks: LoaderTask[];
  totalInwardingTaskUnits: string;
  totalInwardingCompletedTaskUnits: string;
  /** At most one: the task that the service has in progress for the worker, of whatever kind. */
  allOngoingTasks: LoaderTask[];
  /** Whether the service has told, since the login or the app's start, which task is in progress. */
  isInHandKnown: boolean;
}

export const jobTasksInitState: JobTasksState = {
  tasksFetchProgressLoader: false,
  inwardingTasks: [],
  startedInwardingTasks: [],
  ongoingInwardingTask: null,
  completedInwardingTasks: [],
  acceptedInwardingTasks: [],
  totalInwardingTaskUnits: '',
  totalInwardingCompletedTaskUnits: '',
  allOngoingTasks: [],
  isInHandKnown: false,
};

export const setTasksFetchInProgressLoader = createAction(
  ActionTypes.SET_TASKS_FETCH_IN_PROGRESS_LOADER,
  (tasksFetchProgressLoader: boolean) => ({ payload: { tasksFetchProgressLoader } }),
);
export const addInwardingTasks = createAction(
  ActionTypes.ADD_INWARDING_TASKS,
  (tasks: LoaderTask[], jobType: JobType) => ({ payload: { tasks, jobType } }),
);
/** A task of the open job whose QC has just been accepted. */
export const addCheckedInwardingTask = createAction(
  ActionTypes.ADD_CHECKED_INWARDING_TASK,
  (task: LoaderTask, jobType: JobType) => ({ payload: { task, jobType } }),
);
export const addInwardingOngoingTask = createAction(
  ActionTypes.ADD_INWARDING_ONGOING_TASK,
  (ongoingInwardingTask: LoaderTask) => ({ payload: { ongoingInwardingTask } }),
);
export const clearInwardingState = createAction(ActionTypes.CLEAR_LOADER_INWARDING_STATE);
export const clearOngoingInwardingTask = createAction(ActionTypes.CLEAR_ONGOING_INWARDING_TASK);
/** The task that the service reports as in progress for the worker, if any. */
export const addAllLoaderOngoingTask = createAction(
  ActionTypes.ADD_ALL_ONGOING_TASK,
  (task?: LoaderTask | null) => ({ payload: { allOngoingTasks: task ? [task] : [] } }),
);

const taskIdOf = (task: LoaderTask) => task.task_id;

const unitsOf = (tasks: LoaderTask[]) => (tasks.length ? calculateTotalUnitsForLocationInwarding(tasks) : '');

function listCheckedTasks(state: JobTasksState, checked: LoaderTask[], jobType: JobType): JobTasksState {
  const sorted = sortTasks(checked, jobType === JobType.JOB_TYPE_GRN);
  return {
    ...state,
    completedInwardingTasks: keepUnchangedRecords(
      state.completedInwardingTasks,
      sorted.completedTasks,
      taskIdOf,
    ),
    acceptedInwardingTasks: keepUnchangedRecords(
      state.acceptedInwardingTasks,
      sorted.greenCompletedTasks,
      taskIdOf,
    ),
    totalInwardingCompletedTaskUnits: unitsOf(checked),
  };
}

function listTasks(state: JobTasksState, tasks: LoaderTask[], jobType: JobType): JobTasksState {
  const inState = (taskState: TaskState) =>
    withoutTask(
      tasks.filter((task) => task.task_state === taskState),
      state.ongoingInwardingTask?.task_id,
    );
  const listed = listCheckedTasks(state, inState(TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED), jobType);
  return {
    ...listed,
    inwardingTasks: keepUnchangedRecords(
      state.inwardingTasks,
      inState(TaskState.TASK_STATE_CREATED),
      taskIdOf,
    ),
    startedInwardingTasks: inState(TaskState.TASK_STATE_STARTED),
    totalInwardingTaskUnits: unitsOf(tasks),
    tasksFetchProgressLoader: false,
  };
}

function addCheckedTask(state: JobTasksState, task: LoaderTask, jobType: JobType): JobTasksState {
  const checked = withoutTask(
    [...state.completedInwardingTasks, ...state.acceptedInwardingTasks],
    task.task_id,
  );
  return {
    ...listCheckedTasks(state, [...checked, task], jobType),
    inwardingTasks: withoutTask(state.inwardingTasks, task.task_id),
  };
}

/** The open job's tasks, and the one in hand. `ongoingInwardingTask` is dropped when a put-away begins. */
export default createReducer(jobTasksInitState, (builder) =>
  builder
    .addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, jobTasksInitState);
    })
    .addCase(ActionTypes.CLEAR_LOADER_STATE, (state) => {
      state.tasksFetchProgressLoader = false;
      state.allOngoingTasks = jobTasksInitState.allOngoingTasks;
      state.acceptedInwardingTasks = jobTasksInitState.acceptedInwardingTasks;
    })
    .addCase(ActionTypes.ADD_TASKS, (state) => {
      state.tasksFetchProgressLoader = false;
    })
    .addCase(ActionTypes.ADD_ONGOING_TASK, (state) => {
      state.ongoingInwardingTask = null;
    })
    .addCase(ActionTypes.ADD_ONGOING_TASK_BY_TASKID, (state) => {
      state.ongoingInwardingTask = null;
    })
    .addCase(setTasksFetchInProgressLoader, (state, { payload }) => {
      state.tasksFetchProgressLoader = payload.tasksFetchProgressLoader;
    })
    .addCase(clearInwardingState, (state) => {
      const { allOngoingTasks, isInHandKnown } = state;
      Object.assign(state, { ...jobTasksInitState, allOngoingTasks, isInHandKnown });
    })
    .addCase(addInwardingTasks, (state, { payload }) =>
      listTasks(original(state) ?? state, payload.tasks, payload.jobType),
    )
    .addCase(addCheckedInwardingTask, (state, { payload }) =>
      addCheckedTask(original(state) ?? state, payload.task, payload.jobType),
    )
    .addCase(addInwardingOngoingTask, (state, { payload: { ongoingInwardingTask: task } }) => {
      state.ongoingInwardingTask = task;
      state.inwardingTasks = withoutTask(state.inwardingTasks, task.task_id);
      state.completedInwardingTasks = withoutTask(state.completedInwardingTasks, task.task_id);
    })
    .addCase(clearOngoingInwardingTask, (state) => {
      state.ongoingInwardingTask = null;
      state.allOngoingTasks = jobTasksInitState.allOngoingTasks;
    })
    .addCase(addAllLoaderOngoingTask, (state, { payload }) => {
      const held = original(state)?.allOngoingTasks ?? [];
      state.allOngoingTasks = keepUnchangedRecords(held, payload.allOngoingTasks, taskIdOf);
      state.isInHandKnown = true;
    }),
);

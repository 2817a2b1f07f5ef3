import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue, getQueryParamsAsUrl } from '@/core/network/address';
import {
  ASSIGN_TASK,
  COMPLETE_TASK,
  CREATE_TASK,
  GET_TASK_BY_TASK_ID,
  GET_TASKS_BY_JOB_ID,
  PARTIAL_COMPLETE_TASK,
} from '@/core/network/endpoints';
import type { ApiResponse } from '@/core/network/networkTypes';
import { getMockHeaders } from '@/core/network/requestHeaders';
import { changeRecord } from './changeRecord';
import { getFromTaskService, postToTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { JobType, type TaskType } from './taskVocabulary';

/** The task service's tasks. Every call resolves with the raw answer, whose status is 0 when none came. */

/** What every change of a task names. */
export interface TaskChange {
  task_id: string;
  /** As the device holds it: the service refuses a stale one. */
  version?: number | string;
}

/** Tasks of returns to a vendor come with a `task_summary` beside `data`. */
export const getTaskListByJobId = <Task = LoaderTask, Extra = unknown>(
  jobId: string,
  jobType: JobType | '',
  mockIncludeOnlyTasksSummary: boolean,
  extraQuery?: Parameters<typeof getQueryParamsAsUrl>[0],
) => {
  const kind = jobType && { jobType };
  const query = jobType === JobType.JOB_TYPE_PICKING ? { includeBothTasksAndTasksSummary: true } : kind;
  const path = `${GET_TASKS_BY_JOB_ID}/${encodeValue(jobId)}`;
  return getFromTaskService<Task[], Extra>(
    `${path}${getQueryParamsAsUrl({ ...query, ...extraQuery })}`,
    getMockHeaders(MOCK_ROUTE.TASK, { mock_include_only_tasks_summary: mockIncludeOnlyTasksSummary }),
  );
};

interface CreatedTasks<Task> {
  responses?: { statusCode?: number; message?: string; data?: Task }[];
}

/** Creates one task. Each has an answer of its own beside `data` or in it, which decides, not the one around it. */
const createLoaderTask = async <Task>(body: object): Promise<ApiResponse<Task>> => {
  const { data, ...answer } = await postToTaskService<CreatedTasks<Task>, CreatedTasks<Task>>(
    CREATE_TASK,
    body,
  );
  // An answer without an entry has no code either, and so counts as a failure.
  return { ...answer, data: (data.responses ?? data.data?.responses)?.[0] ?? {} };
};

export const createSingleLoaderTask = <Task = LoaderTask>(body: { tasks: object[] }) =>
  changeRecord<Task>(CREATE_TASK, body, undefined, (path, sent) =>
    path === CREATE_TASK ? createLoaderTask<Task>(sent) : postToTaskService<Task>(path, sent),
  );

const mockTask = (mock_task_type: TaskType) => getMockHeaders(MOCK_ROUTE.TASK, { mock_task_type });

export const assignLoaderTaskV2 = <Task = LoaderTask>(body: TaskChange, mockTaskType: TaskType) =>
  changeRecord<Task>(ASSIGN_TASK, body, mockTask(mockTaskType));

export const partiallyCompleteLoaderTaskV2 = <Task = LoaderTask>(body: TaskChange, mockTaskType: TaskType) =>
  changeRecord<Task>(PARTIAL_COMPLETE_TASK, body, mockTask(mockTaskType));

export const getTaskByTaskId = <Task = LoaderTask>(taskId: string, mockTaskType: TaskType) =>
  getFromTaskService<Task>(`${GET_TASK_BY_TASK_ID}/${encodeValue(taskId)}`, mockTask(mockTaskType));

export const completeLoaderTaskV2 = <Task = LoaderTask>(body: TaskChange) =>
  changeRecord<Task>(COMPLETE_TASK, body);

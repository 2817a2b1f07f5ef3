import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue, getQueryParamsAsUrl } from '@/core/network/address';
import {
  ASSIGN_TASK,
  COMPLETE_JOB,
  COMPLETE_TASK,
  CREATE_TASK,
  GET_JOB,
  GET_LOADER_JOBS,
  GET_TASK_BY_TASK_ID,
  GET_TASKS_BY_JOB_ID,
  PARTIAL_COMPLETE_TASK,
  UPDATE_JOB,
} from '@/core/network/endpoints';
import { isFromEndedLogin, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse, HeaderMap } from '@/core/network/networkTypes';
import { getRequestHeadersWithMock } from '@/core/network/requestHeaders';
import { mergeAnswer } from '@/core/utils/received';
import type { ServerJob } from '../jobs/jobTypes';
import { changeRecord } from './changeRecord';
import { beginAssignment } from './taskAnswerOrder';
import { getChangedTask, mustReadAgain } from './taskFailures';
import { getFromTaskService, postToTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { ITaskAssignBy, JobType, type WORKFLOW_TYPE } from './taskVocabulary';

/**
 * The task service's jobs and tasks, and each step of the work on them. Every call but `readChangedTask`
 * resolves with an answer, whose status is 0 when none came. Headers that are given take the place of the
 * usual ones.
 */

type Query = Parameters<typeof getQueryParamsAsUrl>[0];

// Reading

export const fetchJobsByJobType = <Job = ServerJob, Extra = unknown>(
  jobType: JobType,
  workflowType?: WORKFLOW_TYPE,
  extraQuery?: Query,
  settings?: { retry: boolean },
) => {
  const query = getQueryParamsAsUrl({ jobType, ...(workflowType && { workflowType }), ...extraQuery });
  return getFromTaskService<Job[], Extra>(`${GET_LOADER_JOBS}${query}`, undefined, settings);
};

export const fetchJobByJobId = <Job = ServerJob>(jobId: string, mockJobType: JobType) =>
  getFromTaskService<Job>(
    `${GET_JOB}${encodeValue(jobId)}`,
    getRequestHeadersWithMock(MOCK_ROUTE.JOB, { mock_job_type: mockJobType }),
  );

/** Tasks of returns to a vendor come with a `task_summary` beside `data`. */
export const getTaskListByJobId = <Task = LoaderTask, Extra = unknown>(
  jobId: string,
  jobType: JobType | '',
  mockIncludeOnlyTasksSummary: boolean,
  extraQuery?: Query,
) => {
  const kind = jobType && { jobType };
  const query = jobType === JobType.JOB_TYPE_PICKING ? { includeBothTasksAndTasksSummary: true } : kind;
  const path = `${GET_TASKS_BY_JOB_ID}/${encodeValue(jobId)}`;
  return getFromTaskService<Task[], Extra>(
    `${path}${getQueryParamsAsUrl({ ...query, ...extraQuery })}`,
    getRequestHeadersWithMock(MOCK_ROUTE.TASK, {
      mock_include_only_tasks_summary: mockIncludeOnlyTasksSummary,
    }),
  );
};

/** Reads the task after a refused change, unless the refusal brought it. The next try needs its version. */
export async function readChangedTask<Task extends { task_id: string }>(
  taskId: string,
  refusal: ApiResponse<Task>,
) {
  if (!mustReadAgain(refusal)) return getChangedTask(refusal.data);
  const path = `${GET_TASK_BY_TASK_ID}/${encodeValue(taskId)}`;
  const { data } = await getFromTaskService<Task>(path, undefined, { retry: false });
  return data.data;
}

// The steps

/** What every change of a task names. */
export interface TaskChange {
  task_id: string;
  /** As the device holds it: the service refuses a stale one. */
  version?: number | string;
}

interface CreatedTasks<Task> {
  responses?: { statusCode?: number; message?: string; data?: Task }[];
}

/**
 * Creates one task. The answer has an entry for the task, beside `data` or inside it. That entry tells
 * whether the task was created; the answer around it doesn't.
 */
const createLoaderTask = async <Task>(body: object): Promise<ApiResponse<Task>> => {
  const { data, ...answer } = await postToTaskService<CreatedTasks<Task>, CreatedTasks<Task>>(
    CREATE_TASK,
    body,
  );
  // An answer without an entry gets no code, and so is no success.
  return { ...answer, data: (data.responses ?? data.data?.responses)?.[0] ?? {} };
};

export const createSingleLoaderTask = <Task = LoaderTask>(body: { tasks: object[] }) =>
  changeRecord<Task>(CREATE_TASK, body, undefined, (_path, sent) => createLoaderTask<Task>(sent));

/** The task to assign. `id` is a task's id or a barcode, as `assign_by_type` says. */
type Wanted = TaskChange | { job_id: string; id: string; assign_by_type: ITaskAssignBy };

/** A barcode that fits several tasks is answered by suggestions beside `data`. */
export interface Suggestions<Task> {
  suggested_tasks?: Task[] | null;
}

/**
 * Assigns a task to the worker and makes it the task in hand. `known` fills in what the answer leaves out of
 * the task. The result is `isOvertaken` if a task that was asked for later is in hand already.
 * `acceptedCode` is a `statusCode` besides 0 that counts as success.
 */
export async function takeTask<Task extends { task_id: string } = LoaderTask>(
  wanted: Wanted,
  known: Partial<Task>,
  headers?: HeaderMap,
  acceptedCode?: number,
): Promise<ApiResponse<Task, Suggestions<Task>>> {
  const mayTake = beginAssignment();
  const answer = await changeRecord<Task, Suggestions<Task>>(ASSIGN_TASK, wanted, headers);
  const { statusCode, data, suggested_tasks } = answer.data;
  const isAccepted = isStatusSuccess(answer) || (!!acceptedCode && statusCode === acceptedCode);
  if (!isAccepted || isFromEndedLogin(answer)) return answer;
  // A task beside suggestions is only one of them. One that comes with a refusal may be somebody else's.
  const isByBarcode = 'assign_by_type' in wanted && wanted.assign_by_type === ITaskAssignBy.BARCODE;
  const isChoice = isByBarcode && !!suggested_tasks?.length;
  const task = isChoice || answer.status !== 200 ? null : mergeAnswer(known, data);
  return { ...answer, data: { ...answer.data, data: task ?? data }, isOvertaken: !mayTake(task) };
}

/** Hands in what was done or found. The task needn't be complete: it can wait for more, or for a review. */
export const reportTask = <Task = LoaderTask>(task: { task_id: string }, headers?: HeaderMap) =>
  changeRecord<Task>(PARTIAL_COMPLETE_TASK, task, headers);

export const completeTask = <Task = LoaderTask>(task: TaskChange, headers?: HeaderMap) =>
  changeRecord<Task>(COMPLETE_TASK, task, headers);

export const endJob = <Job = ServerJob>(job: object, headers?: HeaderMap) =>
  changeRecord<Job>(COMPLETE_JOB, job, headers);

export const changeJob = <Job = ServerJob>(job: object, headers?: HeaderMap) =>
  changeRecord<Job>(UPDATE_JOB, job, headers);

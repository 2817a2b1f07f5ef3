import { encodeValue } from '@/core/network/address';
import {
  ASSIGN_TASK,
  COMPLETE_JOB,
  COMPLETE_TASK,
  CREATE_TASK,
  GET_JOB,
  GET_ONGOING_LOADER_TASK,
  GET_TASK_BY_TASK_ID,
  GET_TASKS_BY_JOB_ID,
  PARTIAL_COMPLETE_TASK,
  PARTIALLY_COMPLETE_JOB,
  RESET_TASK,
  UPDATE_JOB,
} from '@/core/network/endpoints';
import { NetworkModule } from '@/core/network/networkModule';
import { type ApiResponse, HTTPMethod } from '@/core/network/networkTypes';
import { sendChange } from '@/core/requests/sendChange';
import type { ServerJob } from '../jobs/jobTypes';
import { toTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { JobState, TaskState } from './taskVocabulary';

type Task = Pick<LoaderTask, 'task_id' | 'task_state' | 'version'>;
type Job = Pick<ServerJob, 'job_id' | 'job_state'>;
interface Sent {
  task_id?: string;
  id?: string;
  job_id?: string;
  version?: number | string;
  tasks?: object[];
  task_payload?: unknown;
}

type Crates = { inwards?: { lpn_id?: string }[] } | undefined;
type Return = { job_payload?: { invoice?: { invoice_status?: string } } };
type NewTask = Pick<LoaderTask<{ sku_id?: string | null }>, 'job_id' | 'task_info' | 'task_payload'>;

const skuOf = (task?: NewTask | null) => task?.task_payload?.sku_id ?? task?.task_info?.sku_info?.[0]?.sku_id;

const read = <Data>(path: string) => NetworkModule.fetch<Data>(toTaskService(HTTPMethod.GET, path));

const taskIn =
  (...states: TaskState[]) =>
  async ({ task_id = '', version }: Sent) => {
    const answer = await read<Task>(`${GET_TASK_BY_TASK_ID}/${encodeValue(task_id)}`);
    const task = answer.data.data;
    return { answer, isDone: !!task && task.version !== version && states.includes(task.task_state) };
  };

const jobIn =
  (state: JobState) =>
  async ({ job_id = '' }: Sent) => {
    const answer = await read<Job>(`${GET_JOB}${encodeValue(job_id)}`);
    return { answer, isDone: answer.data.data?.job_state === state };
  };

/** How to find out, for each change, whether its record stands as the change leaves it. */
const OUTCOMES: Record<string, (sent: Sent) => Promise<{ answer: ApiResponse; isDone: boolean }>> = {
  // The task itself doesn't tell whose it is.
  async [ASSIGN_TASK]({ task_id, id }) {
    const { data, ...answer } = await read<Task[]>(GET_ONGOING_LOADER_TASK);
    const task = data.data?.find((one) => one.task_id === (task_id ?? id));
    return { answer: { ...answer, data: { ...data, data: task } }, isDone: task !== undefined };
  },
  [COMPLETE_TASK]: taskIn(TaskState.TASK_STATE_COMPLETED),
  [PARTIAL_COMPLETE_TASK]: (sent) =>
    taskIn(
      TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED,
      TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW,
      // After one crate, the item waits for the next.
      ...((sent.task_payload as Crates)?.inwards?.[0]?.lpn_id ? [TaskState.TASK_STATE_CREATED] : []),
    )(sent),
  [RESET_TASK]: taskIn(TaskState.TASK_STATE_CREATED),
  [COMPLETE_JOB]: jobIn(JobState.JOB_STATE_COMPLETED),
  [PARTIALLY_COMPLETE_JOB]: jobIn(JobState.JOB_STATE_PARTIALLY_COMPLETED),
  // A job has one task an item.
  async [CREATE_TASK]({ tasks }) {
    const wanted = tasks?.[0] as NewTask | undefined;
    const { data, ...answer } = await read<NewTask[]>(
      `${GET_TASKS_BY_JOB_ID}/${encodeValue(wanted?.job_id ?? '')}`,
    );
    const task = data.data?.find((one) => skuOf(one) === skuOf(wanted));
    return { answer: { ...answer, data: { ...data, data: task } }, isDone: task !== undefined };
  },
  /** Its documents are asked for: of a purchase return, or of a return to a vendor. */
  async [UPDATE_JOB]({ job_id = '' }) {
    const answer = await read<ServerJob & Return>(`${GET_JOB}${encodeValue(job_id)}`);
    const { job_meta, job_payload } = answer.data.data ?? {};
    const status = job_payload?.invoice?.invoice_status ?? job_meta?.finance_details?.purchase_return_status;
    return { answer, isDone: !!status && !/INVALID|FAILED/.test(status) };
  },
};

/** Sends a change of a task or job; after a lost answer, only if the first try has not been carried out. */
export const changeRecord = <Answer extends ApiResponse | undefined>(
  path: keyof typeof OUTCOMES,
  body: Sent,
  send: () => Promise<Answer>,
): Promise<Answer> =>
  sendChange(
    // The version says nothing about what is wanted.
    `${path} ${JSON.stringify({ ...body, version: undefined })}`,
    send,
    () => OUTCOMES[path]?.(body) as Promise<{ answer: Answer; isDone: boolean }>,
  );

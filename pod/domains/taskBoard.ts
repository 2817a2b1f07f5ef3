import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { type Reply, refusal, success } from '../domain';
import type { Pod } from '../pod';
import { STORE } from '../store/stores';
import type { Worker } from './people';

/** The one way in which tasks change hands and end, whichever request asks for it. */

/** The task is somebody else's, or not what the worker's device takes it for. */
const PRECONDITION_FAILED = 9;

export const tasksOfJob = (pod: Pod, jobId: string) =>
  Object.values(pod.state.tasks.byId).filter((task) => task.job_id === jobId);

/** The SKU of a task that is about one item. */
export const skuOf = (task: LoaderTask | undefined) => task?.task_info?.sku_info?.[0]?.sku_id ?? '';

export interface Wanted {
  task_id: string;
  /** The version that the worker's device knows. Without it, any version of the task will do. */
  version?: number;
}

/** What the worker reports of the task, which its domain has yet to check. */
interface Reported {
  task_info?: Record<string, unknown>;
  task_payload?: Record<string, unknown>;
}

export interface Sent extends Wanted, Reported {}

/** Changes a task, unless somebody else has it or it has changed. The answer holds what `tell` gives. */
export function changeTask(
  pod: Pod,
  worker: Worker,
  { task_id = '', version }: Partial<Wanted>,
  change: (task: LoaderTask) => LoaderTask,
  tell?: (changed: LoaderTask) => Partial<LoaderTask>,
): Reply {
  const { byId, assignedTo } = pod.state.tasks;
  const task = byId[task_id];
  if (!task || task.task_state === 'TASK_STATE_COMPLETED') return refusal('There is no such task', 1, 404);
  const holder = assignedTo[task_id];
  if (holder && holder !== worker.mobile) {
    const name = pod.state.people.people[holder]?.name ?? holder;
    return refusal(`${name} is working on this task`, PRECONDITION_FAILED);
  }
  if (version !== undefined && version !== task.version) {
    return refusal('This task has changed meanwhile', PRECONDITION_FAILED);
  }
  const changed = { ...change(task), version: task.version + 1, updated_at_time: pod.now() };
  byId[task_id] = changed;
  return success(tell?.(changed));
}

export const giveTo =
  (pod: Pod, { mobile }: Pick<Worker, 'mobile'>) =>
  (task: LoaderTask): LoaderTask => {
    pod.state.tasks.assignedTo[task.task_id] = mobile;
    return { ...task, start_time: pod.now() };
  };

/** As `giveTo`, but others see by the task's state that the work has begun. */
export const startBy =
  (pod: Pod, worker: Worker) =>
  (task: LoaderTask): LoaderTask => ({ ...giveTo(pod, worker)(task), task_state: 'TASK_STATE_STARTED' });

export const takeBack =
  (pod: Pod) =>
  (task: LoaderTask): LoaderTask => {
    delete pod.state.tasks.assignedTo[task.task_id];
    return { ...task, task_state: 'TASK_STATE_CREATED' };
  };

/** The worker is done with the task; what was reported of it is kept. */
export const end =
  (pod: Pod, task_state: LoaderTask['task_state'], { task_info, task_payload }: Reported) =>
  (task: LoaderTask): LoaderTask => {
    delete pod.state.tasks.assignedTo[task.task_id];
    const isLast = tasksOfJob(pod, task.job_id).every(
      (other) => other === task || other.task_state === 'TASK_STATE_COMPLETED',
    );
    const job = pod.state.jobs.byId[task.job_id];
    // Once everything lies in its bin, nobody has to close a put-away.
    if (isLast && job?.job_type === 'JOB_TYPE_PUT_AWAY') job.job_state = 'JOB_STATE_COMPLETED';
    return {
      ...task,
      task_info: { ...task.task_info, ...task_info },
      task_payload: task_payload ?? task.task_payload,
      task_state,
      end_time: pod.now(),
    };
  };

export type WantedTask = Pick<LoaderTask, 'job_id' | 'task_type' | 'task_payload'> & Partial<LoaderTask>;

export function createTask(pod: Pod, wanted: WantedTask) {
  const task: LoaderTask = {
    ...wanted,
    task_state: wanted.task_state ?? 'TASK_STATE_CREATED',
    task_id: `T-${wanted.job_id}-${tasksOfJob(pod, wanted.job_id).length + 1}`,
    version: 1,
    store_id: STORE.id,
    created_at_time: pod.now(),
  };
  pod.state.tasks.byId[task.task_id] = task;
  return task;
}

/** A task is asked for by its id, or by what the worker has scanned or chosen of its job. */
export interface Asked extends Partial<Wanted> {
  job_id?: string;
  id?: string;
  assign_by_type?: 'BARCODE' | 'TASK_ID';
  filterByTags?: unknown;
}

type Change = (pod: Pod, worker: Worker, sent: Sent) => Reply;

/** What can be done with a task. */
export interface TaskKind {
  create: (pod: Pod, wanted: WantedTask) => Reply;
  assign: (pod: Pod, worker: Worker, asked: Asked) => Reply;
  /** The worker is done with it, while its job stays open. */
  partiallyComplete: Change;
  complete: Change;
  reset: Change;
}

/** How tasks are created, assigned and ended where their kind has no rules of its own. */
export const plainTasks: TaskKind = {
  create: (pod, wanted) => {
    const { task_id, version } = createTask(pod, wanted);
    return success({ task_id, version });
  },
  assign: (pod, worker, asked) => changeTask(pod, worker, asked, giveTo(pod, worker), (task) => task),
  partiallyComplete: (pod, worker, sent) =>
    changeTask(pod, worker, sent, end(pod, 'TASK_STATE_CREATED_PARTIALLY_COMPLETED', sent)),
  complete: (pod, worker, sent) => changeTask(pod, worker, sent, end(pod, 'TASK_STATE_COMPLETED', sent)),
  reset: (pod, worker, sent) => changeTask(pod, worker, sent, takeBack(pod)),
};

import type { ApiResponse } from '@/core/network/networkTypes';
import type { UserRole } from '@/core/session/authTypes';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import type { TaskState } from '@/task-service/tasks/taskVocabulary';
import type { PodState } from '../../pod/domains';
import type { Try } from './worker';

/**
 * A kind of work that must count once: a worker wants a record of the store to show a number, and reports
 * what is missing to that. Its functions are methods, so that work on different records fits into one table.
 */
export interface Work<Kept = unknown> {
  who: [mobile: string, role: UserRole];
  /**
   * The numbers that he may want; 1, 3 and 7 when left out. A step from one to another that is booked twice
   * should lead to none of them, or the test may miss that mistake.
   */
  goals?: number[];
  /** How many things of the record are counted apart. */
  parts?: number;
  prepare?(state: PodState): void;
  find(state: PodState): Kept;
  count(record: Kept, part: number): number;
  /** The number of all parts together, if a notice may name that instead. */
  countAll?(record: Kept): number;
  /** The number can't be reached any more. The worker sees that, and reports nothing. */
  isOver?(record: Kept, part: number, goal: number): boolean;
  /** Takes the record in hand, where a worker has to do so before he reports. */
  take?(record: Kept, part: number): Promise<ApiResponse>;
  /** The worker can report even if `take` got no answer. */
  needsNoAnswer?: boolean;
  /** Gets the record as he sees it. */
  report(seen: Kept, goal: number, part: number): Promise<ApiResponse>;
  /** The screen keeps its list for a worker who goes back without having changed anything. */
  keepsList?: boolean;
  /** No version guards the record, so nothing can be done about a request that arrives after the next was sent. */
  isUnguarded?: boolean;
  /** Series of tries that are easily handled wrongly. Always played, since chance seldom brings them. */
  pitfalls?: Try[][];
}

export const LOADER: Work['who'] = ['9000000002', 'LOADER'];
export const MANAGER: Work['who'] = ['9000000004', 'MANAGER'];
export const PICKER: Work['who'] = ['9000000001', 'PICKER'];
export const HANDLER: Work['who'] = ['9000000003', 'HANDLER'];

/** A task whose kind always has a payload. */
export type TaskWith<Payload> = LoaderTask<Payload> & { task_payload: Payload };

export const taskNamed =
  <Payload = object>(id: string) =>
  ({ tasks }: PodState) => {
    const task = tasks.byId[id];
    if (!task) throw new Error(`There is no task ${id}`);
    return task as TaskWith<Payload>;
  };

export const jobNamed =
  (id: string) =>
  ({ jobs }: PodState) => {
    const job = jobs.byId[id];
    if (!job) throw new Error(`There is no job ${id}`);
    return job;
  };

export const isReported = ({ task_state }: Pick<LoaderTask, 'task_state'>) =>
  !/CREATED$|STARTED$/.test(task_state);

/** A task or job that somebody else can change while the worker looks at it. */
export function isChangeable(record: unknown): record is { version: number; task_state?: TaskState } {
  if (typeof record !== 'object' || record === null || !('version' in record)) return false;
  return !('task_state' in record) || !isReported(record as LoaderTask);
}

import { createAnswerOrder } from '@/core/requests/answerOrder';
import { store } from '@/core/store/store';
import { removeJob } from '../jobs/jobsReducer';
import { addAllLoaderOngoingTask } from '../jobTasksReducer';
import type { LoaderTask } from './taskTypes';

/** The order of the answers that name the worker's task in progress. */
export const inProgressAnswers = createAnswerOrder();

/** The order of the answers that list the tasks of the open job. */
export const taskListAnswers = createAnswerOrder();

/** The order of the answers that list the store's jobs. */
export const jobListAnswers = createAnswerOrder();

const assignments = createAnswerOrder();

/**
 * For every assignment, when it is sent. What it gives is told the task that the server has assigned, if it has, and
 * tells whether that may be the task in hand: not when one that was asked for later is in hand already.
 */
export function beginAssignment() {
  const isNewest = assignments.begin();
  return (task: Pick<LoaderTask, 'task_id'> | null | undefined) => {
    if (!isNewest()) return false;
    inProgressAnswers.outdate();
    // The features' types name only what they read.
    if (task) store.dispatch(addAllLoaderOngoingTask(task as LoaderTask));
    return true;
  };
}

/** For a task that the worker takes up again: assignments that are still on their way don't replace it. */
export const outdateAssignments = () => assignments.outdate();

/** A task that was completed here is in progress no longer, whatever older answers are still on their way. */
export function endTask(taskId: string) {
  inProgressAnswers.outdate();
  taskListAnswers.outdate();
  const [ongoing] = store.getState().Loader.allOngoingTasks;
  if (ongoing?.task_id === taskId) store.dispatch(addAllLoaderOngoingTask());
}

/** Nor does a job that was completed here wait any longer, even while its list can't be fetched. */
export function dropJob(jobId: string) {
  jobListAnswers.outdate();
  store.dispatch(removeJob(jobId));
}

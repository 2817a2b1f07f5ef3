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
 * Call it when an assignment is sent. Call the function that it returns with the task that the server has
 * assigned, if any. That function makes the task the one in hand. It returns false, and does nothing, if a
 * task that was asked for later may be in hand already.
 */
export function beginAssignment() {
  const isNewest = assignments.begin();
  return (task: Pick<LoaderTask, 'task_id'> | null | undefined) => {
    if (!isNewest()) return false;
    inProgressAnswers.outdate();
    // The features' types name only the fields that they read.
    if (task) store.dispatch(addAllLoaderOngoingTask(task as LoaderTask));
    return true;
  };
}

/** For a task that the worker takes up again: assignments that are still on their way don't replace it. */
export const outdateAssignments = () => assignments.outdate();

/**
 * Takes a task out of hand that was handed in, or whose time is over. Older answers that are still on their
 * way can't bring it back.
 */
export function endTask(taskId: string) {
  inProgressAnswers.outdate();
  taskListAnswers.outdate();
  const [ongoing] = store.getState().Loader.allOngoingTasks;
  if (ongoing?.task_id === taskId) store.dispatch(addAllLoaderOngoingTask());
}

/** Takes a completed job off the list at once, without waiting for a new list. */
export function dropJob(jobId: string) {
  jobListAnswers.outdate();
  store.dispatch(removeJob(jobId));
}

import { isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { store } from '@/core/store/store';
import { addAllLoaderOngoingTask } from './loaderActions';

/** The order of the answers that name the worker's task in progress. */
export const inProgressAnswers = createAnswerOrder();

/** The order of the answers that list the tasks of the open job. */
export const taskListAnswers = createAnswerOrder();

/**
 * Passes on the answer to a completion. A task that it ended is in progress no longer, whatever older answers are
 * still on their way.
 */
export async function endTask<Answer extends ApiResponse | undefined>(
  taskId: string,
  completion: Promise<Answer>,
): Promise<Answer> {
  const response = await completion;
  if (isStatusSuccess(response)) {
    inProgressAnswers.outdate();
    taskListAnswers.outdate();
    const [ongoing] = store.getState().Loader.allOngoingTasks;
    if (ongoing?.task_id === taskId) store.dispatch(addAllLoaderOngoingTask());
  }
  return response;
}

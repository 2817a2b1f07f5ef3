import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { resumePutAway } from '@/task-service/tasks/ongoingTaskService';
import { assignLoaderTask } from '@/task-service/tasks/putAwayAndQcService';
import { beginAssignment } from '@/task-service/tasks/taskAnswerOrder';
import { type PutAwaySize, sizeOfPutAway } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';

/** Has a task assigned to the loader. `onTaken` runs once it is the put-away in hand. */
export const takePutAway =
  (task: LoaderTask, onTaken: (size: PutAwaySize) => void, onError: OnError): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const mayTake = beginAssignment();
    return deliverAnswer(assignLoaderTask(getState().Auth.tid, task.task_id, task.version), {
      dispatch,
      needsData: true,
      onSuccess: ({ data: assigned }) => {
        if (!assigned || !mayTake(assigned)) return;
        dispatch(resumePutAway(assigned));
        onTaken(sizeOfPutAway(assigned));
      },
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK,
    });
  };

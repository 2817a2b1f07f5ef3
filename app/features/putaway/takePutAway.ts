import { MOCK_ROUTE } from '@/core/config/constants';
import { getMockHeaders, getTidHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { resumePutAway } from '@/task-service/tasks/ongoingTaskService';
import { type PutAwaySize, sizeOfPutAway } from '@/task-service/tasks/taskRules';
import { takeTask } from '@/task-service/tasks/taskService';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';

/** Has a task assigned to the loader. `onTaken` runs once it is the put-away in hand. */
export const takePutAway =
  (task: LoaderTask, onTaken: (size: PutAwaySize) => void, onError: OnError): AppThunk<Promise<unknown>> =>
  (dispatch) => {
    const headers = { ...getTidHeaders(), ...getMockHeaders(MOCK_ROUTE.LOADER) };
    return deliverAnswer(takeTask({ task_id: task.task_id, version: task.version }, task, headers), {
      dispatch,
      needsData: true,
      onSuccess: ({ data: assigned }) => {
        if (!assigned) return;
        dispatch(resumePutAway(assigned));
        onTaken(sizeOfPutAway(assigned));
      },
      onError,
      failureText: ERROR_TEXTS.FAILED_TO_ASSIGN_PUTAWAY_TASK,
    });
  };

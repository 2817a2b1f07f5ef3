import { MOCK_ROUTE } from '@/core/config/constants';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { getRequestHeadersWithMock } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { picker } from '@/navigation/notifications/pickerActions';
import { activeJobsAnswers, deliverPickerAnswer } from '@/orders/pickerRequest';
import { getChangedTask, mustReadAgain } from '@/task-service/tasks/taskFailures';
import { completeTask, reportTask } from '@/task-service/tasks/taskService';
import {
  getReplenishmentTaskCompletePayload,
  isPartiallyCompletedReplenishmentTask,
} from './replenishmentRules';
import { ReplenishmentFlowSliceAction } from './replenishmentSlice';
import {
  type EInventoryAdjustmentDeviationReason,
  EReplenishmentTaskCompleteErrorStates,
  type OngoingReplenishmentTask,
  type ReplenishmentTask,
} from './types';

export interface CompletionCallbacks {
  onSuccess: () => void;
  onError: (reason?: EReplenishmentTaskCompleteErrorStates) => void;
}

/**
 * Handles a step that failed. It may have been carried out all the same, so active jobs that were asked for
 * before are ignored: they may show the old task.
 */
const failWith =
  (onFailure: (changed?: ReplenishmentTask) => void): OnError<ReplenishmentTask> =>
  (_message, answer) => {
    activeJobsAnswers.outdate();
    if (mustReadAgain(answer)) picker().fetchPickingJobsOnNative({ redirectToOrderScreen: false });
    onFailure(getChangedTask(answer.data));
  };

/** Completes a task whose inventory is moved. A refusal may bring a newer copy, for the next try. */
export const completeReplenishment =
  (
    task_id: string,
    version: number | undefined,
    { onSuccess, onError }: CompletionCallbacks,
  ): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    deliverPickerAnswer(completeTask<ReplenishmentTask>({ task_id, version }), {
      dispatch,
      onSuccess: () => onSuccess(),
      onError: failWith((changed) => {
        if (changed) dispatch(ReplenishmentFlowSliceAction.restartTask(changed));
        onError();
      }),
      showToast: ERROR_TEXTS.SOMETHING_WENT_WRONG,
      changesOrder: true,
    });

/** Reports what was moved. Resolves with the body if the server has taken it. */
const reportMovement = (
  dispatch: AppDispatch,
  task: OngoingReplenishmentTask,
  fallbackReason: EInventoryAdjustmentDeviationReason,
  onError: CompletionCallbacks['onError'],
) => {
  const headers = getRequestHeadersWithMock(MOCK_ROUTE.INWARDING);
  const report = getReplenishmentTaskCompletePayload(task, fallbackReason);
  return deliverAnswer(reportTask<ReplenishmentTask>(report, headers), {
    dispatch,
    onSuccess: ({ data }) => {
      activeJobsAnswers.outdate();
      dispatch(ReplenishmentFlowSliceAction.setInventoryMoved({ taskId: task.task_id, moved: data }));
    },
    onError: failWith((changed) => {
      if (!changed) return onError();
      dispatch(ReplenishmentFlowSliceAction.restartTask(changed));
      recordNREvent({ eventName: NR_EVENT_NAMES.RESET_REPLENISHMENT_FLOW });
      onError(EReplenishmentTaskCompleteErrorStates.RESET_USER_FLOW);
    }),
    showToast: ERROR_TEXTS.SOMETHING_WENT_WRONG,
  });
};

/**
 * Reports what was moved of the task in hand, then completes that task, also when the picker has another one by
 * then. A movement that the server has taken is not reported again when only the completion failed.
 */
export const reportReplenishment =
  (
    fallbackReason: EInventoryAdjustmentDeviationReason,
    callbacks: CompletionCallbacks,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const task = getState().Replenishment.ongoingTask;
    if (!task) return;
    const moved = isPartiallyCompletedReplenishmentTask(task)
      ? { data: task }
      : await reportMovement(dispatch, task, fallbackReason, callbacks.onError);
    if (moved)
      await dispatch(completeReplenishment(task.task_id, moved.data?.version ?? undefined, callbacks));
  };

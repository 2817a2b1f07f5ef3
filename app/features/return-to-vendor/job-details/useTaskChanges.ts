import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { Live } from '@/core/requests/useRequest';
import { INSTRUMENTATION } from '../analytics';
import { DURATION_TO_VIEW_SNACKBAR } from '../constants';
import { getCommonPayloadForTask } from '../rtvRules';
import { RTV_ERROR_TEXTS, RTV_TEXTS } from '../texts';
import { ActionNames, type RTVTask } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';
import { type JobPage, without } from './jobPage';
import { useOpenJob, useTaskEvents } from './useTaskEvents';

const { ITEM_NOT_FOUND_REPORTED, ITEM_NOT_FOUND_REPORTED_FAILED, UNDO_INVENTORY_UPDATE } = INSTRUMENTATION;

/** Changes tasks from the list, without opening them. */
export function useTaskChanges({ setOverlay, setAlert, refetch }: JobPage) {
  const { version: jobVersion } = useOpenJob();
  const { partiallyCompleteTask, resetTask } = useRTVViewModel();
  const { sendTaskEvent, reportFailure } = useTaskEvents();

  const onChanged = (actionName: ActionNames, message: string, toast: string) => {
    setOverlay(without('undo'));
    BottomSnackBar(toast, DURATION_TO_VIEW_SNACKBAR);
    sendTaskEvent(actionName, [], { success: true, message });
    refetch();
  };

  const onUnchanged = (actionName: ActionNames, taskId: string, message: string, context: string) => {
    setOverlay(without('undo'));
    setAlert({ message });
    sendTaskEvent(actionName, [], { success: false, message }, context);
    reportFailure(NR_EVENT_NAMES.RTV_PARTIALLY_COMPLETE_FAILURE, message, { taskId, actionName });
  };

  const reportNotFound = (live: Live, task: RTVTask) => {
    const action = ActionNames.ITEM_NOT_FOUND;
    return partiallyCompleteTask(
      getCommonPayloadForTask(task),
      live(() => onChanged(action, ITEM_NOT_FOUND_REPORTED, RTV_TEXTS.ITEM_NOT_FOUND_TEXT)),
      live((message) =>
        onUnchanged(
          action,
          task.task_id,
          message || RTV_ERROR_TEXTS.FAILED_TO_MARK_NOT_FOUND,
          ITEM_NOT_FOUND_REPORTED_FAILED,
        ),
      ),
    );
  };

  const undo = (live: Live, { task_id, version }: RTVTask) =>
    resetTask(
      task_id,
      version ?? jobVersion,
      live(() => onChanged(ActionNames.UNDO, UNDO_INVENTORY_UPDATE, RTV_TEXTS.SUCCESSFULLY_UNDO)),
      live((message) => onUnchanged(ActionNames.UNDO, task_id, message, UNDO_INVENTORY_UPDATE)),
    );

  return { reportNotFound, undo };
}

import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { Live } from '@/core/requests/useRequest';
import { INSTRUMENTATION } from '../analytics';
import { getErrorCTAText } from '../rtvRules';
import type { ActionNames } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';
import { type JobPage, NO_OVERLAY } from './jobPage';
import { useOpenJob, useTaskEvents } from './useTaskEvents';

/** The wanted task: the one with this barcode, or the one that the worker chose. */
export interface Choice {
  barcode?: string;
  taskId?: string;
  location?: string;
}

/** Has a task assigned and opens it. */
export function useTaskAssignment({ setOverlay, setAlert }: Omit<JobPage, 'refetch'>) {
  const navigation = useNavigationWrapper();
  const { jobId } = useOpenJob();
  const { assignTask } = useRTVViewModel();
  const { sendTaskEvent, reportFailure } = useTaskEvents();

  return (live: Live, actionName: ActionNames, { location, ...choice }: Choice) =>
    assignTask({
      jobId,
      ...choice,
      onSuccess: live((isAssigned, tasks) => {
        setOverlay(isAssigned ? NO_OVERLAY : { kind: 'variants', tasks });
        if (isAssigned) navigation.navigate(ScreenNames.RTV_INPUT_SCREEN);
        const message = isAssigned ? INSTRUMENTATION.SUCCEESS : INSTRUMENTATION.MULTILPLE_ITEMS_FOUND;
        sendTaskEvent(actionName, tasks, { ...choice, success: isAssigned, message });
      }),
      errCallback: live((message, statusCode) => {
        setAlert({ message, button: getErrorCTAText(statusCode) });
        sendTaskEvent(actionName, [], { success: false, message, ...choice, location });
        reportFailure(NR_EVENT_NAMES.RTV_ASSIGN_TASK_FAILURE, message, { ...choice, actionName, location });
      }),
    });
}

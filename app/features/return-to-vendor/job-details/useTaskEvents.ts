import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { EMPTY_STRING } from '@/core/texts/texts';
import { getMultipleTasksInstrumentationData } from '../rtvInstrumentation';
import { getAssignmentAction } from '../rtvRules';
import type { ActionNames, RTVTask } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';

/** The job that the screen was opened for. */
export function useOpenJob() {
  const { params } = useRouteWrapper<typeof ScreenNames.RTV_JOB_DETAILS_SCREEN>();
  const {
    jobId = EMPTY_STRING,
    sellerName = EMPTY_STRING,
    sellerId = EMPTY_STRING,
    category = EMPTY_STRING,
    version = EMPTY_STRING,
  } = params;
  return { jobId, sellerName, sellerId, category, version };
}

interface Outcome {
  success: boolean;
  message: string;
  [detail: string]: unknown;
}

/** Tells analytics and monitoring what becomes of the job's tasks. */
export function useTaskEvents() {
  const { jobId, sellerName, sellerId, category } = useOpenJob();
  const { user } = useRTVViewModel();

  const sendTaskEvent = (
    actionName: ActionNames,
    tasks: RTVTask[],
    outcome: Outcome,
    contextsMessage: string = outcome.message,
  ) =>
    createScreenEvents(Screens.RTV_JOB_DEAILS_SCREEEN, jobId).logClick(getAssignmentAction(actionName), {
      taskInfo: getMultipleTasksInstrumentationData(tasks),
      jobId,
      sellerName,
      sellerId,
      user_id: user?.id,
      user_name: user?.name,
      user_role: user?.role,
      category,
      contextsMessage,
      ...outcome,
    });

  const reportFailure = (
    eventName: string,
    error: string,
    details: object = {},
    screen: string = Screens.RTV_JOB_DEAILS_SCREEEN,
  ) => createScreenEvents(screen).recordFailure(eventName, error, { jobId, ...details });

  return { sendTaskEvent, reportFailure };
}

import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { Live } from '@/core/requests/useRequest';
import { EMPTY_STRING } from '@/core/texts/texts';
import { INSTRUMENTATION } from '../analytics';
import { getReuestPayloadForUpdateJob } from '../rtvRules';
import { ActionNames } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';
import { type JobPage, without } from './jobPage';
import { useOpenJob, useTaskEvents } from './useTaskEvents';

/** Ends a job by asking for its delivery challan. */
export function useJobCompletion({ setOverlay, setAlert, refetch }: JobPage) {
  const navigation = useNavigationWrapper();
  const { jobId, version, sellerName, sellerId, category } = useOpenJob();
  const { completeJob } = useRTVViewModel();
  const { sendTaskEvent, reportFailure } = useTaskEvents();

  return async (live: Live, fullyCompleteTask: boolean) => {
    const details = { sellerName, sellerId, category, fullyCompleteTask };
    const sendOutcome = (success: boolean, message: string) =>
      sendTaskEvent(ActionNames.COMPLETE, [], { success, message, ...details }, EMPTY_STRING);
    const outcome = await completeJob(
      getReuestPayloadForUpdateJob(jobId, version),
      live((data) => {
        setOverlay(without('completion'));
        const challanId = data?.challan_id ?? EMPTY_STRING;
        navigation.navigate(ScreenNames.RTV_INVOICE_GENERATED_SCREEN, { challanId });
        sendOutcome(true, INSTRUMENTATION.JOB_COMPLETED);
      }),
      live((message) => {
        setOverlay(without('completion'));
        setAlert({ message });
        sendOutcome(false, message || INSTRUMENTATION.JOB_COMPLETED_FAILED);
        reportFailure(
          NR_EVENT_NAMES.RTV_UPDATE_LOADER_JOB_FAILURE,
          message,
          details,
          Screens.RTV_INPUT_SCREEN,
        );
      }),
    );
    // Somebody else may have changed the job. The next press needs its present tasks.
    if (outcome === false) live(refetch)();
  };
}

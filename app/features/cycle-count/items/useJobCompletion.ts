import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { ScreenEvents } from '@/core/logging/screenEvents';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import { SUCCESS_IMPRESSION_DURATION } from '../constants';
import { getCompleteJobPayload } from '../cycleCountRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError, recordCountFailure } from '../recordCountFailure';
import { MODAL_TITLE } from '../texts';
import type { ECycleCountFilterTag } from '../types';
import { useCycleCountViewModel } from '../useCycleCountViewModel';

const TOAST_DURATION = 10000;

interface JobCompletion {
  jobId: string;
  filterTag: ECycleCountFilterTag;
  logImpression: ScreenEvents['logImpression'];
  /** What every event of the screen tells. */
  common: object;
  onFailed: (title: string) => void;
  /** Once the worker has seen that it is done. */
  onDone: () => void;
}

/** Closes the count of a location. */
export function useJobCompletion({
  jobId,
  filterTag,
  logImpression,
  common,
  onFailed,
  onDone,
}: JobCompletion) {
  const { dispatch } = useCycleCountViewModel();
  const [showSuccessPopup, setShowSuccessPopup] = useState(false);

  // The worker can't leave while this is sent. If he leaves while the version is fetched, nothing is sent.
  const completion = useRequest((live, jobVersion?: number) => {
    const jobPayload = getCompleteJobPayload(jobId, filterTag, jobVersion);
    return CycleCountRepository.completeCycleCountJob(
      dispatch,
      live(() => {
        setShowSuccessPopup(true);
        logImpression(ObjectNames.COMPLETE_JOB_SUCCESS, { ...common, jobVersion, jobPayload });
      }),
      live((errMsg, answer) => {
        onFailed(errMsg || MODAL_TITLE.FAILED_TO_COMPLETE_JOB);
        logImpression(ObjectNames.FAILED_TO_COMPLETE_JOB, {
          errMsg,
          error: describeError(answer.error),
          ...common,
          jobVersion,
          jobPayload,
        });
        recordCountFailure({
          eventName: NR_EVENT_NAMES.COMPLETE_JOB_FAILURE,
          screen: ScreenNamesForInstrumentation.CYCLE_COUNT_ITEM_LISTING_PAGE,
          data: { jobId, jobVersion },
          message: errMsg,
          answer,
        });
      }),
      jobPayload,
    );
  });

  const { run: completeJob, isLoading: isCompletingJob } = useRequest(async (live) => {
    const fetched = await CycleCountRepository.fetchJobByJobId(
      dispatch,
      () => undefined,
      live((errMsg, { error }) => {
        BottomSnackBar(errMsg || MODAL_TITLE.FAILED_TO_FETCH_SINGLE_JOB, TOAST_DURATION);
        logImpression(ObjectNames.FAILED_TO_FETCH_JOB_DETAILS, {
          errMsg,
          error: describeError(error),
          ...common,
        });
      }),
      jobId,
    );
    if (fetched && live.isOpen()) await completion.run(fetched.data?.version);
  });

  useScreenTimeout(() => {
    logImpression(ObjectNames.JOB_COMPLETE_SUCCESS_POPUP, common);
    onDone();
  }, showSuccessPopup && SUCCESS_IMPRESSION_DURATION);

  return { completeJob, isCompletingJob, isSending: completion.isLoading, showSuccessPopup };
}

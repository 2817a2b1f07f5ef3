import { useCallback, useState } from 'react';
import {
  Defaults,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { toggleDrawer, useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { type FetchReason, useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import type { Live } from '@/core/requests/useRequest';
import { EMPTY_STRING } from '@/core/texts/texts';
import { withoutNulls } from '@/core/utils/received';
import { getJobsInstrumentationData } from '../rtvInstrumentation';
import { RTV_ERROR_TEXTS } from '../texts';
import type { RTVJob } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';

interface RTVJobs {
  isError: boolean;
  errorMsg: string;
  /** The jobs of the last successful answer. */
  data: RTVJob[] | null;
}

const NO_ANSWER_YET: RTVJobs = { isError: false, errorMsg: EMPTY_STRING, data: null };

const eventsOf = (context: string = Defaults.CONTEXT) =>
  createScreenEvents(Screens.RTV_HOME_SCREEEN, context);

const stay = () => true;

export function useRTVHomeController() {
  const navigation = useNavigationWrapper();
  const { ongoingTask, user, getAllRTVJobs, fetchInProgressTasks } = useRTVViewModel();
  const [jobs, setJobs] = useState(NO_ANSWER_YET);

  const inHand = useFetchOnFocus(() => fetchInProgressTasks());
  const fetchJobs = (live: Live, reason: FetchReason) =>
    getAllRTVJobs(
      live(({ data }) => setJobs({ ...NO_ANSWER_YET, data: data ?? [] })),
      live((errorMsg) => {
        if (reason === 'poll') return;
        setJobs((current) => ({ ...current, isError: true, errorMsg }));
        eventsOf().recordFailure(
          NR_EVENT_NAMES.RTV_ASSIGN_TASK_FAILURE,
          errorMsg || RTV_ERROR_TEXTS.NO_JOB_MATCH_IN_STORE,
        );
      }),
    );
  const list = useFetchOnFocus(fetchJobs, { hasRetry: true });
  // Nobody may begin a task before it is known whether another is in hand.
  const isLoading = list.isLoading || (inHand.isFirst && !ongoingTask && !jobs.isError);
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.RTV_HOME);
  useHardwareBackHandler(stay);

  const toggleSideDrawer = useCallback(() => {
    toggleDrawer();
    eventsOf().logClick(ObjectNames.SIDEBAR_CLICKED);
  }, []);

  const navigateToRTVJobDetails = (jobId: string, sellerName: string, job: RTVJob) => {
    const details = getJobsInstrumentationData(job);
    const { vendor_id: sellerId, category } = withoutNulls(details.job_details);
    const { version } = withoutNulls(job);
    navigation.navigate(ScreenNames.RTV_JOB_DETAILS_SCREEN, {
      jobId,
      sellerName,
      sellerId,
      category,
      version,
    });
    eventsOf(jobId || category || EMPTY_STRING).logClick(ObjectNames.JOB_SELECTION, {
      ...details,
      user_id: user?.id,
      ongoingTaskId: ongoingTask?.task_id ?? EMPTY_STRING,
      user_name: user?.name,
      user_role: user?.role,
      sellerId,
      version,
    });
  };

  return {
    ongoingTask,
    rtvJobsState: { ...jobs, isLoading },
    tryAgain: inHand.tryAgain,
    reloadHandler: () => {
      inHand.fetch();
      list.fetch();
    },
    toggleSideDrawer,
    navigateToRTVJobDetails,
  };
}

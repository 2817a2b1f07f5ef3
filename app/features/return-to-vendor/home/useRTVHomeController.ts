import { useCallback, useState } from 'react';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { LOAD_TIME_PAGES, recordNREvent, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { toggleDrawer, useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import type { Live } from '@/core/requests/useRequest';
import { EMPTY_STRING } from '@/core/texts/texts';
import { withoutNulls } from '@/core/utils/received';
import { useHardwareBackHandler } from '@/core/utils/timerHooks';
import { getJobsInstrumentationData } from '../rtvInstrumentation';
import { RTV_ERROR_TEXTS } from '../texts';
import type { RTVJob } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';

interface RTVJobs {
  isError: boolean;
  errorMsg: string;
  /** Those of the last good answer. */
  data: RTVJob[] | null;
}

const NO_ANSWER_YET: RTVJobs = { isError: false, errorMsg: EMPTY_STRING, data: null };

const logClick = (objectName: string, details: { context?: string; value?: object } = {}) =>
  recordGTMEvent({
    [Keys.SCREEN_NAME]: Screens.RTV_HOME_SCREEEN,
    [Keys.EVENT]: EventNames.CLICK,
    [Keys.OBJECT_NAME]: objectName,
    ...(details.context !== undefined && { [Keys.CONTEXT]: details.context }),
    ...(details.value && { [Keys.OBJECT_VALUE]: details.value }),
  });

const stay = () => true;

export function useRTVHomeController() {
  const navigation = useNavigationWrapper();
  const { ongoingTask, user, getAllRTVJobs, fetchInProgressTasks } = useRTVViewModel();
  const [jobs, setJobs] = useState(NO_ANSWER_YET);

  const fetchAll = (live: Live) => {
    fetchInProgressTasks();
    return getAllRTVJobs(
      live(({ data }) => setJobs({ ...NO_ANSWER_YET, data: data ?? [] })),
      live((errorMsg) => {
        setJobs((current) => ({ ...current, isError: true, errorMsg }));
        recordNREvent({
          eventName: NR_EVENT_NAMES.RTV_ASSIGN_TASK_FAILURE,
          error: errorMsg || RTV_ERROR_TEXTS.NO_JOB_MATCH_IN_STORE,
          screen: Screens.RTV_HOME_SCREEEN,
        });
      }),
    );
  };
  const { isLoading, fetch: reloadHandler } = useFetchOnFocus(fetchAll);
  // Measured up to the first display, not until the jobs are there.
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.RTV_HOME, false);
  useHardwareBackHandler(stay);

  const toggleSideDrawer = useCallback(() => {
    toggleDrawer();
    logClick(ObjectNames.SIDEBAR_CLICKED);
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
    logClick(ObjectNames.JOB_SELECTION, {
      context: jobId || category || EMPTY_STRING,
      value: {
        ...details,
        user_id: user?.id,
        ongoingTaskId: ongoingTask?.task_id ?? EMPTY_STRING,
        user_name: user?.name,
        user_role: user?.role,
        sellerId,
        version,
      },
    });
  };

  return {
    ongoingTask,
    rtvJobsState: { ...jobs, isLoading },
    reloadHandler,
    toggleSideDrawer,
    navigateToRTVJobDetails,
  };
}

import { useMemo, useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import {
  navigate,
  replaceCurrentScreen,
  resetNavigation,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { jobsSelector } from '@/task-service/jobs/jobsSelectors';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '../../analytics';
import { partiallyCompleteJob } from '../../inwardingTaskService';
import { INWARDING_ERROR_TEXTS } from '../../texts';
import { useLpnSummary } from '../../useLpnSummary';
import { createManagerEvents } from '../managerEvents';
import { useManagerViewModel } from '../useManagerViewModel';
import { useTaskListFetch } from '../useTaskListFetch';
import { getPartialJobCompleteReqBody, type ManagerReviewRow } from './managerReviewRules';

export function useInwardingManagerReviewScreenController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_MANAGER_REVIEW_SCREEN>();
  const { title, subtitle: subTitle, jobId, version, isGamma, isPRTimerExpired } = params;
  const { taskSummary, completeJob, clearInwardingState, dispatch } = useManagerViewModel();
  const lpnSummary = useLpnSummary(jobId);
  const job = useSelectorWrapper((state) => jobsSelector(state, jobId));
  const events = useMemo(() => createManagerEvents(Screens.MANAGER_REVIEW_SCREEN, jobId), [jobId]);
  const [showLpnDetailView, setShowLpnDetailView] = useState(false);
  const details = { taskSummary, ...params, lpnSummary };

  const { fetch, hasAnswer, ...list } = useTaskListFetch({
    query: { jobId, includeOnlyTasksSummary: true, includeLpnSummary: true },
    clearsSummary: true,
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_LOAD_SUMMARY,
    events,
    getDetails: (shouldPullRefresh) => ({ shouldPullRefresh, ...details }),
    monitored: { jobId, lpnSummary },
  });

  const completeOrdinaryJob = (live: Live) =>
    completeJob(
      jobId,
      version,
      live(() => {
        events.logImpression(ObjectNames.JOB_COMPLETE_SUCCESS, details);
        resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
      }),
      live(
        events.tellFailure(INWARDING_ERROR_TEXTS.FAILED_TO_COMPLETE_JOB, {
          eventName: NR_EVENT_NAMES.COMPLETE_JOB_FAILURE,
          data: details,
          objectName: ObjectNames.JOB_COMPLETE_ERROR,
          details,
        }),
      ),
    );

  /** For a gamma job (a shipment of several invoices). The next screen settles what the store sends back. */
  const handOverToPurchaseReturn = (live: Live) =>
    partiallyCompleteJob(
      getPartialJobCompleteReqBody(jobId, version, job),
      live(() => {
        replaceCurrentScreen(ScreenNames.RAISE_PR_SCREEN, { jobId });
        clearInwardingState();
        events.logImpression(ObjectNames.PARTIALLY_JOB_COMPLETE_SUCCESS, details);
      }),
      live(
        events.tellFailure(INWARDING_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPLETE_JOB, {
          eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_JOB_FAILURE,
          data: details,
          objectName: ObjectNames.PARTIALLY_JOB_COMPLETE_ERROR,
          details,
        }),
      ),
      dispatch,
    );

  const completion = useRequest(
    async (live) => {
      const outcome = await (isGamma ? handOverToPurchaseReturn(live) : completeOrdinaryJob(live));
      // Others may have changed the job or its tasks, so the counts on the page are read again.
      if (outcome === false) live(fetch)('change');
    },
    { subject: jobId },
  );
  const isJobBeingCompleted = completion.isLoading;

  const onBackPress = () => {
    if (isJobBeingCompleted) return true;
    close();
    clearInwardingState();
    events.logClick(ObjectNames.GO_BACK_HANDLER, { taskSummary, isJobBeingCompleted, ...params });
    return true;
  };
  useHardwareBackHandler(onBackPress);

  return {
    title,
    subTitle,
    isPRTimerExpired,
    taskSummary,
    lpnSummary,
    ...list,
    showTaskSummary: hasAnswer,
    isJobBeingCompleted,
    showLpnDetailView,
    onBackPress,
    fetchList: () => fetch('visit'),

    onRefresh() {
      fetch('refresh');
      events.logClick(ObjectNames.PULL_TO_REFRESH, { taskSummary, ...params });
    },

    navigateTo(reviewData: ManagerReviewRow) {
      navigate(ScreenNames.INWARDING_MANAGER_TASK_LIST_SCREEN, { ...reviewData, jobId });
      events.logClick(ObjectNames.TAB_CLICK_NAVIGATION, { reviewData, ...details });
    },

    markJobAsComplete() {
      events.logClick(ObjectNames.COMPLETE_INWARDING_CTA, details);
      completion.run();
    },

    toggleLpnListView(show: boolean) {
      if (show) events.logClick(ObjectNames.LPN_TASK_LIST_VIEW, details);
      setShowLpnDetailView(show);
    },
  };
}

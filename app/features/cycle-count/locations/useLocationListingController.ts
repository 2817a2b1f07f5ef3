import { useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import { navigateScreen, resetNavigation, toggleDrawer } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { openNewWork } from '@/task-service/tasks/ongoingTaskService';
import { JobType } from '@/task-service/tasks/taskVocabulary';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import { CC_JOBS_POLLING_INTERVAL, initialSelectedLocation } from '../constants';
import {
  getFilterTag,
  getJobByMatchingLocationId,
  getModalDataFromOngoingTask,
  transformCycleCountJobs,
} from '../cycleCountRules';
import { CycleCountRepository } from '../cycleCountService';
import { lookUpLocation } from '../lookUpLocation';
import { describeError } from '../recordCountFailure';
import { CYCLE_COUNT_TEXTS, MODAL_CTA, MODAL_TITLE } from '../texts';
import { type CycleCountJobsByReason, ELocationListModalType } from '../types';
import { useCycleCountEvents } from '../useCycleCountEvents';
import { useCycleCountViewModel } from '../useCycleCountViewModel';
import { useIsAppInBackground } from './useIsAppInBackground';

const TOAST_DURATION = 10000;
const NO_MODAL = { modalTitle: '', modalType: ELocationListModalType.NONE, modalCTA: '' };
type Modal = { modalTitle: string; modalType: ELocationListModalType; modalCTA: string };

const goHome = () => resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);

export function useLocationListingController() {
  const close = useClose();
  const {
    dispatch,
    tid,
    storeId,
    allOngoingTasks,
    fetchInProgressTasks,
    userSelectedAuditTaskType,
    isCycleCountAuditFlowActive,
  } = useCycleCountViewModel();
  const isAppInBackground = useIsAppInBackground();
  const [jobs, setJobs] = useState<CycleCountJobsByReason | null>(null);
  const [shouldPollJobs, setShouldPollJobs] = useState(false);
  const [selectedLocation, setSelectedLocation] = useState(initialSelectedLocation);
  const [modalState, setModalState] = useState<Modal>(NO_MODAL);

  const { logClick, logImpression } = useCycleCountEvents(
    ScreenNamesForInstrumentation.CYCLE_COUNT_LOCATION_LISTING_PAGE,
  );
  const audit = { userSelectedAuditTaskType, isCycleCountAuditFlowActive };

  const doesJobExist = jobs !== null && Object.keys(jobs).length > 0;
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.CYCLE_COUNT_HOME);

  const showModal = (modalTitle: string, modalType: ELocationListModalType, modalCTA: string) => {
    setModalState({ modalTitle, modalType, modalCTA });
    logImpression(ObjectNames.ALERT_MODAL, { modalTitle, modalType, ...audit });
  };
  const refuseScan = (title: string) =>
    showModal(title, ELocationListModalType.LOCATION_QR_SCAN, MODAL_CTA.OKAY_GOT_IT);

  const filterTag = getFilterTag(isCycleCountAuditFlowActive, userSelectedAuditTaskType);
  // Another audit changes what there is to count, as does a task that was begun or ended.
  const countable = `${filterTag} ${allOngoingTasks.length}`;
  const {
    isFocused,
    isLoading: isFetchingJobs,
    isRefreshing,
    hasFailed,
    fetch: fetchJobs,
  } = useFetchOnFocus(
    async (live, reason) => {
      if (reason === 'visit') setJobs(null);
      const answer = await CycleCountRepository.getJobsForCycleCount(
        JobType.JOB_TYPE_CYCLE_COUNT,
        dispatch,
        live(({ data }) => {
          const groups = transformCycleCountJobs(data);
          const doesJobsExist = Object.keys(groups).length > 0;
          setJobs(groups);
          setShouldPollJobs(!doesJobsExist);
          logImpression(ObjectNames.LOCATION_LIST, { doesJobsExist, ...audit });
        }),
        live((message, { error }) => {
          logImpression(ObjectNames.FETCH_LOCATIONS_FAILED, {
            errMsg: message || CYCLE_COUNT_TEXTS.FAILED_TO_LOAD_LOCATIONS,
            error: describeError(error),
            ...audit,
          });
          if (reason !== 'poll') BottomSnackBar(describeError(error, message), TOAST_DURATION);
        }),
        filterTag,
      );
      // Nobody waits for a poll, and the next one may succeed.
      if (!answer && reason === 'poll') return answer;
      live(() => {
        if (!answer) setJobs(null);
        setSelectedLocation(initialSelectedLocation);
      })();
      return answer;
    },
    { subject: countable, pollEvery: shouldPollJobs && CC_JOBS_POLLING_INTERVAL, hasRetry: true },
  );

  useFetchOnFocus(
    (live) =>
      fetchInProgressTasks(
        live((task) => {
          if (task) logImpression(ObjectNames.ONGOING_TASK_ALREADY_EXISTS, { ongoingTask: task, ...audit });
        }),
      ),
    { subject: countable },
  );

  // A task that the app knows already shows at once, without waiting for the answer to the request above.
  const [ongoingTask] = allOngoingTasks;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each visit tells of each task once
  useEffect(() => {
    if (!isFocused) return;
    if (ongoingTask) {
      const { modalTitle, modalCTA } = getModalDataFromOngoingTask(ongoingTask);
      showModal(modalTitle, ELocationListModalType.ONGOING_TASK, modalCTA);
    } else {
      setModalState((now) => (now.modalType === ELocationListModalType.ONGOING_TASK ? NO_MODAL : now));
    }
  }, [isFocused, ongoingTask]);

  useEffect(() => setShouldPollJobs(!isAppInBackground), [isAppInBackground]);

  const lookup = useRequest(
    (live, qrCode: string) =>
      lookUpLocation({
        qrCode,
        tid,
        storeId,
        dispatch,
        onRefused: live(refuseScan),
        onFailed: live((errMsg, { error }) =>
          logImpression(ObjectNames.QR_CODE_LOOKUP_FAILED, { errMsg, error: describeError(error), ...audit }),
        ),
        onLocation: live((locationId) => {
          const matchedJob = getJobByMatchingLocationId(jobs, locationId);
          if (!matchedJob.job_payload) {
            refuseScan(MODAL_TITLE.LOCATION_NOT_ALLOWED);
            return;
          }
          const location = {
            jobId: matchedJob.job_id ?? '',
            locationId,
            jobVersion: matchedJob.version || -1,
          };
          dispatch(openNewWork(() => navigateScreen(ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN, location)));
          logImpression(ObjectNames.LOCATION_VALIDATED, {
            matchedJob,
            scannedLocationId: locationId,
            ...audit,
          });
        }),
      }),
    // The answer is dropped if the worker has left the page meanwhile, or has another task to resume.
    { subject: isFocused && modalState.modalType !== ELocationListModalType.ONGOING_TASK },
  );

  const onLocationQRScanned = (qrCode: string) => {
    logImpression(ObjectNames.LOCATION_QR_SCANNED, { qrCode, isFetchingJobs, doesJobExist, ...audit });
    lookup.run(qrCode);
  };

  const resumeCounting = () => {
    if (!ongoingTask) return;
    navigateScreen(ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN, {
      taskId: ongoingTask.task_id,
      jobId: ongoingTask.job_id,
      hasNavigatedFromResumeTask: true,
    });
    logClick(ObjectNames.RESUME_COUNTING, { ongoingTask, ...audit });
  };

  const handleCloseModal = () => {
    if (modalState.modalCTA === MODAL_CTA.RESUME_COUNTING) resumeCounting();
    else if (modalState.modalType === ELocationListModalType.ONGOING_TASK) {
      goHome();
      logClick(ObjectNames.GO_TO_HOME, '');
    }
    showModal(NO_MODAL.modalTitle, NO_MODAL.modalType, NO_MODAL.modalCTA);
  };

  const handleLocationSelect = (jobId: string, locationId = '', jobVersion = -1) => {
    const location = { jobId, locationId, jobVersion };
    setSelectedLocation(location);
    logClick(ObjectNames.SELECTED_LOCATION, { ...location, ...audit });
  };

  const handleCTAOnLocationSelect = () => {
    dispatch(
      openNewWork(() => navigateScreen(ScreenNames.SCAN_CYCLE_COUNT_LOCATION_SCREEN, selectedLocation)),
    );
    logClick(ObjectNames.START_COUNTING, { selectedLocation, ...audit });
  };

  const onLocationListRefresh = () => {
    setSelectedLocation(initialSelectedLocation);
    fetchJobs();
    logClick(ObjectNames.PULL_TO_REFRESH_LIST, '');
  };

  const fetchJobsAgain = () => {
    fetchJobs('visit');
    logClick(ObjectNames.FETCH_JOBS_AGAIN, '');
  };

  const onHeaderAction = () => {
    if (isCycleCountAuditFlowActive) close();
    else if (!isFetchingJobs) {
      toggleDrawer();
      logClick(ObjectNames.TOGGLE_SIDE_DRAWER, '');
    }
  };

  useHardwareBackHandler(() => {
    if (isCycleCountAuditFlowActive) close();
    else goHome();
    return true;
  });

  return {
    userSelectedAuditTaskType,
    isCycleCountAuditFlowActive,
    jobs,
    doesJobExist,
    isFetchingJobs,
    isLocationListRefreshing: isRefreshing,
    isCheckingLocation: lookup.isLoading,
    shouldAllowScanning:
      isFocused && doesJobExist && !isFetchingJobs && !lookup.isLoading && !modalState.modalTitle,
    selectedLocation,
    hasFailed,
    modalState,
    onLocationQRScanned,
    handleCloseModal,
    handleLocationSelect,
    handleCTAOnLocationSelect,
    onLocationListRefresh,
    fetchJobsAgain,
    onHeaderAction,
  };
}

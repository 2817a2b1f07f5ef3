import { useCallback, useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { LOAD_TIME_PAGES, useCaptureNativePageLoadTime } from '@/core/logging/monitorEvents';
import {
  navigateScreen,
  resetNavigation,
  toggleDrawer,
  useIsFocusedWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { useHardwareBackHandler, useInterval } from '@/core/utils/timerHooks';
import { JobType } from '@/features/loader/tasks/taskVocabulary';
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
/** Who waits for the list: nobody during a poll. */
type Fetch = 'open' | 'refresh' | 'poll';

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
  const isFocused = useIsFocusedWrapper();
  const isAppInBackground = useIsAppInBackground();
  const [jobs, setJobs] = useState<CycleCountJobsByReason | null>(null);
  const [fetching, setFetching] = useState<Fetch | null>(null);
  const [shouldPollJobs, setShouldPollJobs] = useState(false);
  const [selectedLocation, setSelectedLocation] = useState(initialSelectedLocation);
  const [errorMsg, setErrorMsg] = useState('');
  const [modalState, setModalState] = useState<Modal>(NO_MODAL);

  const sendEvent = useCycleCountEvents(ScreenNamesForInstrumentation.CYCLE_COUNT_LOCATION_LISTING_PAGE);
  const report = (objectName: string, details: object, event?: string) =>
    sendEvent(objectName, { ...details, userSelectedAuditTaskType, isCycleCountAuditFlowActive }, event);
  const reportClick = (objectName: string) => sendEvent(objectName, '', EventNames.CLICK);

  const doesJobExist = jobs !== null && Object.keys(jobs).length > 0;
  const isFetchingJobs = fetching === 'open' || fetching === 'refresh';
  useCaptureNativePageLoadTime(LOAD_TIME_PAGES.CYCLE_COUNT_HOME, isFetchingJobs);

  const showModal = (modalTitle: string, modalType: ELocationListModalType, modalCTA: string) => {
    setModalState({ modalTitle, modalType, modalCTA });
    report(ObjectNames.ALERT_MODAL, { modalTitle, modalType });
  };
  const refuseScan = (title: string) =>
    showModal(title, ELocationListModalType.LOCATION_QR_SCAN, MODAL_CTA.OKAY_GOT_IT);

  const filterTag = getFilterTag(isCycleCountAuditFlowActive, userSelectedAuditTaskType);
  const jobsRequest = useRequest(
    async (live, reason: Fetch) => {
      setFetching(reason);
      await CycleCountRepository.getJobsForCycleCount(
        JobType.JOB_TYPE_CYCLE_COUNT,
        dispatch,
        live(({ data }) => {
          const groups = transformCycleCountJobs(data);
          const doesJobsExist = Object.keys(groups).length > 0;
          setJobs(groups);
          setErrorMsg('');
          setSelectedLocation(initialSelectedLocation);
          setShouldPollJobs(!doesJobsExist);
          report(ObjectNames.LOCATION_LIST, { doesJobsExist });
        }),
        live((message, { error }) => {
          report(ObjectNames.FETCH_LOCATIONS_FAILED, {
            errMsg: message || CYCLE_COUNT_TEXTS.FAILED_TO_LOAD_LOCATIONS,
            error: describeError(error),
          });
          // Nobody waits for a poll, and the next one may succeed.
          if (reason === 'poll') return;
          setJobs(null);
          setSelectedLocation(initialSelectedLocation);
          setErrorMsg(CYCLE_COUNT_TEXTS.FAILED_TO_LOAD_LOCATIONS);
          BottomSnackBar(describeError(error, message ?? ''), TOAST_DURATION);
        }),
        filterTag,
      );
      live(() => setFetching(null))();
    },
    { latest: true, subject: filterTag },
  );
  const { run: fetchJobs } = jobsRequest;

  const { run: checkOngoingTask } = useRequest(
    (live) =>
      fetchInProgressTasks(
        live((task) => {
          if (!task) {
            // What an earlier check found has ended meanwhile.
            setModalState((now) => (now.modalType === ELocationListModalType.ONGOING_TASK ? NO_MODAL : now));
            return;
          }
          const { modalTitle, modalCTA } = getModalDataFromOngoingTask(task);
          showModal(modalTitle, ELocationListModalType.ONGOING_TASK, modalCTA);
          report(ObjectNames.ONGOING_TASK_ALREADY_EXISTS, { ongoingTask: task });
        }),
      ),
    { latest: true },
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: another audit, or a task that was begun or ended, changes what there is to count
  useEffect(() => {
    if (!isFocused) return;
    setJobs(null);
    fetchJobs('open');
    checkOngoingTask();
  }, [isFocused, filterTag, allOngoingTasks.length, fetchJobs, checkOngoingTask]);

  useEffect(() => setShouldPollJobs(!isAppInBackground), [isAppInBackground]);
  useInterval(
    () => {
      if (!jobsRequest.isLoading) fetchJobs('poll');
    },
    isFocused && shouldPollJobs && CC_JOBS_POLLING_INTERVAL,
  );

  const lookup = useRequest(
    (live, qrCode: string) =>
      lookUpLocation({
        qrCode,
        tid,
        storeId,
        dispatch,
        onRefused: live(refuseScan),
        onFailed: live((errMsg, { error }) =>
          report(ObjectNames.QR_CODE_LOOKUP_FAILED, { errMsg, error: describeError(error) }),
        ),
        onLocation: live((locationId) => {
          const matchedJob = getJobByMatchingLocationId(jobs, locationId);
          if (!matchedJob.job_payload) {
            refuseScan(MODAL_TITLE.LOCATION_NOT_ALLOWED);
            return;
          }
          navigateScreen(ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN, {
            jobId: matchedJob.job_id ?? '',
            locationId,
            jobVersion: matchedJob.version || -1,
          });
          report(ObjectNames.LOCATION_VALIDATED, { matchedJob, scannedLocationId: locationId });
        }),
      }),
    // Who has gone on meanwhile doesn't want that label's items on coming back.
    { subject: isFocused },
  );

  const onLocationQRScanned = (qrCode: string) => {
    report(ObjectNames.LOCATION_QR_SCANNED, { qrCode, isFetchingJobs, doesJobExist });
    lookup.run(qrCode);
  };

  const goHome = () => resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);

  const resumeCounting = () => {
    const [ongoingTask] = allOngoingTasks;
    if (!ongoingTask) return;
    navigateScreen(ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN, {
      taskId: ongoingTask.task_id,
      jobId: ongoingTask.job_id,
      hasNavigatedFromResumeTask: true,
    });
    report(ObjectNames.RESUME_COUNTING, { ongoingTask }, EventNames.CLICK);
  };

  const handleCloseModal = () => {
    if (modalState.modalCTA === MODAL_CTA.RESUME_COUNTING) resumeCounting();
    else if (modalState.modalType === ELocationListModalType.ONGOING_TASK) {
      goHome();
      reportClick(ObjectNames.GO_TO_HOME);
    }
    showModal(NO_MODAL.modalTitle, NO_MODAL.modalType, NO_MODAL.modalCTA);
  };

  const handleLocationSelect = useCallback(
    (jobId: string, locationId = '', jobVersion = -1) => {
      const location = { jobId, locationId, jobVersion };
      setSelectedLocation(location);
      sendEvent(
        ObjectNames.SELECTED_LOCATION,
        { ...location, userSelectedAuditTaskType, isCycleCountAuditFlowActive },
        EventNames.CLICK,
      );
    },
    [sendEvent, userSelectedAuditTaskType, isCycleCountAuditFlowActive],
  );

  const handleCTAOnLocationSelect = () => {
    navigateScreen(ScreenNames.SCAN_CYCLE_COUNT_LOCATION_SCREEN, selectedLocation);
    report(ObjectNames.START_COUNTING, { selectedLocation }, EventNames.CLICK);
  };

  const onLocationListRefresh = () => {
    setSelectedLocation(initialSelectedLocation);
    fetchJobs('refresh');
    reportClick(ObjectNames.PULL_TO_REFRESH_LIST);
  };

  const fetchJobsAgain = () => {
    fetchJobs('open');
    reportClick(ObjectNames.FETCH_JOBS_AGAIN);
  };

  const onHeaderAction = () => {
    if (isCycleCountAuditFlowActive) close();
    else if (!isFetchingJobs) {
      toggleDrawer();
      reportClick(ObjectNames.TOGGLE_SIDE_DRAWER);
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
    isLocationListRefreshing: fetching === 'refresh',
    isCheckingLocation: lookup.isLoading,
    shouldAllowScanning:
      isFocused && doesJobExist && !isFetchingJobs && !lookup.isLoading && !modalState.modalTitle,
    selectedLocation,
    errorMsg,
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

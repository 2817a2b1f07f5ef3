import { useCallback, useEffect, useMemo, useState } from 'react';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import {
  navigateScreen,
  resetNavigation,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { getFailureCode } from '@/core/network/networkModule';
import { STATUS_CODE } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { useHardwareBackHandler } from '@/core/utils/timerHooks';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import { goToLocationList } from '../cycleCountNavigation';
import { getFilterTag, isAllItemPartialOrCompleteState, isAnyItemInCountedState } from '../cycleCountRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError, recordCountFailure } from '../recordCountFailure';
import { CYCLE_COUNT_TEXTS, MODAL_TITLE } from '../texts';
import {
  type CycleCountTask,
  EAuditTaskType,
  EItemCardPressHandlerTypes,
  ELoaderState,
  ENotFoundType,
} from '../types';
import { useCycleCountEvents } from '../useCycleCountEvents';
import { useCycleCountViewModel } from '../useCycleCountViewModel';
import { useJobCompletion } from './useJobCompletion';

const SCREEN = ScreenNamesForInstrumentation.CYCLE_COUNT_ITEM_LISTING_PAGE;
const { START_COUNTING, SCAN_AND_COUNT_MORE_ITEMS, NOT_FOUND } = EItemCardPressHandlerTypes;

interface NotFoundState {
  title: string;
  type: ENotFoundType;
}
const NOTHING_WRONG: NotFoundState = { title: '', type: ENotFoundType.DEFAULT };

export function useItemListController() {
  const close = useClose();
  const { user, dispatch, taskList, fetchTaskList, userSelectedAuditTaskType, isCycleCountAuditFlowActive } =
    useCycleCountViewModel();
  const { params = {} } = useRouteWrapper<typeof ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN>();
  const { jobId = '', locationId = '' } = params;
  const jobVersion = params.jobVersion || -1;
  const isFocused = useIsFocusedWrapper();
  const [currentTask, setCurrentTask] = useState<CycleCountTask | null>(null);
  const [isPulled, setPulled] = useState(false);
  /** Told apart from an alert, which must not take the empty list's button away. */
  const [isListEmpty, setListEmpty] = useState(false);
  const [notFoundState, setNotFoundState] = useState(NOTHING_WRONG);

  const filterTag = getFilterTag(isCycleCountAuditFlowActive, userSelectedAuditTaskType);
  const log = useCycleCountEvents(SCREEN);
  const audit = useMemo(
    () => ({ userSelectedAuditTaskType, isCycleCountAuditFlowActive }),
    [userSelectedAuditTaskType, isCycleCountAuditFlowActive],
  );
  const job = { jobId, jobVersion, locationId };
  const common = { ...job, ...audit };

  const list = useRequest(
    (live, showLoader: boolean) => {
      setPulled(!showLoader);
      return fetchTaskList(
        live((tasks) => {
          const doesTaskExist = tasks.length > 0;
          setListEmpty(!doesTaskExist);
          log(ObjectNames.FETCH_ITEM_LIST_SUCCESS, { showLoader, doesTaskExist, ...common });
          setNotFoundState((state) =>
            state.type === ENotFoundType.FAIL_TO_LOAD_LIST ? NOTHING_WRONG : state,
          );
        }),
        live((errMsg, { error }) => {
          const title = CYCLE_COUNT_TEXTS.UNABLE_TO_LOAD_ITEMS;
          setNotFoundState({ title, type: ENotFoundType.FAIL_TO_LOAD_LIST });
          log(ObjectNames.FAILED_TO_FETCH_TASK_LIST, { errMsg, error: describeError(error), ...common });
        }),
        jobId,
        filterTag,
      );
    },
    { latest: true, subject: jobId },
  );
  const { run: getSkuList } = list;
  useEffect(() => {
    if (isFocused) getSkuList(true);
  }, [isFocused, getSkuList]);

  const notFound = useRequest((live) => {
    const { task_id: taskId = '', version } = currentTask ?? {};
    log(ObjectNames.GO_FOR_PARTIAL_COMPLETE_TASK, common);
    return CycleCountRepository.partiallyCompleteCycleCountTask(
      taskId,
      version,
      dispatch,
      live(() => {
        getSkuList(true);
        setCurrentTask(null);
        log(ObjectNames.PARTIAL_COMPLETE_TASK_SUCCESS, common);
      }),
      live((errMsg, answer) => {
        const errStatusCode = getFailureCode(answer);
        setNotFoundState(
          errStatusCode === STATUS_CODE.FAILED_PRECONDITION_CODE
            ? { title: errMsg || MODAL_TITLE.ITEM_ON_HOLD, type: ENotFoundType.ITEM_ONHOLD_POPUP }
            : {
                title: errMsg || MODAL_TITLE.FAILED_TO_CONFIRM_TASK,
                type: ENotFoundType.API_ERROR_PARTIAL_JOB,
              },
        );
        const failure = { errMsg, error: describeError(answer.error), errStatusCode };
        log(ObjectNames.FAILED_PARTIAL_COMPLETE, { ...failure, ...job, taskId: taskId || '-', ...audit });
        recordCountFailure({
          eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
          screen: SCREEN,
          data: { jobId, taskId: taskId || '-' },
          message: errMsg,
          answer,
        });
      }),
    );
  });

  const confirmItemNotFound = (confirm: boolean) => {
    log(ObjectNames.CONFIRM_TASK, { confirm, ...common }, EventNames.CLICK);
    if (confirm) notFound.run();
    else setCurrentTask(null);
  };

  const handleItemCardAction = useCallback(
    (action: EItemCardPressHandlerTypes, task?: CycleCountTask) => {
      log(ObjectNames.ITEM_CARD_ACTION, { action, locationId, jobId, jobVersion, task, ...audit });
      if (task?.task_payload?.isDisabled) return;
      if (action === NOT_FOUND && task) setCurrentTask(task);
      if (action === START_COUNTING || action === SCAN_AND_COUNT_MORE_ITEMS) {
        navigateScreen(ScreenNames.SCAN_CYCLE_COUNT_ITEM_SCREEN, {
          itemCountFlow: action,
          locationId,
          jobId,
          selectedTaskId: task?.task_id ?? '',
        });
      }
    },
    [log, locationId, jobId, jobVersion, audit],
  );

  const goBackHandler = () => goToLocationList(isCycleCountAuditFlowActive);
  useHardwareBackHandler(() => {
    goBackHandler();
    return true;
  });

  const { completeJob, isCompletingJob, showSuccessPopup } = useJobCompletion({
    jobId,
    filterTag,
    log,
    common,
    onFailed: (title) => setNotFoundState({ title, type: ENotFoundType.API_ERROR_COMPLETE_JOB }),
    onDone: goBackHandler,
  });

  const isBusy = notFound.isLoading || isCompletingJob || showSuccessPopup || (list.isLoading && !isPulled);
  const refreshState = list.isLoading ? ELoaderState.PULL_REFRESH_LOADER : ELoaderState.DEFAULT;

  return {
    user,
    taskList,
    locationId,
    currentTask,
    notFoundState,
    isListEmpty,
    loadingState: isBusy ? ELoaderState.TRANSPARENT_LOADER : refreshState,
    isAllItemCountedOrPartial: isAllItemPartialOrCompleteState(taskList),
    isAnyItemCounted: isAnyItemInCountedState(taskList),
    shouldShowBatchCount:
      isCycleCountAuditFlowActive && userSelectedAuditTaskType === EAuditTaskType.BATCH_AUDIT,
    showItemNotFoundModal: currentTask !== null,
    isOnHold: notFoundState.type === ENotFoundType.ITEM_ONHOLD_POPUP,
    showSuccessPopup,
    handleItemCardAction,
    confirmItemNotFound,
    completeJob,
    close,
    goBackHandler,
    setRefreshState: () => {
      getSkuList(false);
      log(ObjectNames.PULL_TO_REFRESH_LIST, common);
    },
    closeOkAlertModal: () => {
      setNotFoundState(NOTHING_WRONG);
      log(ObjectNames.ALERT_MODAL_CLOSE, common, EventNames.CLICK);
    },
    navigateToHome: () => {
      resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
      log(ObjectNames.SAVE_PROGRESS_FOR_LATER, common, EventNames.CLICK);
    },
  };
}

import { useCallback, useMemo, useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { navigateScreen, resetNavigation, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { getFailureCode } from '@/core/network/networkModule';
import { STATUS_CODE } from '@/core/network/networkTypes';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import { goToLocationList } from '../cycleCountNavigation';
import {
  getFilterTag,
  getSelectedTaskById,
  isAllItemPartialOrCompleteState,
  isAnyItemInCountedState,
} from '../cycleCountRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError, recordCountFailure } from '../recordCountFailure';
import { MODAL_TITLE } from '../texts';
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
  const [currentTask, setCurrentTask] = useState<CycleCountTask | null>(null);
  /** Not part of `notFoundState`: an alert there would take the empty list's button away. */
  const [isListEmpty, setListEmpty] = useState(false);
  const [notFoundState, setNotFoundState] = useState(NOTHING_WRONG);

  const filterTag = getFilterTag(isCycleCountAuditFlowActive, userSelectedAuditTaskType);
  const { logClick, logImpression } = useCycleCountEvents(SCREEN);
  const audit = useMemo(
    () => ({ userSelectedAuditTaskType, isCycleCountAuditFlowActive }),
    [userSelectedAuditTaskType, isCycleCountAuditFlowActive],
  );
  const job = { jobId, jobVersion, locationId };
  const common = { ...job, ...audit };

  const list = useFetchOnFocus(
    (live, reason) => {
      const showLoader = reason !== 'refresh';
      return fetchTaskList(
        live((tasks) => {
          const doesTaskExist = tasks.length > 0;
          setListEmpty(!doesTaskExist);
          logImpression(ObjectNames.FETCH_ITEM_LIST_SUCCESS, { showLoader, doesTaskExist, ...common });
        }),
        live((errMsg, { error }) => {
          if (reason === 'poll') return;
          logImpression(ObjectNames.FAILED_TO_FETCH_TASK_LIST, {
            errMsg,
            error: describeError(error),
            ...common,
          });
        }),
        jobId,
        filterTag,
      );
    },
    { subject: jobId, hasRetry: true },
  );

  const notFound = useRequest((live) => {
    const taskId = currentTask?.task_id ?? '';
    const { version } = getSelectedTaskById(taskList, taskId);
    logImpression(ObjectNames.GO_FOR_PARTIAL_COMPLETE_TASK, common);
    return CycleCountRepository.partiallyCompleteCycleCountTask(
      taskId,
      version,
      dispatch,
      live(() => {
        list.fetch('change');
        setCurrentTask(null);
        logImpression(ObjectNames.PARTIAL_COMPLETE_TASK_SUCCESS, common);
      }),
      live((errMsg, answer) => {
        const errStatusCode = getFailureCode(answer);
        // The task may have changed meanwhile, or other work may hold it.
        if (answer.status) list.fetch('change');
        setNotFoundState(
          errStatusCode === STATUS_CODE.FAILED_PRECONDITION_CODE
            ? { title: errMsg || MODAL_TITLE.ITEM_ON_HOLD, type: ENotFoundType.ITEM_ONHOLD_POPUP }
            : {
                title: errMsg || MODAL_TITLE.FAILED_TO_CONFIRM_TASK,
                type: ENotFoundType.API_ERROR_PARTIAL_JOB,
              },
        );
        const failure = { errMsg, error: describeError(answer.error), errStatusCode };
        logImpression(ObjectNames.FAILED_PARTIAL_COMPLETE, {
          ...failure,
          ...job,
          taskId: taskId || '-',
          ...audit,
        });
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
    logClick(ObjectNames.CONFIRM_TASK, { confirm, ...common });
    if (confirm) notFound.run();
    else setCurrentTask(null);
  };

  const handleItemCardAction = useCallback(
    (action: EItemCardPressHandlerTypes, task?: CycleCountTask) => {
      logImpression(ObjectNames.ITEM_CARD_ACTION, { action, locationId, jobId, jobVersion, task, ...audit });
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
    [logImpression, locationId, jobId, jobVersion, audit],
  );

  const leave = () => goToLocationList(isCycleCountAuditFlowActive);
  const { completeJob, isCompletingJob, isSending, showSuccessPopup } = useJobCompletion({
    jobId,
    filterTag,
    logImpression,
    common,
    onFailed: (title) => setNotFoundState({ title, type: ENotFoundType.API_ERROR_COMPLETE_JOB }),
    onDone: leave,
  });

  const goBackHandler = () => {
    // A worker who left now would not learn of a refusal, and would find the location still to be counted.
    if (!isSending) leave();
  };
  useHardwareBackHandler(() => {
    goBackHandler();
    return true;
  });

  const isBusy =
    notFound.isLoading || isCompletingJob || showSuccessPopup || (list.isLoading && !list.isRefreshing);
  const refreshState = list.isRefreshing ? ELoaderState.PULL_REFRESH_LOADER : ELoaderState.DEFAULT;

  return {
    user,
    taskList,
    locationId,
    currentTask,
    hasFailed: list.hasFailed,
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
      list.fetch();
      logImpression(ObjectNames.PULL_TO_REFRESH_LIST, common);
    },
    closeOkAlertModal: () => {
      setNotFoundState(NOTHING_WRONG);
      logClick(ObjectNames.ALERT_MODAL_CLOSE, common);
    },
    navigateToHome: () => {
      resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);
      logClick(ObjectNames.SAVE_PROGRESS_FOR_LATER, common);
    },
  };
}

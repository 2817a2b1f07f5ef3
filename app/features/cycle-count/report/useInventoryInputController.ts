import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  isScreenOpen,
  navigate,
  replaceCurrentScreen,
  useNavigationWrapper,
} from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { MAX_QTY_ALLOWED } from '@/core/utils/numberUtils';
import { endTask } from '@/task-service/tasks/taskAnswerOrder';
import { ObjectNames } from '../analytics';
import { hasBatchAuditCompleted, hasInputThresholdBreached } from '../batchAuditRules';
import { SNACKBAR_DURATION, SUCCESS_IMPRESSION_DURATION } from '../constants';
import { goToLocationList } from '../cycleCountNavigation';
import { CYCLE_COUNT_TEXTS } from '../texts';
import { EInventoryModalAction, EInventoryModalType, ELoaderState, type InventoryValues } from '../types';
import { useCycleCountViewModel } from '../useCycleCountViewModel';
import { isHandedIn } from './reportReducer';
import { useBatchAudit } from './useBatchAudit';
import { useReport } from './useReport';
import { useReportRequests } from './useReportRequests';

const { CYCLE_COUNT_ITEM_LISTING_SCREEN } = ScreenNames;

export function useInventoryInputController() {
  const report = useReport();
  const {
    state,
    tell,
    logClick,
    logImpression,
    head,
    audit,
    hasNavigatedFromResumeTask,
    shouldShowBatchSelectionView,
  } = report;
  const { phase, taskInfo, inventoryValues, selectedBatch, showConfirmCard, modalState } = state;
  const { isCycleCountAuditFlowActive } = useCycleCountViewModel();
  const { fetchTaskAgain, completeTask } = useReportRequests(report);
  const batchAudit = useBatchAudit(report);
  const navigation = useNavigationWrapper();
  const close = useClose();
  const closeWithItems = useClose(2);

  const isCompleting = isHandedIn(state);
  const showSuccessImpression = phase === 'sent';
  const hasBatch = Object.keys(selectedBatch).length > 0;
  const showBatchSelectionListView = shouldShowBatchSelectionView && !hasBatch;
  const showInventoryInputForm = !showBatchSelectionListView && !showConfirmCard;
  const showInventorySummaryView = !showBatchSelectionListView && showConfirmCard;

  const leaveAfterReport = () => {
    if (isCycleCountAuditFlowActive && hasNavigatedFromResumeTask) close();
    else if (navigation.isFocused()) {
      const { locationId, jobVersion } = state;
      // The items that the worker came from lie below, unless the count was resumed.
      const open = isScreenOpen(CYCLE_COUNT_ITEM_LISTING_SCREEN) ? navigate : replaceCurrentScreen;
      open(CYCLE_COUNT_ITEM_LISTING_SCREEN, { jobId: report.jobId, locationId, jobVersion });
    }
  };

  useScreenTimeout(() => {
    logImpression(ObjectNames.TASK_COMPLETE_SUCCESS_POPUP, { ...head, inventoryValues, taskInfo, ...audit });
    leaveAfterReport();
  }, showSuccessImpression && SUCCESS_IMPRESSION_DURATION);

  const inputLimit = taskInfo?.task_payload?.cycle_count_meta?.max_allowed_input_quantity || MAX_QTY_ALLOWED;
  const isCount = (text: string) => text !== '' && Number(text) <= inputLimit;

  const handleValueChange = (text: string, field: keyof InventoryValues) => {
    if (hasInputThresholdBreached(text, inputLimit)) {
      BottomSnackBar(`${CYCLE_COUNT_TEXTS.MAX_ALLOWED_QTY} ${inputLimit}`, SNACKBAR_DURATION);
    }
    tell({ type: 'typed', values: { [field]: text } });
  };

  const reportInventory = () => {
    logClick(ObjectNames.REPORT_INVENTORY, { ...head, inventoryValues, taskInfo, ...audit, selectedBatch });
    if (isCount(inventoryValues.acceptedUnits) && isCount(inventoryValues.damagedUnits))
      tell({ type: 'reviewToggled', isShown: true });
    else BottomSnackBar(CYCLE_COUNT_TEXTS.INPUT_VALID_VALUES, SNACKBAR_DURATION);
  };

  const handleFooterBtnCTA = () => {
    if (showBatchSelectionListView) completeTask();
    else if (showInventoryInputForm && !selectedBatch.ui_batch_not_found) reportInventory();
    else if (hasBatch) batchAudit.confirmBatchInventory();
    else completeTask();
  };

  const handleTimerEnd = () => {
    logImpression(ObjectNames.TIMER_END, { ...head, inventoryValues, taskInfo, ...audit, selectedBatch });
    tell({ type: 'timeRanOut' });
    // The back end takes the task back when its time is over.
    endTask(report.taskId);
  };

  const handleCloseModal = (action?: EInventoryModalAction) => {
    logClick(ObjectNames.ALERT_MODAL_CLOSE, {
      ...head,
      inventoryValues,
      taskInfo,
      modalState,
      ...audit,
      selectedBatch,
    });
    if (modalState.type === EInventoryModalType.TIME_OVER) {
      leaveAfterReport();
      return;
    }
    if (
      modalState.type === EInventoryModalType.CX_CUTOFF_BREACHED &&
      action === EInventoryModalAction.DISMISS
    ) {
      batchAudit.resetBatchLevelStates();
    }
    tell({ type: 'alertClosed' });
    if (phase === 'outdated') fetchTaskAgain();
  };

  const goBackHandler = () => {
    // A worker who left now would not learn that the count was refused.
    if (isCompleting || !navigation.isFocused()) return;
    logClick(ObjectNames.GO_BACK_HANDLER, { showConfirmCard, ...head, inventoryValues, taskInfo, ...audit });
    if (showConfirmCard) tell({ type: 'reviewToggled', isShown: false });
    else if (hasBatch) batchAudit.resetBatchLevelStates();
    else if (!isCycleCountAuditFlowActive) goToLocationList(false);
    else if (hasNavigatedFromResumeTask) close();
    else closeWithItems();
  };
  useHardwareBackHandler(() => {
    goBackHandler();
    return true;
  });

  const getHeaderText = () => {
    if (showBatchSelectionListView) return CYCLE_COUNT_TEXTS.SELECT_BATCH;
    return showConfirmCard ? CYCLE_COUNT_TEXTS.REVIEW_INVENTORY : CYCLE_COUNT_TEXTS.ENTER_INVENTORY;
  };

  const getLoadingState = () => {
    if (isCompleting) return ELoaderState.TRANSPARENT_LOADER;
    return phase === 'loading' ? ELoaderState.PAGE_LOADER : ELoaderState.DEFAULT;
  };

  return {
    state,
    batchAudit,
    shouldShowBatchSelectionView,
    showSuccessImpression,
    fetchTaskAgain,
    loadingState: getLoadingState(),
    showBatchSelectionListView,
    showInventoryInputForm,
    showInventorySummaryView,
    isBtnDisabled: () => isCompleting || (showBatchSelectionListView && !hasBatchAuditCompleted(taskInfo)),
    getHeaderText,
    inputLimit,
    handleValueChange,
    handleFooterBtnCTA,
    handleTimerEnd,
    handleCloseModal,
    goBackHandler,
    close,
  };
}

import { useRef } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { MAX_QTY_ALLOWED } from '@/components/theme/numberUtils';
import { useHardwareBackHandler } from '@/components/theme/timerHooks';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import {
  isScreenOpen,
  navigate,
  replaceCurrentScreen,
  useNavigationWrapper,
} from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';

import { ObjectNames } from '../analytics';
import { hasBatchAuditCompleted, hasInputThresholdBreached } from '../batchAuditRules';
import { SNACKBAR_DURATION, SUCCESS_IMPRESSION_DURATION } from '../constants';
import { goToLocationList } from '../cycleCountNavigation';
import { CYCLE_COUNT_TEXTS, MODAL_TITLE } from '../texts';
import { EInventoryModalAction, EInventoryModalType, ELoaderState, type InventoryValues } from '../types';
import { useBatchAudit } from './useBatchAudit';
import { NO_MODAL, useReport } from './useReport';
import { useReportRequests } from './useReportRequests';

const { CYCLE_COUNT_ITEM_LISTING_SCREEN } = ScreenNames;

export function useInventoryInputController() {
  const report = useReport();
  const { change, log, head, audit, taskInfo, inventoryValues, selectedBatch, showConfirmCard } = report;
  const { isCycleCountAuditFlowActive, hasNavigatedFromResumeTask, shouldShowBatchSelectionView } = report;
  const { fetchTaskAgain, completeTask, isFetching, isCompleting } = useReportRequests(report);
  const batchAudit = useBatchAudit(report);
  const navigation = useNavigationWrapper();
  const close = useClose();
  const closeWithItems = useClose(2);
  const isTimeOver = useRef(false);

  const hasBatch = Object.keys(selectedBatch).length > 0;
  const showBatchSelectionListView = shouldShowBatchSelectionView && !hasBatch;
  const showInventoryInputForm = !showBatchSelectionListView && !showConfirmCard;
  const showInventorySummaryView = !showBatchSelectionListView && showConfirmCard;

  const leaveAfterReport = () => {
    if (isCycleCountAuditFlowActive && hasNavigatedFromResumeTask) close();
    else if (navigation.isFocused()) {
      const { jobId, locationId, jobVersion } = report;
      // The items that the worker came from lie below, unless the count was resumed.
      const open = isScreenOpen(CYCLE_COUNT_ITEM_LISTING_SCREEN) ? navigate : replaceCurrentScreen;
      open(CYCLE_COUNT_ITEM_LISTING_SCREEN, { jobId, locationId, jobVersion });
    }
  };

  useScreenTimeout(() => {
    log(ObjectNames.TASK_COMPLETE_SUCCESS_POPUP, { ...head, inventoryValues, taskInfo, ...audit });
    leaveAfterReport();
  }, report.showSuccessImpression && SUCCESS_IMPRESSION_DURATION);

  const handleValueChange = (text: string, field: keyof InventoryValues) => {
    if (!/^\d*$/.test(text)) return;
    const limit = taskInfo?.task_payload?.cycle_count_meta?.max_allowed_input_quantity || MAX_QTY_ALLOWED;
    if (hasInputThresholdBreached(text, limit)) {
      BottomSnackBar(`${CYCLE_COUNT_TEXTS.MAX_ALLOWED_QTY} ${limit}`, SNACKBAR_DURATION);
      return;
    }
    change((now) => ({ inventoryValues: { ...now.inventoryValues, [field]: text } }));
  };

  const reportInventory = () => {
    log(
      ObjectNames.REPORT_INVENTORY,
      { ...head, inventoryValues, taskInfo, ...audit, selectedBatch },
      EventNames.CLICK,
    );
    if (inventoryValues.acceptedUnits && inventoryValues.damagedUnits) change({ showConfirmCard: true });
    else BottomSnackBar(CYCLE_COUNT_TEXTS.INPUT_VALID_VALUES, SNACKBAR_DURATION);
  };

  const handleFooterBtnCTA = () => {
    if (showBatchSelectionListView) completeTask();
    else if (showInventoryInputForm && !selectedBatch.ui_batch_not_found) reportInventory();
    else if (hasBatch) batchAudit.confirmBatchInventory();
    else completeTask();
  };

  const showTimeOver = () =>
    change({ modalState: { title: MODAL_TITLE.TIME_OVER, type: EInventoryModalType.TIME_OVER } });

  const handleTimerEnd = () => {
    isTimeOver.current = true;
    log(ObjectNames.TIMER_END, { ...head, inventoryValues, taskInfo, ...audit, selectedBatch });
    // A count that is on its way may still be accepted.
    if (!isCompleting) showTimeOver();
  };

  const handleCloseModal = (action?: EInventoryModalAction) => {
    const { modalState } = report;
    log(
      ObjectNames.ALERT_MODAL_CLOSE,
      { ...head, inventoryValues, taskInfo, modalState, ...audit, selectedBatch },
      EventNames.CLICK,
    );
    switch (modalState.type) {
      case EInventoryModalType.TIME_OVER:
        leaveAfterReport();
        break;
      case EInventoryModalType.CX_CUTOFF_BREACHED:
        if (action === EInventoryModalAction.DISMISS) batchAudit.resetBatchLevelStates();
        change({ modalState: NO_MODAL });
        break;
      case EInventoryModalType.API_ERROR:
        if (isTimeOver.current) showTimeOver();
        else change({ modalState: NO_MODAL });
        break;
    }
  };

  const goBackHandler = () => {
    // Whoever left now would not learn that the count was refused.
    if (isCompleting || !navigation.isFocused()) return;
    log(
      ObjectNames.GO_BACK_HANDLER,
      { showConfirmCard, ...head, inventoryValues, taskInfo, ...audit },
      EventNames.CLICK,
    );
    if (showConfirmCard) change({ showConfirmCard: false });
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
    return isFetching ? ELoaderState.PAGE_LOADER : ELoaderState.DEFAULT;
  };

  return {
    ...report,
    ...batchAudit,
    fetchTaskAgain,
    loadingState: getLoadingState(),
    showBatchSelectionListView,
    showInventoryInputForm,
    showInventorySummaryView,
    hasBatchAuditCompleted: () => hasBatchAuditCompleted(taskInfo),
    getHeaderText,
    handleValueChange,
    handleFooterBtnCTA,
    handleTimerEnd,
    handleCloseModal,
    goBackHandler,
    close,
    toggleDateView: () => change((now) => ({ showExpiredDateView: !now.showExpiredDateView })),
    openDatePicker: () => change({ showDatePicker: true }),
  };
}

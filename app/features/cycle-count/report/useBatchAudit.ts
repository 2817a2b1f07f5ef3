import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { useTimeout } from '@/core/utils/timerHooks';
import type { DatePickerEvent } from '@/platform/DatePicker';
import { ObjectNames } from '../analytics';
import {
  chooseStackBatchImpression,
  getAuditCompletedBatches,
  getExpiryDateFromSelectedDate,
  hasCxCutOffBreachedForBatch,
  updateBatchNotFoundState,
  updateNewBatchWithDate,
  updateTaskWithBatchInventory,
} from '../batchAuditRules';
import {
  ADD_NEW_BATCH_ERROR_TOAST_DURATION,
  BATCH_STACK_IMPRESSION,
  SUCCESS_IMPRESSION_DURATION,
} from '../constants';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryReportBatch } from '../types';
import type { Report } from './useReport';

/** 0 is typed anew, so that nobody confirms it unseen. */
const toTyped = (quantity?: number | null) => (quantity ? String(quantity) : '');

/** The steps by which the batches of a task are counted. Nothing is sent before all are done. */
export function useBatchAudit({ state, tell, logClick, logImpression, head, audit }: Report) {
  const { taskInfo, inventoryValues, selectedBatch, showExpiredDateView, showSuccessPopup } = state;

  const resetBatchLevelStates = () => tell({ type: 'batchLeft' });

  const handleStackImpressionAndCXCutoffCase = (batch: InventoryReportBatch) => {
    if (!taskInfo) return;
    if (hasCxCutOffBreachedForBatch(taskInfo, batch)) {
      tell({ type: 'cutOffBreached' });
      logImpression(ObjectNames.CX_CUT_OFF_BREACHED_POPUP, {
        ...head,
        inventoryValues,
        taskInfo,
        ...audit,
        batch,
      });
      return;
    }
    const counted = getAuditCompletedBatches(taskInfo);
    tell({ type: 'stackingChanged', picture: chooseStackBatchImpression(batch.expiry_date ?? '', counted) });
  };

  const handleBatchSelection = (batch?: InventoryReportBatch) => {
    const details = { ...head, inventoryValues, taskInfo, ...audit, userSelectedBatch: batch };
    logImpression(ObjectNames.BATCH_SELECTED, details);
    if (!batch) return;
    tell({ type: 'batchChosen', batch });
    tell({
      type: 'typed',
      values: {
        acceptedUnits: toTyped(batch.accepted_quantity),
        damagedUnits: toTyped(batch.damaged_quantity),
      },
    });
    handleStackImpressionAndCXCutoffCase(batch);
  };

  const clearStackBatchImpression = (isSubmitButtonClicked: boolean) => {
    if (!isSubmitButtonClicked) resetBatchLevelStates();
    tell({ type: 'stackingChanged', picture: BATCH_STACK_IMPRESSION.NONE });
    logClick(ObjectNames.CLEAR_STACK_BATCH_IMPRESSION, {
      taskInfo,
      ...audit,
      selectedBatch,
      showExpiredDateView,
      isSubmitButtonClicked,
    });
  };

  /** The answer of the date dialog for a new batch, which joins the list once it is counted. */
  const onDateChange = ({ type }: DatePickerEvent, selectedDate?: Date) => {
    tell({ type: 'datePickerToggled', isShown: false });
    if (type !== 'set' || !selectedDate || !taskInfo) return;
    const expiryDateOfSelectedDate = getExpiryDateFromSelectedDate(
      taskInfo,
      selectedDate,
      showExpiredDateView,
    );
    const details = { taskInfo, ...audit, selectedBatch, expiryDateOfSelectedDate, selectedDate };
    const isBatchAlreadyPresent = taskInfo.task_payload?.inventory_report?.some(
      ({ expiry_date }) => expiry_date === expiryDateOfSelectedDate,
    );
    if (isBatchAlreadyPresent) {
      BottomSnackBar(CYCLE_COUNT_TEXTS.BATCH_ALREADY_EXISTS_IN_THE_LIST, ADD_NEW_BATCH_ERROR_TOAST_DURATION);
      logClick(ObjectNames.SELECTED_BATCH_ALREADY_EXISTS, { ...details, isBatchAlreadyPresent });
      return;
    }
    const updatedBatchWithDate = updateNewBatchWithDate(taskInfo, selectedDate, showExpiredDateView);
    tell({ type: 'batchAdded', batch: updatedBatchWithDate, date: selectedDate });
    logImpression(ObjectNames.UPDATED_BATCH_WITH_SELECTED_DATE, {
      ...details,
      showExpiredDateView,
      updatedBatchWithDate,
    });
    handleStackImpressionAndCXCutoffCase(updatedBatchWithDate);
  };

  const handleBatchNotFound = (isBatchNotFound: boolean) => {
    if (!taskInfo) return;
    const updatedBatchInfo = updateBatchNotFoundState(taskInfo, selectedBatch, isBatchNotFound);
    const isGone = Object.keys(updatedBatchInfo).length === 0;
    tell(isGone ? { type: 'batchLeft' } : { type: 'batchChosen', batch: updatedBatchInfo });
    logClick(ObjectNames.BATCH_NOT_FOUND, {
      ...head,
      inventoryValues,
      taskInfo,
      ...audit,
      isBatchNotFound,
      updatedBatchInfo,
      selectedBatch,
    });
  };

  const confirmBatchInventory = () => {
    if (!taskInfo || showSuccessPopup) return;
    const updatedTask = updateTaskWithBatchInventory(taskInfo, selectedBatch, inventoryValues);
    tell({ type: 'batchCounted', task: updatedTask });
    logClick(ObjectNames.CONFIRM_BATCH_INVENTORY, {
      ...head,
      inventoryValues,
      updatedTask,
      ...audit,
      selectedBatch,
    });
  };

  useTimeout(() => {
    const { showConfirmCard } = state;
    logClick(ObjectNames.BATCH_INVENTORY_SUCCESS_POPUP_CLOSE, {
      showConfirmCard,
      ...head,
      inventoryValues,
      taskInfo,
      ...audit,
    });
    resetBatchLevelStates();
  }, showSuccessPopup && SUCCESS_IMPRESSION_DURATION);

  return {
    resetBatchLevelStates,
    handleBatchSelection,
    clearStackBatchImpression,
    onDateChange,
    handleBatchNotFound,
    confirmBatchInventory,
    toggleDateView: () => tell({ type: 'dateViewSwitched' }),
    openDatePicker: () => tell({ type: 'datePickerToggled', isShown: true }),
  };
}

import { useCallback, useState } from 'react';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { ScreenNamesForInstrumentation } from '../analytics';
import { BATCH_STACK_IMPRESSION, DEFAULT_INVENTORY_VALUES, DEFAULT_SELECTED_BATCH } from '../constants';
import { type CycleCountTask, EAuditTaskType, EInventoryModalType } from '../types';
import { useCycleCountEvents } from '../useCycleCountEvents';
import { useCycleCountViewModel } from '../useCycleCountViewModel';

export const NO_MODAL: { title: string; type: EInventoryModalType } = {
  title: '',
  type: EInventoryModalType.DEFAULT,
};

/** The batch in hand; with none, the list of batches shows. */
export const getNoBatchState = () => ({
  showSuccessPopup: false,
  showConfirmCard: false,
  selectedBatch: DEFAULT_SELECTED_BATCH,
  inventoryValues: DEFAULT_INVENTORY_VALUES,
  selectedDateForNewBatch: new Date(),
});

const getInitialState = () => ({
  ...getNoBatchState(),
  /** As fetched, with the batches counted so far. */
  taskInfo: undefined as CycleCountTask | undefined,
  locationId: '',
  jobVersion: -1,
  taskFailedMsg: '',
  modalState: NO_MODAL,
  showSuccessImpression: false,
  showExpiredDateView: false,
  showDatePicker: false,
  stackBatchImpression: BATCH_STACK_IMPRESSION.NONE,
});

type ReportState = ReturnType<typeof getInitialState>;

/** What the parts of the report share: its state, the route and the events. */
export function useReport() {
  const { params } = useRouteWrapper<typeof ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN>();
  const { taskId = '', jobId = '', hasNavigatedFromResumeTask = false } = params;
  const viewModel = useCycleCountViewModel();
  const { userSelectedAuditTaskType, isCycleCountAuditFlowActive } = viewModel;
  const log = useCycleCountEvents(ScreenNamesForInstrumentation.CYCLE_COUNT_REPORT_INVENTORY_PAGE);
  const [state, setState] = useState(getInitialState);
  const change = useCallback(
    (part: Partial<ReportState> | ((now: ReportState) => Partial<ReportState>)) =>
      setState((now) => ({ ...now, ...(typeof part === 'function' ? part(now) : part) })),
    [],
  );
  const { locationId, jobVersion } = state;
  return {
    ...viewModel,
    ...state,
    change,
    log,
    taskId,
    jobId,
    hasNavigatedFromResumeTask,
    /** The worker counts every batch for itself. */
    shouldShowBatchSelectionView:
      isCycleCountAuditFlowActive && userSelectedAuditTaskType === EAuditTaskType.BATCH_AUDIT,
    // what the events tell about the report
    head: { rTaskId: taskId, rJobId: jobId, locationId, jobVersion },
    audit: {
      userSelectedAuditTaskType,
      isCycleCountAuditFlowActive,
      rHasNavigatedFromResumeTask: hasNavigatedFromResumeTask,
    },
  };
}

export type Report = ReturnType<typeof useReport>;

import { useReducer } from 'react';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { ScreenNamesForInstrumentation } from '../analytics';
import { EAuditTaskType } from '../types';
import { useCycleCountEvents } from '../useCycleCountEvents';
import { useCycleCountViewModel } from '../useCycleCountViewModel';
import { getInitialReport, reportReducer } from './reportReducer';

/** What the parts of the report share: its state, the route and the events. */
export function useReport() {
  const { params } = useRouteWrapper<typeof ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN>();
  const { taskId = '', jobId = '', hasNavigatedFromResumeTask = false } = params;
  const { userSelectedAuditTaskType, isCycleCountAuditFlowActive } = useCycleCountViewModel();
  const events = useCycleCountEvents(ScreenNamesForInstrumentation.CYCLE_COUNT_REPORT_INVENTORY_PAGE);
  const [state, tell] = useReducer(reportReducer, undefined, getInitialReport);
  const { locationId, jobVersion } = state;
  return {
    state,
    tell,
    taskId,
    jobId,
    hasNavigatedFromResumeTask,
    /** The worker counts every batch for itself. */
    shouldShowBatchSelectionView:
      isCycleCountAuditFlowActive && userSelectedAuditTaskType === EAuditTaskType.BATCH_AUDIT,
    ...events,
    // What the events tell about the report.
    head: { rTaskId: taskId, rJobId: jobId, locationId, jobVersion },
    audit: {
      userSelectedAuditTaskType,
      isCycleCountAuditFlowActive,
      rHasNavigatedFromResumeTask: hasNavigatedFromResumeTask,
    },
  };
}

export type Report = ReturnType<typeof useReport>;

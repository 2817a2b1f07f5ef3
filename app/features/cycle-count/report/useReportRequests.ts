import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { getFailureCode } from '@/core/network/networkModule';
import { type ApiResponse, STATUS_CODE } from '@/core/network/networkTypes';
import type { RequestOutcome } from '@/core/requests/deliverAnswer';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useRequest } from '@/core/requests/useRequest';
import { getChangedTask, mustReadAgain } from '@/task-service/tasks/taskFailures';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import {
  getRequestBodyForCompleteTask,
  isTaskTypeBatchAudit,
  updateTaskWithBatchLevelUIConfigs,
} from '../batchAuditRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError, recordCountFailure } from '../recordCountFailure';
import { type CycleCountTask, EAuditTaskType } from '../types';
import { useCycleCountViewModel } from '../useCycleCountViewModel';
import { isHandedIn } from './reportReducer';
import type { Report } from './useReport';

/** Loads the task of a report and its job. */
function useLoading(report: Report) {
  const { tell, logImpression, head, audit } = report;
  const { dispatch, mayBeBatchAudit, updateUserAuditTaskTypeSelection } = useCycleCountViewModel();

  const isBatchAudit = (task: CycleCountTask) => {
    if (!mayBeBatchAudit || !report.hasNavigatedFromResumeTask) {
      return report.shouldShowBatchSelectionView;
    }
    // A resumed task brings its own audit type, whatever the worker chose last.
    const isBatch = isTaskTypeBatchAudit(task);
    updateUserAuditTaskTypeSelection(isBatch ? EAuditTaskType.BATCH_AUDIT : EAuditTaskType.QUANTITY_AUDIT);
    return isBatch;
  };

  return useFetchOnFocus(
    async (live, reason) => {
      if (isHandedIn(report.state)) return {};
      const isPoll = reason === 'poll';
      const fail = (objectName: string, details?: object) =>
        live((errMsg: string, { error }: ApiResponse) => {
          if (isPoll) return;
          tell({ type: 'loadingFailed', message: errMsg });
          logImpression(objectName, { errMsg, error: describeError(error), ...head, ...details, ...audit });
        });
      if (!isPoll) tell({ type: 'loadingBegan' });
      const fetched = await CycleCountRepository.fetchTaskByTaskId(
        dispatch,
        live((task) => logImpression(ObjectNames.FETCH_SINGLE_TASK_SUCCESS, { ...head, task, ...audit })),
        fail(ObjectNames.FAILED_TO_FETCH_TASK),
        report.taskId,
      );
      let outcome: RequestOutcome = fetched;
      const task = fetched ? fetched.data : undefined;
      if (task) {
        const { job_id = '' } = task;
        outcome = await CycleCountRepository.fetchJobByJobId(
          dispatch,
          live((job) => {
            const shown = isBatchAudit(task) ? updateTaskWithBatchLevelUIConfigs(task) : task;
            tell({ type: 'loaded', task: shown, job });
            logImpression(ObjectNames.FETCH_SINGLE_JOB_SUCCESS, { ...head, job, ...audit });
          }),
          fail(ObjectNames.FAILED_TO_FETCH_JOB_DETAILS, { jobId: job_id, taskInfo: task }),
          job_id,
        );
      }
      live(tell)({ type: 'requestEnded' });
      return outcome;
    },
    { hasRetry: true },
  );
}

/** Sends the count. */
function useCompletion(report: Report) {
  const { tell, logImpression, head, audit } = report;
  const { phase, taskInfo, inventoryValues } = report.state;
  const { dispatch } = useCycleCountViewModel();
  return useRequest(async (live) => {
    if (!taskInfo || phase !== 'counting') return;
    const requestBody = getRequestBodyForCompleteTask(
      taskInfo,
      inventoryValues,
      report.shouldShowBatchSelectionView,
    );
    tell({ type: 'sendingBegan' });
    await CycleCountRepository.completeTask(
      dispatch,
      live((task?: CycleCountTask) => {
        logImpression(ObjectNames.COMPLETE_TASK_SUCCESS, {
          ...head,
          task,
          inventoryValues,
          ...audit,
          requestBody,
        });
        tell({ type: 'accepted', endTime: task?.end_time ?? Date.now() });
      }),
      live((errMsg, answer) => {
        const errStatusCode = getFailureCode(answer);
        const isOnHold = errStatusCode === STATUS_CODE.FAILED_PRECONDITION_CODE;
        tell({
          type: 'refused',
          message: errMsg,
          isOnHold,
          isOutdated: mustReadAgain(answer),
          changedTask: getChangedTask(answer.data),
        });
        logImpression(ObjectNames.FAILED_TO_COMPLETE_TASK, {
          errMsg,
          error: describeError(answer.error),
          errStatusCode,
          ...head,
          inventoryValues,
          taskInfo,
          ...audit,
          requestBody,
        });
        recordCountFailure({
          eventName: NR_EVENT_NAMES.COMPLETE_TASK_FAILURE,
          screen: ScreenNamesForInstrumentation.CYCLE_COUNT_REPORT_INVENTORY_PAGE,
          data: { jobId: report.jobId, taskId: report.taskId, ...audit, requestBody },
          message: errMsg,
          answer,
        });
      }),
      requestBody,
    );
    live(tell)({ type: 'requestEnded' });
  });
}

export function useReportRequests(report: Report) {
  const { fetch } = useLoading(report);
  const { run: completeTask } = useCompletion(report);
  return { fetchTaskAgain: () => fetch(), completeTask };
}

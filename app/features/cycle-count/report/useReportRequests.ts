import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { STATUS_CODE } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import {
  getRequestBodyForCompleteTask,
  isTaskTypeBatchAudit,
  keepCountedBatches,
  updateTaskWithBatchLevelUIConfigs,
} from '../batchAuditRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError, recordCountFailure } from '../recordCountFailure';
import { MODAL_TITLE } from '../texts';
import { type CycleCountTask, EAuditTaskType, EInventoryModalType } from '../types';
import type { Report } from './useReport';

/** Loads the task of a report and its job. */
function useLoading(report: Report) {
  const { change, log, head, audit, dispatch } = report;

  const isBatchAudit = (task: CycleCountTask) => {
    if (!report.isBatchAuditFlowEnabled || !report.hasNavigatedFromResumeTask) {
      return report.shouldShowBatchSelectionView;
    }
    // A resumed task brings its own audit type: the worker has not chosen one.
    const isBatch = isTaskTypeBatchAudit(task);
    report.updateUserAuditTaskTypeSelection(
      isBatch ? EAuditTaskType.BATCH_AUDIT : EAuditTaskType.QUANTITY_AUDIT,
    );
    return isBatch;
  };

  return useRequest(
    async (live) => {
      const fail = (objectName: string, details?: object) =>
        live((errMsg?: string, error?: unknown) => {
          change({ taskFailedMsg: errMsg || MODAL_TITLE.FAILED_TO_GET_TASKS });
          log(objectName, { errMsg, error: describeError(error), ...head, ...details, ...audit });
        });
      change({ taskFailedMsg: '' });
      const fetched = await CycleCountRepository.fetchTaskByTaskId(
        dispatch,
        live((task) => log(ObjectNames.FETCH_SINGLE_TASK_SUCCESS, { ...head, task, ...audit })),
        fail(ObjectNames.FAILED_TO_FETCH_TASK),
        report.taskId,
      );
      const task = fetched?.data;
      if (task) {
        const { job_id = '' } = task;
        await CycleCountRepository.fetchJobByJobId(
          dispatch,
          live((job) => {
            const shown = isBatchAudit(task) ? updateTaskWithBatchLevelUIConfigs(task) : task;
            change(({ taskInfo }) => ({
              taskInfo: keepCountedBatches(shown, taskInfo),
              locationId: job?.job_payload?.location_id ?? '',
              jobVersion: job?.version || -1,
            }));
            log(ObjectNames.FETCH_SINGLE_JOB_SUCCESS, { ...head, job, ...audit });
          }),
          fail(ObjectNames.FAILED_TO_FETCH_JOB_DETAILS, { jobId: job_id, taskInfo: task }),
          job_id,
        );
      }
      // An answer may bring no task, or none may come at all.
      live(() =>
        change(({ taskInfo, taskFailedMsg }) =>
          taskInfo || taskFailedMsg ? {} : { taskFailedMsg: MODAL_TITLE.FAILED_TO_GET_TASKS },
        ),
      )();
    },
    { latest: true, subject: report.taskId },
  );
}

/** Sends the count. */
function useCompletion(report: Report) {
  const { change, log, head, audit, taskInfo, inventoryValues } = report;
  const isReported = useRef(false);
  const request = useRequest(async (live) => {
    if (!taskInfo || isReported.current) return;
    const requestBody = getRequestBodyForCompleteTask(
      taskInfo,
      inventoryValues,
      report.shouldShowBatchSelectionView,
    );
    const succeed = live((task?: CycleCountTask) => {
      log(ObjectNames.COMPLETE_TASK_SUCCESS, { ...head, task, inventoryValues, ...audit, requestBody });
      change({
        taskInfo: { ...taskInfo, end_time: task?.end_time ?? Date.now() },
        showSuccessImpression: true,
      });
    });
    await CycleCountRepository.completeTask(
      report.dispatch,
      (task) => {
        isReported.current = true;
        succeed(task);
      },
      live((errMsg, error, errStatusCode) => {
        const isOnHold = errStatusCode === STATUS_CODE.FAILED_PRECONDITION_CODE;
        change({
          modalState: isOnHold
            ? {
                title: errMsg || MODAL_TITLE.ITEM_ON_HOLD,
                type: EInventoryModalType.FAILED_PRECONDITION_CODE,
              }
            : { title: errMsg || MODAL_TITLE.FAILED_TO_COMPLETE_TASK, type: EInventoryModalType.API_ERROR },
        });
        log(ObjectNames.FAILED_TO_COMPLETE_TASK, {
          errMsg,
          error: describeError(error),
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
          error,
          statusCode: errStatusCode,
        });
      }),
      requestBody,
    );
  });
  return { ...request, isReported };
}

export function useReportRequests(report: Report) {
  const { run: fetchTaskAgain, isLoading: isFetching } = useLoading(report);
  const { run: completeTask, isLoading: isCompleting, isReported } = useCompletion(report);
  const isSending = useRef(false);
  isSending.current = isCompleting;

  useFocusEffect(
    useCallback(() => {
      if (!isSending.current && !isReported.current) fetchTaskAgain();
    }, [fetchTaskAgain, isReported]),
  );

  const isLoaded = report.taskInfo !== undefined || report.taskFailedMsg !== '';
  return {
    fetchTaskAgain,
    completeTask,
    isFetching: isFetching || !isLoaded,
    /** Until the screen is left when the count was accepted. */
    isCompleting: isCompleting || report.showSuccessImpression,
  };
}

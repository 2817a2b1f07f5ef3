import { useState } from 'react';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import type { ScreenEvents } from '@/core/logging/screenEvents';
import { replaceCurrentScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { getFailureCode } from '@/core/network/networkModule';
import { type ApiResponse, STATUS_CODE } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import { ObjectNames, ScreenNamesForInstrumentation } from '../analytics';
import { getCreateTaskReqBody, getFilterTag, getSelectedTaskById } from '../cycleCountRules';
import { CycleCountRepository } from '../cycleCountService';
import { describeError, recordCountFailure } from '../recordCountFailure';
import { MODAL_TITLE } from '../texts';
import type { CycleCountTask } from '../types';
import { useCycleCountViewModel } from '../useCycleCountViewModel';

interface CountTask {
  jobId: string;
  selectedTaskId: string;
  skuId: string;
  logImpression: ScreenEvents['logImpression'];
  /** What every event of the screen tells. */
  common: object;
  onFailed: (message: string, isOnHold: boolean) => void;
}

interface Failure {
  fallback: string;
  objectName: string;
  eventName: string;
  details: object;
}

const ignore = () => undefined;

type Assignable = Pick<CycleCountTask, 'task_id' | 'version'>;

/** Takes up the count of an item, or reports that the item is not there. */
export function useCountTask({ jobId, selectedTaskId, skuId, logImpression, common, onFailed }: CountTask) {
  const close = useClose();
  const { dispatch, taskList, fetchTaskList, userSelectedAuditTaskType, isCycleCountAuditFlowActive } =
    useCycleCountViewModel();
  const filterTag = getFilterTag(isCycleCountAuditFlowActive, userSelectedAuditTaskType);
  /** Tasks created here, by SKU. If taking one up fails, the next try uses it again. */
  const [createdTasks, setCreatedTasks] = useState<Record<string, Assignable>>({});

  const fail =
    ({ fallback, objectName, eventName, details }: Failure) =>
    (errMsg?: string, answer?: ApiResponse) => {
      const errStatusCode = answer && getFailureCode(answer);
      const isOnHold = errStatusCode === STATUS_CODE.FAILED_PRECONDITION_CODE;
      // The task may have changed meanwhile, or other work may hold it.
      if (answer?.status) fetchTaskList(ignore, ignore, jobId, filterTag);
      onFailed(errMsg || (isOnHold ? MODAL_TITLE.ITEM_ON_HOLD : fallback), isOnHold);
      logImpression(objectName, { errMsg, error: describeError(answer?.error), errStatusCode, ...details });
      recordCountFailure({
        eventName,
        screen: ScreenNamesForInstrumentation.SCAN_CYCLE_COUNT_ITEM_PAGE,
        data: { jobId, taskId: selectedTaskId },
        message: errMsg,
        answer,
      });
    };

  const assignment = useRequest((live, taskId: string, version?: number) => {
    const taskData = { task_id: taskId, version, task_payload: {} };
    return CycleCountRepository.assignCycleCountTask(
      taskData,
      dispatch,
      live(() => {
        replaceCurrentScreen(ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN, { taskId, jobId });
        logImpression(ObjectNames.ASSIGN_TASK_SUCCESS, { ...common, taskData });
      }),
      live(
        fail({
          fallback: MODAL_TITLE.FAILED_TO_ASSIGN_TASK,
          objectName: ObjectNames.FAILED_TO_ASSIGN_TASK,
          eventName: NR_EVENT_NAMES.ASSIGN_TASK_FAILURE,
          details: { ...common, taskData },
        }),
      ),
    );
  });

  const creation = useRequest(async (live) => {
    const known = createdTasks[skuId];
    if (known) {
      await assignment.run(known.task_id, known.version);
      return;
    }
    logImpression(ObjectNames.GO_FOR_CREATE_TASK, common);
    const taskData = getCreateTaskReqBody(jobId, skuId, filterTag);
    const onError = fail({
      fallback: MODAL_TITLE.FAILED_TO_CREATE_TASK,
      objectName: ObjectNames.FAILED_TO_CREATE_TASK,
      eventName: NR_EVENT_NAMES.CREATE_TASK_FAILURE,
      details: { ...common, taskData },
    });
    const answer = await CycleCountRepository.createCycleCountTask(
      taskData,
      dispatch,
      live((task) => {
        if (!task?.task_id) {
          onError();
          return;
        }
        setCreatedTasks((tasks) => ({ ...tasks, [skuId]: task }));
        logImpression(ObjectNames.CREATE_TASK_SUCCESS, { ...common, taskData, taskId: task.task_id });
      }),
      live(onError),
    );
    const created = answer ? answer.data : undefined;
    if (created?.task_id) await assignment.run(created.task_id, created.version);
  });

  const notFound = useRequest((live) => {
    const { version } = getSelectedTaskById(taskList, selectedTaskId);
    logImpression(ObjectNames.GO_FOR_PARTIAL_COMPLETE_TASK, common);
    return CycleCountRepository.partiallyCompleteCycleCountTask(
      selectedTaskId,
      version,
      dispatch,
      live(() => {
        close();
        logImpression(ObjectNames.PARTIAL_COMPLETE_TASK_SUCCESS, { ...common, version });
      }),
      live(
        fail({
          fallback: MODAL_TITLE.FAILED_TO_CONFIRM_TASK,
          objectName: ObjectNames.FAILED_TO_CONFIRM_TASK,
          eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
          details: { version, ...common },
        }),
      ),
    );
  });

  return {
    assignTask: assignment.run,
    createNewTask: creation.run,
    partialCompleteTask: notFound.run,
    showLoader: assignment.isLoading || creation.isLoading || notFound.isLoading,
  };
}

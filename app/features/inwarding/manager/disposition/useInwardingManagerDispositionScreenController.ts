import { useCallback, useEffect, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { isScreenOpen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { isRequestFailed } from '@/core/network/networkModule';
import { isInDoubt } from '@/core/requests/sendChange';
import { useRequest } from '@/core/requests/useRequest';
import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '../../analytics';
import { getInputLimit } from '../../inwardingRules';
import { INWARDING_ERROR_TEXTS, INWARDING_TEXTS } from '../../texts';
import type { InwardingTask } from '../../types';
import { createManagerEvents } from '../managerEvents';
import { useManagerViewModel } from '../useManagerViewModel';
import {
  changeInput,
  type DispositionInputs,
  type DispositionType,
  dropExcessOnLessDamage,
  findDispositionFault,
  getReqBodyForDispositionData,
  initializeDispositionInputData,
} from './dispositionInputRules';

/** Whether the inputs can be sent. If not, tells the manager why. */
function areAllDispositionInputsValid(inputs: DispositionInputs, limit: number): boolean {
  const fault = findDispositionFault(inputs, limit);
  if (fault) BottomSnackBar(fault);
  return !fault;
}

export function useInwardingManagerDispositionScreenController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.INWARDING_MANAGER_DISPOSITION_SCREEN>();
  const { selectedBatchId, taskState } = params;
  const { ongoingTask, partiallyCompleteTask, clearInwardingOngoingTask, fetchTaskList } =
    useManagerViewModel();
  const inputLimit = getInputLimit(ongoingTask);
  const [dispositionInputData, setDispositionInputData] = useState<DispositionInputs>({});
  const events = useMemo(
    () => createManagerEvents(Screens.MANAGER_DISPOSITION_SCREEN, selectedBatchId),
    [selectedBatchId],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new version of the task must not drop what was entered
  useEffect(() => {
    if (!ongoingTask?.task_payload) return;
    setDispositionInputData(initializeDispositionInputData(ongoingTask, selectedBatchId));
  }, [ongoingTask?.task_payload, selectedBatchId]);

  const readList = useCallback(
    (jobId?: string | null) =>
      fetchTaskList({
        jobId: jobId ?? '',
        filterByTaskState: taskState,
        includeOnlyTasksSummary: false,
        // The list still shows what was reported before, so the manager is told that it wasn't read.
        onError: () => {
          if (isScreenOpen(ScreenNames.INWARDING_MANAGER_TASK_LIST_SCREEN))
            BottomSnackBar(INWARDING_ERROR_TEXTS.FAILED_TO_LOAD_TASK_LIST);
        },
      }),
    [fetchTaskList, taskState],
  );

  /**
   * For a correction that got no answer. If it has arrived, the item may have left the list where the manager
   * looks for it. Then he is told where it is.
   */
  const lookForItem = useCallback(
    async ({ task_id, job_id }: InwardingTask) => {
      const list = await readList(job_id);
      if (!list) return;
      const isListed = list.data?.some((task) => task.task_id === task_id);
      if (!isListed) BottomSnackBar(INWARDING_TEXTS.ITEM_IS_UNDER_COMPLETE);
    },
    [readList],
  );

  const leave = useCallback(() => {
    if (ongoingTask && isInDoubt(ongoingTask.task_id)) lookForItem(ongoingTask);
    close();
    clearInwardingOngoingTask();
    events.logClick(ObjectNames.GO_BACK_HANDLER, { dispositionInputData, ongoingTask });
  }, [clearInwardingOngoingTask, events, dispositionInputData, ongoingTask, close, lookForItem]);

  const correction = useRequest(async (live, inputs: DispositionInputs) => {
    if (!ongoingTask) return;
    const reqBody = getReqBodyForDispositionData(ongoingTask, inputs, selectedBatchId);
    const details = { reqBody, dispositionInputData: inputs, ongoingTask };
    const tellFailure = events.tellFailure(INWARDING_ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPELTE_TASK, {
      eventName: NR_EVENT_NAMES.PARTIALLY_COMPLETE_FAILURE,
      data: { batchId: selectedBatchId, taskId: ongoingTask.task_id || '-', taskState },
      objectName: ObjectNames.PARTIALLY_COMPLETE_TASK_ERROR,
      details,
    });
    await partiallyCompleteTask(
      reqBody,
      live(({ job_id: jobId }) => {
        readList(jobId ?? ongoingTask.job_id);
        leave();
        events.logImpression(ObjectNames.PARTIALLY_COMPLETE_TASK_SUCCESS, details);
      }),
      live((message, answer) => {
        tellFailure(message, answer);
        // Somebody else may have corrected the item, which the manager then finds in the list as it is now.
        if (!isRequestFailed(answer)) readList(ongoingTask.job_id);
      }),
    );
  });
  const isTaskBeingPartiallyCompleted = correction.isLoading;

  const goBack = () => {
    if (!isTaskBeingPartiallyCompleted) leave();
    return true;
  };
  useHardwareBackHandler(goBack);

  return {
    isTaskBeingPartiallyCompleted,
    ongoingTask,
    dispositionInputData,
    inputLimit,
    goBack,

    handleInputChange: (text: string, type: DispositionType) =>
      setDispositionInputData((inputs) => changeInput(inputs, type, Number(text))),

    handleInputBlur: (type: DispositionType) =>
      setDispositionInputData((inputs) => dropExcessOnLessDamage(inputs, type)),

    updateDisposition() {
      events.logClick(ObjectNames.CONFIRM_DISPOSITION, {
        isTaskBeingPartiallyCompleted,
        dispositionInputData,
        ongoingTask,
      });
      // The damage field may still have the focus, so that its blur handler hasn't run.
      const inputs = dropExcessOnLessDamage(dispositionInputData, EInwardingQCMetaType.DAMAGE);
      setDispositionInputData(inputs);
      if (areAllDispositionInputsValid(inputs, inputLimit)) correction.run(inputs);
    },
  };
}

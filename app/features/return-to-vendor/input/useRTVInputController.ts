import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useRequest } from '@/core/requests/useRequest';
import { EMPTY_STRING } from '@/core/texts/texts';
import { isSameData } from '@/core/utils/unchangedRecords';
import {
  checkBothExpiryAndQtyFilled,
  checkIfAnyBatchHasInvalidQuantity,
  getAlternateDateType,
  getBatchDescription,
  getBatchesFromTask,
} from '../rtvBatchRules';
import { goToRTVHomeScreen } from '../rtvNavigation';
import { getPartialTaskCompletePayload } from '../rtvRules';
import type { RTVInputBatch, RTVTask } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';

/** Whether two records of a task say the same, so that the units entered for one count for the other. */
const isSameTask = (one: RTVTask, other: RTVTask) =>
  one.task_id === other.task_id &&
  one.version === other.version &&
  isSameData(one.task_payload?.batches, other.task_payload?.batches);

/**
 * The task in hand with its rows. A task that was recorded leaves the app's state at once, but is shown until
 * the screen closes.
 */
function useTaskRows() {
  const { ongoingTask } = useRTVViewModel();
  const [shown, setShown] = useState({ task: ongoingTask, batches: getBatchesFromTask(ongoingTask) });
  if (ongoingTask && !(shown.task && isSameTask(shown.task, ongoingTask))) {
    setShown({ task: ongoingTask, batches: getBatchesFromTask(ongoingTask) });
  }
  const changeRow = (index: number, change: (row: RTVInputBatch) => RTVInputBatch) =>
    setShown((current) => ({
      ...current,
      batches: current.batches.map((row, position) => (position === index ? change(row) : row)),
    }));
  return { ...shown, changeRow };
}

export function useRTVInputController() {
  const close = useClose();
  const { isCameViaHomeScreen = false } = useRouteWrapper<typeof ScreenNames.RTV_INPUT_SCREEN>().params;
  const { partiallyCompleteTask } = useRTVViewModel();
  const { task, batches, changeRow } = useTaskRows();
  const [isRecorded, setRecorded] = useState(false);

  const onBackPress = () => {
    goToRTVHomeScreen();
    return true;
  };
  useHardwareBackHandler(onBackPress);

  const onReceivedChange = (text: string, index: number) => {
    const received_quantity = Number(text);
    changeRow(index, (row) => ({
      ...row,
      qc_result: { received_quantity },
      ui_config: {
        ...row.ui_config,
        hasReceivedInputTouched: true,
        description: getBatchDescription(row, received_quantity),
      },
    }));
  };

  const onDateTypeToggle = (index: number, { ui_config }: RTVInputBatch) =>
    changeRow(index, (row) => ({
      ...row,
      ui_config: { ...row.ui_config, date_type: getAlternateDateType({ ...row, ui_config }) },
    }));

  const { run: onComplete, isLoading } = useRequest(async (live) => {
    if (!task) return;
    const sendOutcome = (outcome: { success: boolean; message?: string }) =>
      createScreenEvents(Screens.RTV_JOB_DEAILS_SCREEEN, task.job_id ?? EMPTY_STRING).logClick(
        ObjectNames.GOOD_UNITS,
        { batches, ongoingTaskId: task.task_id, ...outcome },
      );
    await partiallyCompleteTask(
      getPartialTaskCompletePayload(task, batches),
      live(() => {
        setRecorded(true);
        if (isCameViaHomeScreen) goToRTVHomeScreen();
        else close();
        sendOutcome({ success: true });
      }),
      live((message) => {
        sendOutcome({ success: false, message });
        createScreenEvents(Screens.RTV_INPUT_SCREEN).recordFailure(
          NR_EVENT_NAMES.RTV_PARTIALLY_COMPLETE_FAILURE,
          message,
          { jobId: task.job_id, taskId: task.task_id },
        );
        BottomSnackBar(message);
      }),
    );
  });

  return {
    ongoingTask: task,
    batches,
    showCTAs: checkBothExpiryAndQtyFilled(batches),
    isInvalid: checkIfAnyBatchHasInvalidQuantity(batches),
    showButtonLoading: isLoading || isRecorded,
    onReceivedChange,
    onDateTypeToggle,
    onComplete,
    onBackPress,
  };
}

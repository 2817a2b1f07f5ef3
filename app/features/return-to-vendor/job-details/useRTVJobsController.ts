import { useCallback, useEffect, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { useHardwareBackHandler } from '@/components/theme/timerHooks';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { EMPTY_STRING } from '@/core/texts/texts';
import { INSTRUMENTATION } from '../analytics';
import { DURATION_TO_VIEW_SNACKBAR } from '../constants';
import {
  getCommonPayloadForTask,
  getErrorCTAText,
  getReuestPayloadForUpdateJob,
  getTasksByQRCode,
} from '../rtvRules';
import { RTV_ERROR_TEXTS, RTV_TEXTS } from '../texts';
import { ActionNames, type RTVTask } from '../types';
import { useRTVViewModel } from '../useRTVViewModel';
import { useJobTasks } from './useJobTasks';
import { useOpenJob, useTaskEvents } from './useTaskEvents';

/** What lies over the list of tasks. Nothing is scanned below it. */
type Overlay =
  | { kind: 'none' | 'picture' | 'completion' }
  | { kind: 'barcode'; typed: string }
  | { kind: 'variants'; tasks: RTVTask[] }
  | { kind: 'undo'; task: RTVTask };

interface Alert {
  message: string;
  button?: string;
}

/** What an assignment asks for: the task with a barcode, or one that the worker chose. */
interface Choice {
  barcode?: string;
  taskId?: string;
  location?: string;
}

const NO_OVERLAY: Overlay = { kind: 'none' };
const NO_TASKS: RTVTask[] = [];

export function useRTVJobsController() {
  const navigation = useNavigationWrapper();
  const job = useOpenJob();
  const { jobId, version, sellerName, sellerId, category } = job;
  const { assignTask, partiallyCompleteTask, resetTask, completeJob } = useRTVViewModel();
  const { sendTaskEvent, reportFailure } = useTaskEvents();
  const { isFocused, locations, fetchTaskByJobId, ...tasks } = useJobTasks();

  const [overlay, setOverlay] = useState(NO_OVERLAY);
  const [alert, setAlert] = useState<Alert | null>(null);
  const [isCompleting, setCompleting] = useState(false);
  const closeOverlay = useCallback(() => setOverlay(NO_OVERLAY), []);

  // One request at a time changes the job, whatever was pressed or scanned.
  const { run, isLoading: isBusy } = useRequest(
    (live: Live, send: (live: Live) => Promise<unknown>, isCompletion?: boolean) => {
      setCompleting(isCompletion === true);
      return send(live);
    },
    { subject: jobId },
  );

  // A page over the whole app must not cover the screen that comes next.
  useEffect(() => {
    if (!isFocused) setOverlay((current) => (current.kind === 'barcode' ? NO_OVERLAY : current));
  }, [isFocused]);

  const onBackPress = useCallback(() => {
    navigation.goBack();
    return true;
  }, [navigation]);
  useHardwareBackHandler(onBackPress);

  const assign = (actionName: ActionNames, { location, ...choice }: Choice) =>
    run((live) =>
      assignTask({
        jobId,
        ...choice,
        onSuccess: live((isAssigned, found) => {
          if (isAssigned) {
            closeOverlay();
            navigation.navigate(ScreenNames.RTV_INPUT_SCREEN);
          } else {
            setOverlay({ kind: 'variants', tasks: found });
          }
          const message = isAssigned ? INSTRUMENTATION.SUCCEESS : INSTRUMENTATION.MULTILPLE_ITEMS_FOUND;
          sendTaskEvent(actionName, found, { ...choice, success: isAssigned, message });
        }),
        errCallback: live((message, statusCode) => {
          setAlert({ message, button: getErrorCTAText(statusCode) });
          sendTaskEvent(actionName, [], { success: false, message, ...choice, location });
          reportFailure(NR_EVENT_NAMES.RTV_ASSIGN_TASK_FAILURE, message, { ...choice, actionName, location });
        }),
      }),
    );

  const onBarcodeScanned = (scanned: string) => {
    const barcode = scanned.trim();
    if (barcode) assign(ActionNames.SCANNING_ITEMS, { barcode });
  };

  const onSelectedTaskCTAClick = (taskId: string, actionName: ActionNames, location?: string) =>
    assign(actionName, { taskId, location });

  /** The task is as the worker wanted it: the list has to show it. */
  const onTaskChanged = (actionName: ActionNames, message: string, toast: string) => {
    BottomSnackBar(toast, DURATION_TO_VIEW_SNACKBAR);
    sendTaskEvent(actionName, [], { success: true, message });
    fetchTaskByJobId();
  };

  const onTaskUnchanged = (actionName: ActionNames, taskId: string, message: string, context: string) => {
    setAlert({ message });
    sendTaskEvent(actionName, [], { success: false, message }, context);
    reportFailure(NR_EVENT_NAMES.RTV_PARTIALLY_COMPLETE_FAILURE, message, { taskId, actionName });
  };

  const itemNotFoundHandler = (task: RTVTask) => {
    const action = ActionNames.ITEM_NOT_FOUND;
    const { ITEM_NOT_FOUND_REPORTED, ITEM_NOT_FOUND_REPORTED_FAILED } = INSTRUMENTATION;
    run((live) =>
      partiallyCompleteTask(
        getCommonPayloadForTask(task),
        live(() => onTaskChanged(action, ITEM_NOT_FOUND_REPORTED, RTV_TEXTS.ITEM_NOT_FOUND_TEXT)),
        live((message) =>
          onTaskUnchanged(
            action,
            task.task_id,
            message || RTV_ERROR_TEXTS.FAILED_TO_MARK_NOT_FOUND,
            ITEM_NOT_FOUND_REPORTED_FAILED,
          ),
        ),
      ),
    );
  };

  const taskToUndo = overlay.kind === 'undo' ? overlay.task : null;
  const onConfirmUndoHandler = () => {
    if (!taskToUndo) return;
    const { task_id: taskId, version: taskVersion = version } = taskToUndo;
    const { UNDO_INVENTORY_UPDATE } = INSTRUMENTATION;
    run((live) =>
      resetTask(
        taskId,
        taskVersion,
        live(() => {
          closeOverlay();
          onTaskChanged(ActionNames.UNDO, UNDO_INVENTORY_UPDATE, RTV_TEXTS.SUCCESSFULLY_UNDO);
        }),
        live((message) => {
          closeOverlay();
          onTaskUnchanged(ActionNames.UNDO, taskId, message, UNDO_INVENTORY_UPDATE);
        }),
      ),
    );
  };

  const onCompleteCTAClicked = (isConfirmed = false) => {
    const fullyCompleteTask = !isConfirmed && tasks.tasksForJobIdState.showAllCompletedLabelText;
    if (!isConfirmed && !fullyCompleteTask) {
      setOverlay({ kind: 'completion' });
      return;
    }
    const details = { sellerName, sellerId, category, fullyCompleteTask };
    const sendOutcome = (success: boolean, message: string) =>
      sendTaskEvent(ActionNames.COMPLETE, [], { success, message, ...details }, EMPTY_STRING);
    run(
      (live) =>
        completeJob(
          getReuestPayloadForUpdateJob(jobId, version),
          live((data) => {
            closeOverlay();
            const challanId = data?.challan_id ?? EMPTY_STRING;
            navigation.navigate(ScreenNames.RTV_INVOICE_GENERATED_SCREEN, { challanId });
            sendOutcome(true, INSTRUMENTATION.JOB_COMPLETED);
          }),
          live((message) => {
            closeOverlay();
            setAlert({ message });
            sendOutcome(false, message || INSTRUMENTATION.JOB_COMPLETED_FAILED);
            reportFailure(
              NR_EVENT_NAMES.RTV_UPDATE_LOADER_JOB_FAILURE,
              message,
              details,
              Screens.RTV_INPUT_SCREEN,
            );
          }),
        ),
      true,
    );
  };

  const typed = overlay.kind === 'barcode' ? overlay.typed : EMPTY_STRING;
  const filteredTask = useMemo(
    () => (typed ? getTasksByQRCode(locations, typed) : NO_TASKS),
    [locations, typed],
  );

  // Stable, so that the list is drawn only when its tasks change.
  const openModal = useCallback(() => setOverlay({ kind: 'barcode', typed: EMPTY_STRING }), []);
  const onTaskUndoStart = useCallback((task: RTVTask) => setOverlay({ kind: 'undo', task }), []);
  const zommInModal = useMemo(
    () => ({ disableScaning: () => setOverlay({ kind: 'picture' }), enableScaning: closeOverlay }),
    [closeOverlay],
  );

  return {
    jobId,
    sellerName,
    ...tasks,
    isFocused,
    enableScan: !isBusy && !alert && overlay.kind === 'none',
    isTaskAssignmetInProgress: isBusy && !isCompleting,
    isCompleteAJobInProgress: isBusy && isCompleting,
    onBackPress,
    onBarcodeScanned,
    fetchTaskByJobId,
    onTaskUndoStart,
    itemNotFoundHandler,
    onSelectedTaskCTAClick,
    onCompleteCTAClicked,
    completeTaskState: {
      showCompleteJobConfirmation: overlay.kind === 'completion',
      updateTaskWithConfirmationDone: () => onCompleteCTAClicked(true),
      resetCompleteJobState: closeOverlay,
    },
    taskVariantState: {
      showVariantsPopup: overlay.kind === 'variants',
      suggestedTasks: overlay.kind === 'variants' ? overlay.tasks : NO_TASKS,
      onResetVariantSuggestions: closeOverlay,
    },
    errorStateHandler: {
      showOkAlert: alert !== null,
      alerteErrorMsg: alert?.message ?? EMPTY_STRING,
      errorCTA: alert?.button,
      // The variants stay: another one may be free.
      resetError: () => {
        setAlert(null);
        setOverlay((current) => (current.kind === 'variants' ? current : NO_OVERLAY));
      },
    },
    modalStateHandler: {
      openModal,
      closeModal: closeOverlay,
      filteredTask,
      disableManualCta: isBusy,
      showManualEnterModal: overlay.kind === 'barcode',
      updateFilteredTaskByQrCode: (text: string) => setOverlay({ kind: 'barcode', typed: text }),
    },
    undoStateHandler: {
      showUndoBottomSheet: taskToUndo !== null,
      taskToUndo,
      onConfirmUndoHandler,
      resetUndoPopup: closeOverlay,
    },
    zommInModal,
  };
}

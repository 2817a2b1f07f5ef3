import { useCallback, useEffect, useMemo, useState } from 'react';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { type Live, useRequest } from '@/core/requests/useRequest';
import { EMPTY_STRING } from '@/core/texts/texts';
import { getTasksByQRCode } from '../rtvRules';
import { ActionNames, type RTVTask } from '../types';
import { type Alert, NO_OVERLAY, type Overlay, without } from './jobPage';
import { useJobCompletion } from './useJobCompletion';
import { useJobTasks } from './useJobTasks';
import { type Choice, useTaskAssignment } from './useTaskAssignment';
import { useTaskChanges } from './useTaskChanges';
import { useOpenJob } from './useTaskEvents';

/** What the worker asks the service for. */
type Work =
  | { kind: 'assign'; actionName: ActionNames; choice: Choice }
  | { kind: 'notFound' | 'undo'; task: RTVTask }
  | { kind: 'complete'; isWholeJob: boolean };

const NO_TASKS: RTVTask[] = [];

/** One request at a time changes the job, whatever was pressed or scanned. */
function useWork(page: Parameters<typeof useTaskChanges>[0], jobId: string) {
  const [kind, setKind] = useState<Work['kind']>();
  const assign = useTaskAssignment(page);
  const { reportNotFound, undo } = useTaskChanges(page);
  const complete = useJobCompletion(page);
  const { run, isLoading } = useRequest(
    (live: Live, work: Work) => {
      setKind(work.kind);
      if (work.kind === 'assign') return assign(live, work.actionName, work.choice);
      if (work.kind === 'complete') return complete(live, work.isWholeJob);
      return work.kind === 'undo' ? undo(live, work.task) : reportNotFound(live, work.task);
    },
    { subject: jobId },
  );
  return {
    run,
    isCompleting: isLoading && kind === 'complete',
    isAtTask: isLoading && kind !== 'complete',
    // Only an assignment may be left behind: its task waits for the worker. Other outcomes show only here.
    mustStay: isLoading && kind !== 'assign',
  };
}

export function useRTVJobsController() {
  const { jobId, sellerName } = useOpenJob();
  const { isFocused, locations, fetchTaskByJobId, ...tasks } = useJobTasks();
  const [overlay, setOverlay] = useState<Overlay>(NO_OVERLAY);
  const [alert, setAlert] = useState<Alert | null>(null);
  const { run, isCompleting, isAtTask, mustStay } = useWork(
    { setOverlay, setAlert, refetch: fetchTaskByJobId },
    jobId,
  );
  const isBusy = isCompleting || isAtTask;

  // Who comes back finds the tasks, not the barcode that was typed before.
  useEffect(() => {
    if (!isFocused) setOverlay(without('barcode'));
  }, [isFocused]);

  const onBackPress = useCloseScreen({ mustStay });

  const onBarcodeScanned = (scanned: string) => {
    const barcode = scanned.trim();
    if (barcode) run({ kind: 'assign', actionName: ActionNames.SCANNING_ITEMS, choice: { barcode } });
  };
  const onSelectedTaskCTAClick = (taskId: string, actionName: ActionNames, location?: string) =>
    run({ kind: 'assign', actionName, choice: { taskId, location } });

  const onCompleteCTAClicked = (isConfirmed = false) => {
    const isWholeJob = tasks.tasksForJobIdState.showAllCompletedLabelText;
    if (isConfirmed || isWholeJob) run({ kind: 'complete', isWholeJob });
    else setOverlay({ kind: 'completion' });
  };

  const typed = overlay.kind === 'barcode' ? overlay.typed : EMPTY_STRING;
  const filteredTask = useMemo(
    () => (typed ? getTasksByQRCode(locations, typed) : NO_TASKS),
    [locations, typed],
  );

  // Stable, so that the list is drawn only when its tasks change.
  const closeOverlay = useCallback(() => setOverlay(NO_OVERLAY), []);
  const openModal = useCallback(() => setOverlay({ kind: 'barcode', typed: EMPTY_STRING }), []);
  const onTaskUndoStart = useCallback((task: RTVTask) => setOverlay({ kind: 'undo', task }), []);
  const itemNotFoundHandler = useCallback((task: RTVTask) => run({ kind: 'notFound', task }), [run]);
  const zommInModal = useMemo(
    () => ({
      disableScaning: () => setOverlay({ kind: 'picture' }),
      enableScaning: () => setOverlay(without('picture')),
    }),
    [],
  );

  return {
    jobId,
    sellerName,
    ...tasks,
    isFocused,
    enableScan: !isBusy && !alert && overlay.kind === 'none',
    isTaskAssignmetInProgress: isAtTask,
    isCompleteAJobInProgress: isCompleting,
    onBackPress,
    onBarcodeScanned,
    fetchTaskByJobId,
    onTaskUndoStart,
    itemNotFoundHandler,
    onSelectedTaskCTAClick,
    onCompleteCTAClicked,
    overlay,
    closeOverlay,
    openModal,
    filteredTask,
    updateFilteredTaskByQrCode: (text: string) => setOverlay({ kind: 'barcode', typed: text }),
    onConfirmUndoHandler: (task: RTVTask) => run({ kind: 'undo', task }),
    alert,
    // Closing the alert leaves the choice of variants open: another one may be free.
    resetError: () => {
      setAlert(null);
      setOverlay((current) => (current.kind === 'variants' ? current : NO_OVERLAY));
    },
    zommInModal,
  };
}

import { FullPageModal } from '@/components/reusable/FullPageModal';
import { EMPTY_STRING } from '@/core/texts/texts';
import { RTVErrorPopup } from '../components/RTVErrorPopup';
import type { ActionNames, RTVTask } from '../types';
import { RTVItemVariants } from '../variants/RTVItemVariants';
import { ConfirmActionSheet } from './ConfirmActionSheet';
import type { Alert, Overlay } from './jobPage';
import { ManualQRCode } from './ManualQRCode';

interface TaskModalUIProps {
  overlay: Overlay;
  alert: Alert | null;
  /** The tasks that fit the typed barcode. */
  filteredTask: RTVTask[];
  isBusy: boolean;
  onClose: () => void;
  onCloseAlert: () => void;
  onBarcodeTyped: (text: string) => void;
  onSelectTask: (taskId: string, actionName: ActionNames, location?: string) => void;
  onUndo: (task: RTVTask) => void;
  onComplete: () => void;
}

/** What lies over the job's tasks, the uppermost last. */
export const TaskModalUI = ({
  overlay,
  alert,
  filteredTask,
  isBusy,
  onClose,
  onCloseAlert,
  onBarcodeTyped,
  onSelectTask,
  onUndo,
  onComplete,
}: TaskModalUIProps) => (
  <>
    {overlay.kind === 'undo' && (
      <ConfirmActionSheet
        isConfirmationForUndo
        isLoading={isBusy}
        onClose={onClose}
        onConfirm={() => onUndo(overlay.task)}
      />
    )}
    {overlay.kind === 'completion' && (
      <ConfirmActionSheet isLoading={isBusy} onClose={onClose} onConfirm={onComplete} />
    )}
    <FullPageModal onClose={onClose} visible={overlay.kind === 'barcode'}>
      <ManualQRCode
        filteredTask={filteredTask}
        loading={isBusy}
        onClose={onClose}
        onInputHandler={onBarcodeTyped}
        onSelectedTaskCTAClick={onSelectTask}
      />
    </FullPageModal>
    {overlay.kind === 'variants' && (
      <RTVItemVariants
        isLoading={isBusy}
        onClose={onClose}
        onSubmit={onSelectTask}
        suggestedTasks={overlay.tasks}
      />
    )}
    <RTVErrorPopup
      ctaText={alert?.button}
      errorMessage={alert?.message ?? EMPTY_STRING}
      onClose={onCloseAlert}
      show={alert !== null}
    />
  </>
);

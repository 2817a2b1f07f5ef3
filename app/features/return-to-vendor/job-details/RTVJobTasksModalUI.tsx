import { FullPageModal } from '@/components/reusable/FullPageModal';
import { RTVErrorPopup } from '../components/RTVErrorPopup';
import { RTVItemVariants } from '../variants/RTVItemVariants';
import { ConfirmActionSheet } from './ConfirmActionSheet';
import { ManualQRCode } from './ManualQRCode';
import type { useRTVJobsController } from './useRTVJobsController';

type TaskModalUIProps = Pick<
  ReturnType<typeof useRTVJobsController>,
  | 'undoStateHandler'
  | 'completeTaskState'
  | 'modalStateHandler'
  | 'taskVariantState'
  | 'errorStateHandler'
  | 'isTaskAssignmetInProgress'
  | 'isCompleteAJobInProgress'
  | 'onSelectedTaskCTAClick'
>;

/** What lies over the job's tasks, the uppermost last. */
export const TaskModalUI = ({
  undoStateHandler: undo,
  completeTaskState: completion,
  modalStateHandler: manual,
  taskVariantState: variants,
  errorStateHandler: error,
  ...props
}: TaskModalUIProps) => (
  <>
    {undo.showUndoBottomSheet && (
      <ConfirmActionSheet
        isConfirmationForUndo
        isLoading={props.isTaskAssignmetInProgress}
        onClose={undo.resetUndoPopup}
        onConfirm={undo.onConfirmUndoHandler}
      />
    )}
    {completion.showCompleteJobConfirmation && (
      <ConfirmActionSheet
        isLoading={props.isCompleteAJobInProgress}
        onClose={completion.resetCompleteJobState}
        onConfirm={completion.updateTaskWithConfirmationDone}
      />
    )}
    <FullPageModal onClose={manual.closeModal} visible={manual.showManualEnterModal}>
      <ManualQRCode
        filteredTask={manual.filteredTask}
        loading={manual.disableManualCta}
        onClose={manual.closeModal}
        onInputHandler={manual.updateFilteredTaskByQrCode}
        onSelectedTaskCTAClick={props.onSelectedTaskCTAClick}
      />
    </FullPageModal>
    {variants.showVariantsPopup && (
      <RTVItemVariants
        isLoading={props.isTaskAssignmetInProgress}
        onClose={variants.onResetVariantSuggestions}
        onSubmit={props.onSelectedTaskCTAClick}
        suggestedTasks={variants.suggestedTasks}
      />
    )}
    <RTVErrorPopup
      ctaText={error.errorCTA}
      errorMessage={error.alerteErrorMsg}
      onClose={error.resetError}
      show={error.showOkAlert}
    />
  </>
);

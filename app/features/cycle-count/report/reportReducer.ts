import { mergeAnswer } from '@/core/utils/received';
import { keepCountedBatches, shelfLifeOf, updateTaskWithBatchLevelUIConfigs } from '../batchAuditRules';
import { BATCH_STACK_IMPRESSION, DEFAULT_INVENTORY_VALUES, DEFAULT_SELECTED_BATCH } from '../constants';
import { MODAL_TITLE } from '../texts';
import {
  type CycleCountJob,
  type CycleCountTask,
  EInventoryModalType,
  type InventoryReportBatch,
  type InventoryValues,
} from '../types';

interface ModalState {
  title: string;
  type: EInventoryModalType;
}

export interface ReportState {
  phase: 'loading' | 'failed' | 'counting' | 'sending' | 'outdated' | 'sent';
  /** The countdown has ended, in whichever phase. A count that was sent before may still be accepted. */
  isTimeOver: boolean;
  /** As fetched, with the batches counted so far. */
  taskInfo?: CycleCountTask;
  locationId: string;
  jobVersion: number;
  taskFailedMsg: string;
  modalState: ModalState;
  inventoryValues: InventoryValues;
  showConfirmCard: boolean;
  /** The batch in hand. While it is empty, a batch audit shows its list of batches. */
  selectedBatch: Partial<InventoryReportBatch>;
  stackBatchImpression: string;
  showSuccessPopup: boolean;
  showExpiredDateView: boolean;
  showDatePicker: boolean;
  /** The date with which the date dialog opens. */
  selectedDateForNewBatch: Date;
}

export type ReportAction =
  | { type: 'loadingBegan' }
  | { type: 'loaded'; task: CycleCountTask; job?: CycleCountJob }
  | { type: 'loadingFailed'; message?: string }
  | { type: 'sendingBegan' }
  | { type: 'accepted'; endTime: number | string }
  | {
      type: 'refused';
      message?: string;
      isOnHold: boolean;
      /** The task must be read again before the next try. */
      isOutdated: boolean;
      changedTask?: CycleCountTask;
    }
  /** Sent after every request, even if it brought no task or ran no callback. */
  | { type: 'requestEnded' }
  | { type: 'timeRanOut' }
  | { type: 'alertClosed' }
  | { type: 'typed'; values: Partial<InventoryValues> }
  | { type: 'reviewToggled'; isShown: boolean }
  | { type: 'dateViewSwitched' }
  | { type: 'datePickerToggled'; isShown: boolean }
  | { type: 'batchChosen'; batch: Partial<InventoryReportBatch> }
  | { type: 'batchAdded'; batch: InventoryReportBatch; date: Date }
  | { type: 'cutOffBreached' }
  | { type: 'stackingChanged'; picture: string }
  | { type: 'batchCounted'; task: CycleCountTask }
  | { type: 'batchLeft' };

const NO_MODAL: ModalState = { title: '', type: EInventoryModalType.DEFAULT };
const TIME_OVER: ModalState = { title: MODAL_TITLE.TIME_OVER, type: EInventoryModalType.TIME_OVER };
const CUT_OFF: ModalState = {
  title: MODAL_TITLE.CX_CUTOFF_BREACHED,
  type: EInventoryModalType.CX_CUTOFF_BREACHED,
};

const getNoBatchState = () => ({
  showSuccessPopup: false,
  showConfirmCard: false,
  selectedBatch: DEFAULT_SELECTED_BATCH,
  inventoryValues: DEFAULT_INVENTORY_VALUES,
  selectedDateForNewBatch: new Date(),
});

export const getInitialReport = (): ReportState => ({
  ...getNoBatchState(),
  phase: 'loading',
  isTimeOver: false,
  locationId: '',
  jobVersion: -1,
  taskFailedMsg: '',
  modalState: NO_MODAL,
  stackBatchImpression: BATCH_STACK_IMPRESSION.NONE,
  showExpiredDateView: false,
  showDatePicker: false,
});

/** The count is out of the worker's hands: on its way, or accepted. */
export const isHandedIn = ({ phase }: ReportState) => phase === 'sending' || phase === 'sent';

const describeRefusal = (isOnHold: boolean, message?: string): ModalState =>
  isOnHold
    ? { title: message || MODAL_TITLE.ITEM_ON_HOLD, type: EInventoryModalType.FAILED_PRECONDITION_CODE }
    : { title: message || MODAL_TITLE.FAILED_TO_COMPLETE_TASK, type: EInventoryModalType.API_ERROR };

/** The task as a refusal brings it, with which the count can be sent again. The countdown goes on. */
const takeChangedTask = (task: CycleCountTask, held?: CycleCountTask) =>
  keepCountedBatches(updateTaskWithBatchLevelUIConfigs(mergeAnswer(held, task)), held);

const failLoading = (state: ReportState, message?: string): ReportState => ({
  ...state,
  phase: 'failed',
  taskFailedMsg: message || MODAL_TITLE.FAILED_TO_GET_TASKS,
});

/** If the time ran out unseen, such as while the count was being sent, the worker is told now. */
const clearAlert = (state: ReportState): ReportState => ({
  ...state,
  modalState: state.isTimeOver ? TIME_OVER : NO_MODAL,
});

function endRequest(state: ReportState): ReportState {
  if (state.phase === 'sending') return clearAlert({ ...state, phase: 'counting' });
  if (state.phase !== 'loading') return state;
  return state.taskInfo ? { ...state, phase: 'counting' } : failLoading(state);
}

export function reportReducer(state: ReportState, action: ReportAction): ReportState {
  switch (action.type) {
    case 'loadingBegan':
      return { ...state, phase: 'loading', taskFailedMsg: '' };
    case 'loaded':
      return {
        ...state,
        phase: 'counting',
        taskInfo: keepCountedBatches(action.task, state.taskInfo),
        locationId: action.job?.job_payload?.location_id ?? '',
        jobVersion: action.job?.version || -1,
        // Without a shelf life no expiry can be worked out from a packaging date, so expiry dates show.
        showExpiredDateView: state.showExpiredDateView || !shelfLifeOf(action.task),
      };
    case 'loadingFailed':
      return failLoading(state, action.message);
    case 'sendingBegan':
      return { ...state, phase: 'sending' };
    case 'accepted':
      return {
        ...state,
        phase: 'sent',
        taskInfo: state.taskInfo && { ...state.taskInfo, end_time: action.endTime },
      };
    case 'refused':
      return {
        ...state,
        phase: action.isOutdated ? 'outdated' : 'counting',
        taskInfo: action.changedTask ? takeChangedTask(action.changedTask, state.taskInfo) : state.taskInfo,
        modalState: describeRefusal(action.isOnHold, action.message),
      };
    case 'requestEnded':
      return endRequest(state);
    case 'timeRanOut':
      return { ...state, isTimeOver: true, modalState: isHandedIn(state) ? state.modalState : TIME_OVER };
    case 'alertClosed':
      return clearAlert(state);
    case 'typed':
      return { ...state, inventoryValues: { ...state.inventoryValues, ...action.values } };
    case 'reviewToggled':
      return { ...state, showConfirmCard: action.isShown };
    case 'dateViewSwitched':
      return { ...state, showExpiredDateView: !state.showExpiredDateView };
    case 'datePickerToggled':
      return { ...state, showDatePicker: action.isShown };
    case 'batchChosen':
      return { ...state, selectedBatch: action.batch };
    case 'batchAdded':
      return { ...state, selectedBatch: action.batch, selectedDateForNewBatch: action.date };
    case 'cutOffBreached':
      return { ...state, modalState: CUT_OFF };
    case 'stackingChanged':
      return { ...state, stackBatchImpression: action.picture };
    case 'batchCounted':
      return { ...state, taskInfo: action.task, showSuccessPopup: true };
    case 'batchLeft':
      return { ...state, ...getNoBatchState() };
  }
}

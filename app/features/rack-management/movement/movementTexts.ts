import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { RACK_TEXTS } from '../texts';

export const MOVEMENT_TEXTS = {
  pageTitle: 'Inventory Details',
  btnCTA: 'Move Inventory',
  allUnitsTitle: 'All Units | ',
  allUnitsTopNTitleSelected: '30 Batches Selected',
  allUnitsTopNTitleUnselected: 'Select Top 30 Batches',
  rank: 'Rank: ',
  totalCapacity: 'Total Capacity ',
  selectAllUnits: 'Select all units',
  selectManually: 'Select manually',
  unitsSelected: ' Units Selected',
  tooManyBatches: 'Cannot select more than 30 batches',
  continue: RACK_TEXTS.continue,
  itemUnderPutaway: RACK_TEXTS.itemUnderPutaway,
  startAfterPutawayIsDone: RACK_TEXTS.startAfterPutawayIsDone,
  /** Must be exactly the back end's message: its answer is compared with this text. */
  putawayInProgressErr: 'Putaway in progress, please try again later',
  somethingWentWrong: ERROR_TEXTS.SOMETHING_WENT_WRONG,
};

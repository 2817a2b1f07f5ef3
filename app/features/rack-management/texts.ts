import { ERROR_TEXTS } from '@/core/texts/errorTexts';

export const RACK_TEXTS = {
  continue: 'CONTINUE',
  startAfterPutawayIsDone: 'Start after Putaway is done',
  itemUnderPutaway: 'This item is under putaway right now',
  locationCannotBeRemoved: 'Location cannot be removed',
  itemHasToBeMappedToOneLocation: 'Item has to be mapped to at least one location at all times',
};

/** Reasons for which the back end refuses an action, as the manager reads them. */
const REASONS: { readonly [reason: string]: { title: string; body: string } | undefined } = {
  putaway_progress: { title: RACK_TEXTS.startAfterPutawayIsDone, body: RACK_TEXTS.itemUnderPutaway },
  only_location: {
    title: RACK_TEXTS.locationCannotBeRemoved,
    body: RACK_TEXTS.itemHasToBeMappedToOneLocation,
  },
};

export const getKnownReason = (reason = '') => REASONS[reason];

export const getReasonTexts = (reason?: string) =>
  getKnownReason(reason) ?? { title: ERROR_TEXTS.SOMETHING_WENT_WRONG, body: '' };

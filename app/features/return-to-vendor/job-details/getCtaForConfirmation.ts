import { RTV_TEXTS } from '../texts';

const TEXTS = RTV_TEXTS.JOB_DETAILS_SCREEN;

/** What is asked before a task is undone, or before a job with open tasks is completed. */
export const getCtaForConfirmation = (isUndo: boolean) =>
  isUndo
    ? {
        title: TEXTS.UNDO_MESSAGE_TITLE,
        description: TEXTS.UNDO_MESSAGE_DESCRIPTION,
        confirmText: TEXTS.YES_UNDO_CTA_TEXT,
        cancelText: TEXTS.DON_T_UNDO,
      }
    : {
        title: TEXTS.CONFIRM_TITLE,
        description: TEXTS.CONFIRM_DESCRIPTION,
        confirmText: TEXTS.YES_COMPLETE_CTA_TEXT,
        cancelText: TEXTS.NO_LATER_CTA_TEXT,
      };

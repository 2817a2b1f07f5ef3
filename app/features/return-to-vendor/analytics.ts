import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import type { ActionNames } from './types';

/** What each action on a task is called in analytics. */
export const ASSIGNMENT_ACTION_OBJECTS: Readonly<Partial<Record<ActionNames, string>>> = {
  SCANNING_ITEMS: ObjectNames.SCANNING_ITEMS,
  UNDO: ObjectNames.UNDO,
  ENTER_BARCODE_MANUALLY: ObjectNames.ENTER_BARCODE_MANUALLY,
  ITEM_NOT_FOUND: ObjectNames.ITEM_NOT_AVAILABLE,
  SELECT_VARIANT: ObjectNames.SELECT_VARIANT,
  SELECT_LOCATION: ObjectNames.SELECT_LOCATION,
  COMPLETE: ObjectNames.COMPLETE,
  RESUME_TASK: ObjectNames.RESUME_TASK,
};

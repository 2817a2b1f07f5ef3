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

export const INSTRUMENTATION = {
  MULTILPLE_ITEMS_FOUND: 'multiple items found',
  SUCCEESS: 'Success',
  ITEM_NOT_FOUND_REPORTED: 'ttem-not-found-reported',
  ITEM_NOT_FOUND_REPORTED_FAILED: 'ttem-not-found-reported-failed',
  RESUME_TASK: 'rtv-resume-task-redirection',
  JOB_COMPLETED: 'rtv-job-completed',
  JOB_COMPLETED_FAILED: 'rtv-job-completed-failed',
  ALERT_VIEWED: 'rtv-alert-viewed',
  UNDO_INVENTORY_UPDATE: 'rtv-undo-inventory-update',
};

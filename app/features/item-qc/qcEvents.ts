import { getDeviceDetails } from '@/core/config/constants';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { type Failure, type Refusal, recordRefusal } from '@/task-service/tasks/taskFailures';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';

const NOTHING_FOUND = {
  item: null,
  variant_list: [],
  unknown_item_scan: false,
  another_loader_error: false,
  missing_item: false,
};

/** What came of a scan, or of an item's report as missing. */
export const logScanDetails = (details: object, context: string = ContextValue.INVOICE) =>
  createScreenEvents(Screens.ITEM_QC, context, NOTHING_FOUND).logImpression(
    ObjectNames['SCAN-ITEM-QC-DETAILS'],
    details,
  );

export const logTaskFindings = ({ task_id, task_info }: LoaderTask) =>
  createScreenEvents(Screens.ITEM_QC, task_id).logClick(ObjectNames.COMPLETE_QC_TASK_INFO, {
    task_info: task_info ?? null,
    appVersion: getDeviceDetails().appVersion,
  });

/** Reports a refusal. Code 0 would read as a success, so it is reported as a missing code. */
export const recordErrorEvent = (refusal: Refusal, failure: Failure, failureText: string) =>
  recordRefusal({ ...refusal, statusCode: refusal.statusCode || undefined }, failure, failureText);

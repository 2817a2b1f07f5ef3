import { getDeviceDetails } from '@/core/config/constants';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  ContextValue,
  EventNames,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { type Failure, type Refusal, recordRefusal } from '@/features/loader/tasks/taskFailures';
import type { LoaderTask } from '@/features/loader/tasks/taskTypes';

const NOTHING_FOUND = {
  item: null,
  variant_list: [],
  unknown_item_scan: false,
  another_loader_error: false,
  missing_item: false,
};

/** What came of a scan, or of an item's report as missing. */
export const logScanDetails = (details: object, context: string = ContextValue.INVOICE) =>
  logGTMEvent({
    screenName: Screens.ITEM_QC,
    eventType: EventNames.IMPRESSION,
    objectName: ObjectNames['SCAN-ITEM-QC-DETAILS'],
    objectValue: { ...NOTHING_FOUND, ...details },
    context,
  });

export const logTaskFindings = ({ task_id, task_info }: LoaderTask) =>
  logGTMEvent({
    screenName: Screens.ITEM_QC,
    objectName: ObjectNames.COMPLETE_QC_TASK_INFO,
    objectValue: { task_info: task_info ?? null, appVersion: getDeviceDetails().appVersion },
    context: task_id,
  });

/** A refusal whose code 0 is reported as none. */
export const recordErrorEvent = (refusal: Refusal, failure: Failure, failureText: string) =>
  recordRefusal({ ...refusal, statusCode: refusal.statusCode || undefined }, failure, failureText);

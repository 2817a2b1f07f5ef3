import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { NR_EVENT_NAME } from '../constants';
import { recordHandoverEvent } from '../handoverEvents';
import { type HandoverOrder, type HandoverScannedText, SCANNED_TYPE } from '../types';

/** The first order stands for all of them. */
export const recordDetailsEvent = (
  name: string,
  [firstOrder]: readonly HandoverOrder[],
  success: boolean,
  further: object,
) =>
  recordHandoverEvent({
    screen: ScreenNamesForInstrumentation.HANDLER_ORDER_DETAILS_SCREEN,
    name,
    context: firstOrder?.order_job_id,
    value: { success, ...further },
    type: name === ObjectNames.VIEW_ORDER_DETAILS ? EventNames.IMPRESSION : EventNames.CLICK,
  });

/** A handover code stays out of the report. */
export function reportFailedFetch(scannedText: HandoverScannedText | null, status: number) {
  const isCode = scannedText?.type === SCANNED_TYPE.HANDOVER_ID;
  recordNREvent({
    eventName: NR_EVENT_NAME.API_FAILURE_FOR_GET_HANDOVER,
    flow: isCode ? 'OTP' : 'DE_ID',
    scannedText: isCode ? '' : (scannedText?.value ?? ''),
    status: status || -1,
    screen: ScreenNamesForInstrumentation.HANDLER_DE_SCANNING_SCREEN,
    msg: 'API Failure',
  });
}

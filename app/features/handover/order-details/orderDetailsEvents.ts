import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { NR_EVENT_NAME } from '../constants';
import { type HandoverOrder, type HandoverScannedText, SCANNED_TYPE } from '../types';

/** The context of the page's events is the id of its first order. */
export const createDetailsEvents = ([firstOrder]: readonly HandoverOrder[]) =>
  createScreenEvents(
    ScreenNamesForInstrumentation.HANDLER_ORDER_DETAILS_SCREEN,
    firstOrder?.order_job_id ?? '',
  );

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

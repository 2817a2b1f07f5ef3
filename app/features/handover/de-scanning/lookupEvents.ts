import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { safeStringify } from '@/core/utils/jsonUtils';
import { EHandoverDeIDStates, type HandoverOrder, type HandoverScannedText, SCANNED_TYPE } from '../types';

const screen = ScreenNamesForInstrumentation.HANDLER_DE_SCANNING_SCREEN;

/** Sent as text: the logger removes a field named `otp` from records, and here it holds no secret. */
const logLookup = (isTyped: boolean, context: string, fields: object) =>
  createScreenEvents(screen, context).logClick(nameOf(isTyped), safeStringify(fields, true));

const nameOf = (isTyped: boolean) => (isTyped ? ObjectNames.ENTER_OTP : ObjectNames.SCAN_QR_CODE);

/** What may be reported of the text that was looked up: never a handover code. */
const reportable = ({ type, value }: HandoverScannedText) => (type === SCANNED_TYPE.DE_ID ? value : '');

export const recordOrdersFound = (
  scanned: HandoverScannedText,
  isTyped: boolean,
  firstOrderId: string,
  order: HandoverOrder[],
) =>
  logLookup(isTyped, firstOrderId, {
    success: true,
    otp: reportable(scanned),
    batched_order: order.length > 1,
    msg: null,
    order,
  });

export function recordLookupFailed(
  scanned: HandoverScannedText,
  isTyped: boolean,
  httpStatus?: number,
  internalStatusCode?: number | null,
) {
  const inputText = reportable(scanned);
  const msg = 'API Failure';
  logLookup(isTyped, inputText, {
    success: false,
    otp: inputText,
    batched_order: null,
    msg,
    httpStatus,
    internalStatusCode,
  });
  recordNREvent({
    eventName: nameOf(isTyped),
    flow:
      scanned.type === SCANNED_TYPE.HANDOVER_ID
        ? EHandoverDeIDStates.TYPE_NORMAL
        : EHandoverDeIDStates.TYPE_PRISTINE,
    status: httpStatus ?? -1,
    internalStatus: internalStatusCode || -1,
    inputText,
    screen,
    msg,
  });
}

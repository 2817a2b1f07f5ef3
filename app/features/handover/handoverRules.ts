import { TEXTS } from '@/core/texts/texts';
import { format, sliceStringFromEnd } from '@/core/utils/stringUtils';
import {
  EHandoverDeIDStates,
  HandlerState,
  type HandoverErrorText,
  type HandoverOrder,
  type HandoverOrderRow,
  type HandoverScannedText,
  IHandoverOrderStates,
  SCANNED_TYPE,
} from './types';

/** The last four characters of a bag's QR code, such as "#0404". */
export const shortBagCode = (code: string) => format(TEXTS.HANDOVER_FLOW.BAG_NO, sliceStringFromEnd(code, 4));

/** The end of an order id, as the bill shows it. */
export const shortOrderNumber = (orderJobId: string) => sliceStringFromEnd(orderJobId, 5);

/** The forms in which a delivery executive (DE) is identified. */
export const DeIdentifier = {
  HANDOVER_CODE_LENGTH: 4,
  DE_ID_LENGTH: 8,
  DE_QR_LENGTH: 11,
  DE_QR_PREFIX: 'DE_',
} as const;

export const handlerDeIdTransform = (rows?: readonly HandoverOrderRow[] | null): HandoverOrder[] =>
  (Array.isArray(rows) ? rows : []).map((row: HandoverOrderRow) => ({
    order_job_id: row.order_id,
    metadata: { pigeon_hole_slot: row.pigeon_hole_slot, bags_count: row.bags_count },
    handler_job_id: '-',
    handler_state: row.handover_state,
    order_state: IHandoverOrderStates.UNKNOWN,
    handover_type: row.handover_type,
    de_id: row.de_id,
    packaging_bag_qr_codes: row.packaging_bag_qr_codes ?? [],
    is_bill_generation_disabled: row.is_bill_generation_disabled ?? false,
  }));

type Orders = readonly HandoverOrder[];

// The first order decides for the whole list.

export const checkIfPristineFlow = (orders: Orders): boolean =>
  orders[0]?.handover_type === EHandoverDeIDStates.TYPE_PRISTINE;

export function checkIfNoBillFlow(orders?: Orders | HandoverOrder): boolean | undefined {
  const order = orders && 'order_job_id' in orders ? orders : orders?.[0];
  return order?.is_bill_generation_disabled;
}

export const areAllOrdersScanned = (orders: Orders): boolean =>
  orders.every((order) => order.handler_state === HandlerState.HANDOVER_BILL_SCANNED);

export const isOrderScanned = (state: HandlerState): boolean =>
  state === HandlerState.HANDOVER_BILL_SCANNED || state === HandlerState.HANDOVER_COMPLETE;

export const isOrderReady = (state: IHandoverOrderStates): boolean =>
  state === IHandoverOrderStates.DELIVERY_READY;

export const isAnyOrdersReady = (orders: Orders): boolean =>
  orders.some((order) => !!order.metadata.pigeon_hole_slot);

export const isAnyOrdersDelivered = (orders: Orders): boolean =>
  orders.some((order) => isOrderReady(order.order_state));

export const removeAllprefixZerosFromString = (text = ''): string => text.replace(/^0+/, '');

export function validateBarcodeAndQrCode(
  text: string | null | undefined,
  length: number,
  isLongerAllowed = false,
): boolean {
  if (!text || Number.isNaN(Number(text))) return false;
  return isLongerAllowed ? text.length >= length : text.length === length;
}

export const validateDeIDFromQRCode = (
  text: string | null | undefined,
  totalLength: number,
  prefix = '',
): boolean =>
  !!text &&
  text.length === totalLength &&
  text.startsWith(prefix) &&
  validateBarcodeAndQrCode(text.slice(prefix.length), totalLength - prefix.length);

/** What a camera read or a typed text says about the DE; null when it is neither a code nor an id. */
export function identifyDe(text: string, isCameraRead: boolean): HandoverScannedText | null {
  const { HANDOVER_CODE_LENGTH, DE_ID_LENGTH, DE_QR_LENGTH, DE_QR_PREFIX } = DeIdentifier;
  const value = isCameraRead ? text.trim() : text;
  if (validateBarcodeAndQrCode(value, HANDOVER_CODE_LENGTH)) return { type: SCANNED_TYPE.HANDOVER_ID, value };
  if (isCameraRead) {
    return validateDeIDFromQRCode(value.toUpperCase(), DE_QR_LENGTH, DE_QR_PREFIX)
      ? { type: SCANNED_TYPE.DE_ID, value: value.slice(DE_QR_PREFIX.length) }
      : null;
  }
  return validateDeIDFromQRCode(value, DE_ID_LENGTH) ? { type: SCANNED_TYPE.DE_ID, value } : null;
}

const {
  ERROR_TEXTS_CLIENT,
  ERROR_TEXTS_SERVER,
  ERROR_TEXT_ON_HANDOVER,
  FAILED_TO_VERIFY_DE_ID,
  FAILED_TO_VERIFY_OTP,
  SOME_THING_WENT_WRONG,
} = TEXTS.HANDOVER_FLOW;
const NO_TEXT: HandoverErrorText = { TITLE: '', DESCRIPTION: '' };
const DE_ID = 'DE ID';
const OTP = 'OTP';

export function getErrorMessageOnScan(isScanned: boolean, isOtp: boolean): HandoverErrorText {
  const subject = isOtp ? OTP : DE_ID;
  return {
    TITLE: format(ERROR_TEXTS_CLIENT.TITLE, subject, isScanned ? 'Scanned' : 'Entered'),
    DESCRIPTION: format(ERROR_TEXTS_CLIENT.DESCRIPTION, isScanned ? 'scan' : 'enter', subject),
  };
}

/** The code of a lookup's answer when another handler serves this DE. */
export const HANDOVER_IN_PROGRESS = 4;

export interface HandoverErrorSubject {
  /** What was scanned or typed. */
  input?: string;
  type?: typeof OTP | typeof DE_ID;
}

/** The texts of a failed DE lookup; both are empty for a status without texts of its own. */
export function getErrorTitleAndDescription(
  isScanned: boolean,
  httpStatus: number | undefined,
  subject?: HandoverErrorSubject,
  statusCode?: number | null,
): HandoverErrorText {
  const { ERR_400, ERR_401, ERR_404, ERR_5XX, ERROR_4 } = ERROR_TEXTS_SERVER;
  const type = subject?.type || DE_ID;
  switch (httpStatus) {
    case 500:
      return ERR_5XX;
    case 400:
      if (statusCode === HANDOVER_IN_PROGRESS) return ERROR_4;
      return {
        TITLE: format(ERR_400.TITLE, type, isScanned ? 'scanned' : 'entered'),
        DESCRIPTION: format(ERR_400.DESCRIPTION, isScanned ? 'scan' : 'enter', type),
      };
    case 404:
      return {
        TITLE: ERR_404.TITLE,
        DESCRIPTION: format(
          ERR_404.DESCRIPTION,
          subject?.input || (isScanned ? 'scanned ID' : 'entered ID'),
          subject?.type ?? '',
        ),
      };
    case 401:
      return ERR_401;
    default:
      return NO_TEXT;
  }
}

/** The texts for an unsuccessful DE lookup. They don't blame the code if the request itself failed. */
export function getLookupErrorTexts(
  isScanned: boolean,
  { type, value }: HandoverScannedText,
  httpStatus: number | undefined,
  statusCode: number | null | undefined,
): HandoverErrorText {
  const isOtp = type === SCANNED_TYPE.HANDOVER_ID;
  const subject = { input: value, type: isOtp ? OTP : DE_ID } as const;
  const texts = getErrorTitleAndDescription(isScanned, httpStatus, subject, statusCode);
  if (texts.TITLE) return texts;
  if (httpStatus && httpStatus < 500) return getErrorMessageOnScan(isScanned, isOtp);
  return {
    TITLE: isOtp ? FAILED_TO_VERIFY_OTP : FAILED_TO_VERIFY_DE_ID,
    DESCRIPTION: SOME_THING_WENT_WRONG,
  };
}

/** The texts of a failed handover step, if it has any. */
export function getErrorMessagesForHandover(
  httpStatus: number | undefined,
  statusCode?: number,
): HandoverErrorText | undefined {
  if (!httpStatus) return NO_TEXT;
  if (httpStatus === 500) return ERROR_TEXTS_SERVER.ERR_5XX;
  if (httpStatus === 400 && statusCode === 8) return ERROR_TEXT_ON_HANDOVER.ERROR_8;
  if (httpStatus === 400 && statusCode === 9) return ERROR_TEXT_ON_HANDOVER.ERROR_9;
  return undefined;
}

import { TEXTS } from '@/core/texts/texts';
import { sliceStringFromEnd } from '@/core/utils/stringUtils';
import type { HandoverOrder } from './types';

/** What the camera area of a scanning screen shows. */
export const CameraType = {
  LOADING: 'LOADING',
  CAMERA_OPEN: 'CAMERA_OPEN',
  SCAN_ERROR: 'SCAN_ERROR',
  SCAN_COMPLETE: 'SCAN_COMPLETE',
  SOMETHING_WENT_WRONG: 'SOMETHING_WENT_WRONG',
  ENTER_MANUAL_VIEW: 'ENTER_MANUAL_VIEW',
  SCAN_SUCCESS: 'SCAN_SUCCESS',
} as const;
export type CameraType = (typeof CameraType)[keyof typeof CameraType];

/** How many digits are typed in place of a scan. */
export const BARCODE_LENGTH_FOR_ORDER_SCAN = 5;
export const BARCODE_LENGTH_FOR_BAG_SCAN = 4;

const { ORDER_BILL, SCAN_ORDER_BILL, SCAN_QR_CODE_ON_BAG } = TEXTS.HANDOVER_FLOW;

export function getHeaderTitle(state: CameraType, isNoBill: boolean) {
  if (isNoBill) return SCAN_QR_CODE_ON_BAG;
  return state === CameraType.ENTER_MANUAL_VIEW ? ORDER_BILL : SCAN_ORDER_BILL;
}

/** Whether a scanned or typed text belongs to the order: a piece of its id, or one of its bags. */
export function validateScannedBarcode(
  text: string,
  isScanned = false,
  orderId = '',
  isNoBill = false,
  order?: HandoverOrder,
): boolean {
  if (!isNoBill) return text !== '' && orderId.includes(text);
  const bagCodes = order?.packaging_bag_qr_codes ?? [];
  if (isScanned) return bagCodes.includes(text);
  const lastDigits = (code: string) => sliceStringFromEnd(code, BARCODE_LENGTH_FOR_BAG_SCAN);
  return bagCodes.some((code) => lastDigits(code) === lastDigits(text));
}

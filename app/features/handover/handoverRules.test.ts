import { ActionTypes } from '@/core/store/actionTypes';
import HandoverFlowReducer, { handoverInitState } from './handoverReducer';
import {
  areAllOrdersScanned,
  getErrorMessageOnScan,
  getErrorMessagesForHandover,
  getErrorTitleAndDescription,
  getLookupErrorTexts,
  handlerDeIdTransform,
  identifyDe,
  removeAllprefixZerosFromString,
} from './handoverRules';
import type { HandoverOrderRow } from './types';

test.each([
  ['de_12345678', true, 'DE_ID', '12345678'],
  [' DE_00001234\n', true, 'DE_ID', '00001234'],
  ['DE_1234567', true, undefined, undefined],
  ['DE_123456789', true, undefined, undefined],
  ['AB_12345678', true, undefined, undefined],
  ['12345678', true, undefined, undefined],
  ['1234', true, 'HANDOVER_ID', '1234'],
  ['12.5', true, 'HANDOVER_ID', '12.5'],
  ['12a4', true, undefined, undefined],
  ['0042', false, 'HANDOVER_ID', '0042'],
  ['12345678', false, 'DE_ID', '12345678'],
  ['123456', false, undefined, undefined],
  ['', false, undefined, undefined],
])('"%s" (camera: %s) identifies by %s', (text, isCameraRead, type, value) => {
  expect(identifyDe(text, isCameraRead)).toEqual(type ? { type, value } : null);
});

test('zeros lead an id only on paper', () => {
  expect(['00001234', '1200', '00000000', undefined].map(removeAllprefixZerosFromString)).toEqual([
    '1234',
    '1200',
    '',
    '',
  ]);
});

test.each([
  [
    getErrorMessageOnScan(true, false),
    'Wrong DE ID Scanned !',
    'Please scan the right DE ID QR to handover the order',
  ],
  [
    getErrorTitleAndDescription(true, 400, { type: 'OTP' }, 2),
    'Wrong OTP scanned !',
    'Please scan the right OTP to handover the order',
  ],
  [
    getErrorTitleAndDescription(false, 404, { type: 'DE ID' }),
    'Order Not Found',
    'No orders found for the specified entered ID DE ID',
  ],
  [getErrorTitleAndDescription(true, 503), '', ''],
  [
    getLookupErrorTexts(true, { type: 'DE_ID', value: '12345678' }, 200, 1),
    'Wrong DE ID Scanned !',
    'Please scan the right DE ID QR to handover the order',
  ],
  [
    getLookupErrorTexts(false, { type: 'HANDOVER_ID', value: '1234' }, 503, undefined),
    'Failed to verify the otp',
    'Opps! Something went wrong. Please try again later.',
  ],
])('the error texts %#', (texts, title, description) => {
  expect(texts).toEqual({ TITLE: title, DESCRIPTION: description });
});

test('refusals of the back end have texts of their own', () => {
  expect(getErrorTitleAndDescription(true, 400, {}, 4).TITLE).toBe('Handover already in progress');
  expect(getErrorMessagesForHandover(400, 8)?.TITLE).toBe('Order cannot be assigned');
  expect(getErrorMessagesForHandover(400, 1)).toBeUndefined();
});

test('the orders of a lookup, and what stays of them', () => {
  const row: HandoverOrderRow = {
    order_id: '1',
    pigeon_hole_slot: '7',
    handover_state: 'SCAN_ORDER_BILL',
    handover_type: 'TYPE_NORMAL',
  };
  const orders = handlerDeIdTransform([row, { ...row, order_id: '2', handover_state: 'HANDOVER_COMPLETE' }]);
  expect(orders[0]).toMatchObject({ packaging_bag_qr_codes: [], is_bill_generation_disabled: false });
  expect([orders, orders.slice(0, 1), []].map(areAllOrdersScanned)).toEqual([false, true, true]);
  expect(handlerDeIdTransform(null)).toEqual([]);

  const serving = {
    ...handoverInitState,
    orders,
    isAssetScanningRequired: true,
    scannedText: { type: 'DE_ID', value: '12345678' } as const,
  };
  expect(HandoverFlowReducer(serving, { type: ActionTypes.CLEAR_ALL })).toEqual({ ...serving, orders: [] });
  expect(HandoverFlowReducer(serving, { type: ActionTypes.CLEAR_HANDOVER_STATE })).toEqual({
    ...handoverInitState,
    isAssetScanningRequired: true,
  });
});

import type { OrderDataState } from '@/orders/types';
import { getOrderAction } from './actionLadder';

type Situation = Parameters<typeof getOrderAction>[0];

const inState = (state: OrderDataState): Pick<Situation, 'currentOrder'> => ({
  currentOrder: { orderJobId: '1', storeId: '1', state, stateDesc: '', orderJobCreateTime: 0 },
});

/** A packed order of a store with pigeon holes, in the hands of its picker. */
const packed: Situation = {
  ...inState('PICKED'),
  userRole: 'PICKER',
  packagingFlowEnabled: true,
  packagingConditionsSatisfied: true,
  handoverSlotEnabled: true,
  vendorVerificationRequired: false,
  reviewRequired: false,
  managerInterventionEnabled: true,
  isOrderSentForReview: false,
  noBillEnabled: false,
  showV1Packaging: false,
  isV1PackagingPicked: false,
  showEnterOTP: false,
  showBillConfirm: false,
  billGeneration: false,
  billGenerated: '',
  generatedBillNumber: '',
  billGenerationFailed: false,
  billGenerationSuccess: false,
  backtoHome: false,
};

/** Gets the name of the operation that a press has carried out. */
const pressed = jest.fn();
const operation = (name: string) => () => pressed(name);
const operations: Parameters<typeof getOrderAction>[1] = {
  onOtpEnter: operation('otp'),
  onConfirmBill: operation('confirm bill'),
  markOrderForReview: operation('review'),
  redirectToHandover: operation('pigeon hole'),
  markOrderForDelivery: operation('ready'),
  closeFailureScreenAndMarkDelivery: operation('ready without a bill'),
  goBackToHomeHandler: operation('home'),
  printBill: operation('print'),
};

/** What the worker can do next; in brackets what is offered but not possible yet. */
function nextStep(changes: Partial<Situation>) {
  pressed.mockReset();
  const action = getOrderAction({ ...packed, ...changes }, operations);
  if (!action) return 'nothing';
  if (action.isWarning) return 'warning';
  action.onPress?.();
  const [[name]] = pressed.mock.calls;
  return action.disabled ? `(${name})` : name;
}

const toReview = { vendorVerificationRequired: true, reviewRequired: true };
const printed = { billGeneration: true, generatedBillNumber: 'TI-40aB' };
const noSlots = { handoverSlotEnabled: false };

test.each<[expected: string, Partial<Situation>]>([
  ['nothing', { currentOrder: undefined }],
  ['nothing', inState('PICKING')],
  ['nothing', inState('DELIVERY_READY')],
  ['otp', { ...inState('DELIVERY_READY'), showEnterOTP: true, showBillConfirm: true }],
  ['confirm bill', { ...inState('BILL_CONFIRMATION_REQUESTED'), showBillConfirm: true }],

  ['warning', { userRole: 'MANAGER' }],
  ['warning', { isOrderSentForReview: true, ...printed }],
  ['review', toReview],
  ['(review)', { ...toReview, packagingConditionsSatisfied: false }],
  ['print', { ...toReview, userRole: 'MANAGER' }],
  ['print', { ...toReview, managerInterventionEnabled: false }],

  ['print', {}],
  ['(print)', { packagingConditionsSatisfied: false }],
  ['(print)', { packagingFlowEnabled: false, showV1Packaging: true }],
  ['print', { packagingFlowEnabled: false, showV1Packaging: true, isV1PackagingPicked: true }],
  ['(ready)', { ...printed, billGenerated: '40aB' }],
  ['(ready)', { ...printed, billGenerated: '-40ab' }],
  ['pigeon hole', { ...printed, billGenerated: '40ab' }],
  ['ready', { ...printed, ...noSlots, billGenerated: '40ab', packagingConditionsSatisfied: false }],
  ['pigeon hole', { billGenerationSuccess: true }],
  ['pigeon hole', { billGenerationFailed: true, packagingConditionsSatisfied: false }],
  ['ready without a bill', { billGenerationFailed: true, backtoHome: true, ...noSlots }],
  ['pigeon hole', { noBillEnabled: true }],
  ['ready', noSlots],
  ['home', { ...noSlots, backtoHome: true }],
])('an order is offered: %s %#', (expected, changes) => {
  expect(nextStep(changes)).toBe(expected);
});

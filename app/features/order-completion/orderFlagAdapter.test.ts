import { freeze } from '@reduxjs/toolkit';
import { isTrainingScreenRequired } from '@/orders/billing/slotOnboardingRules';
import type { PackagingBag } from '@/orders/packaging/types';
import type { PickerOrderItem, PickerOrderJob, PickerOrderMetadata } from '@/orders/types';
import {
  canShowInvalidPigeonHoleOtpError,
  getMarkOrderForDeliveryBody,
  validatePiegonHole,
} from './handoverSlotRules';
import { OrderFlagAdapter } from './orderFlagAdapter';
import { getPickedBagsDetails, isPackagingConditionsSatisfied } from './orderFlagRules';

const order = (more: Partial<PickerOrderJob> = {}, metadata: PickerOrderMetadata = {}): PickerOrderJob =>
  freeze(
    {
      orderJobId: '1',
      storeId: '1',
      state: 'PICKED',
      stateDesc: 'Picked',
      orderJobCreateTime: 0,
      metadata: { jobType: 'TOLVARIA', ...metadata },
      ...more,
    },
    true,
  );

const line = (itemId: string, quantity: number, storePrice: number, itemIdORG?: string): PickerOrderItem => ({
  itemId,
  quantity,
  storePrice,
  itemIdORG,
});

const flagsOf = (job?: PickerOrderJob) => new OrderFlagAdapter(job, 'PICKER');

test('an order is billed by its distinct items, or as agreed with the delivery executive', () => {
  const orderData = [
    { items: [line('7-a', 2, 10, '7'), null] },
    { items: [line('7-b', 3, 10, '7'), line('7-0-c', 1, 5, '7-0'), line('8', 1, -4)] },
  ];
  const charged = { charges: { packagingCharge: '10' } };
  const deal = { handshakeStatus: 'DEAL', response: { vendorBillAmount: '250.50' } };
  const bills = [
    order({ orderData }, charged),
    order({ orderData, deHandshakes: [{}, deal] }),
    order({ orderData, deHandshakes: [deal, {}] }),
    undefined,
  ].map((job) => {
    const flags = flagsOf(job);
    return [flags.itemCount, flags.itemBill, flags.orderBill];
  });
  expect(bills).toEqual([
    [3, 25, 35],
    [3, 250.5, 250.5],
    [3, 25, 25],
    [undefined, 0, undefined],
  ]);
});

test.each<[string, PickerOrderJob | undefined, boolean, boolean, boolean]>([
  ['of the store', order(), true, true, true],
  ['of another programme', order({}, { jobType: 'CURAVELLE' }), false, false, false],
  ['without a bill', order({}, { billGenerationDisabled: true }), true, false, false],
  ['in a pigeon hole', order({ pigeonHole: { pigeonHoleNumber: '7' } }), true, true, false],
  ['in bulk', order({}, { bulkOrder: true }), true, true, false],
  ['packed with scans', order({}, { smartPackagingEnabled: true }), true, true, false],
  ['without metadata', order({ metadata: undefined }), false, false, false],
  ['that is not there', undefined, false, false, false],
])('an order %s: handover slot %s, bill %s, packaging by hand %s', (_case, job, slot, bill, byHand) => {
  const flags = flagsOf(job);
  expect([flags.handoverSlotEnabled, flags.invoicing, flags.isV1PackagingEnabled]).toEqual([
    slot,
    bill,
    byHand,
  ]);
});

test('packed bags are rebuilt one by one from the bag kinds of the order', () => {
  const packed = order(
    {
      packagingDetails: {
        packagingInventory: [{ skuId: 'small', packagingMaterialType: 'inventory' }],
        packagingRecommendations: [{ skuId: 'small' }, { skuId: 'large', quantity: 4 }],
      },
    },
    {
      packagingMetadata: {
        packagingPickedDetails: [
          { skuId: 'small', lpnDetailsList: [{ lpn: 'a', locationId: 'A-1' }, { lpn: 'b' }] },
          { skuId: 'large', lpnDetailsList: [{ lpn: 'c' }] },
          { skuId: 'unknown', lpnDetailsList: [{ lpn: 'd' }] },
          { skuId: 'small' },
        ],
      },
    },
  );
  expect(
    getPickedBagsDetails(packed).map((bag) => [
      bag.id,
      bag.lpnDetailsList?.[0]?.lpn,
      bag.locationId,
      bag.quantity,
      bag.packagingMaterialType,
    ]),
  ).toEqual([
    [0, 'a', 'A-1', 1, 'inventory'],
    [1, 'b', '', 1, 'inventory'],
    [0, 'c', '', 1, undefined],
  ]);
});

const bags = (...isProcessed: boolean[]): PackagingBag[] =>
  isProcessed.map((itemProcessed) => ({ itemProcessed }));

test.each<[string, PickerOrderMetadata, PackagingBag[] | undefined, boolean, boolean]>([
  ['all packed', {}, bags(true, true), true, true],
  ['one left', {}, bags(true, false), true, false],
  ['nothing recommended', {}, [], true, true],
  ['not loaded', {}, undefined, true, false],
  ['not confirmed', {}, bags(true), false, false],
  ['reusable, one packed', { useReusablePackaging: true }, bags(true, false), true, true],
  ['reusable, nothing recommended', { useReusablePackaging: true }, [], true, false],
  ['compostable, none packed', { useCompostablePackaging: true }, bags(false), true, false],
])('the packaging lets the worker go on: %s', (_case, metadata, recommended, isConfirmed, expected) => {
  const processed = (recommended ?? []).filter((bag) => bag.itemProcessed);
  expect(isPackagingConditionsSatisfied(processed, order({}, metadata), recommended, isConfirmed)).toBe(
    expected,
  );
});

test('pigeon holes are numbered 0 to 999, and their typed code is judged when complete', () => {
  const valid = ['0', '7', '42', '999'];
  const invalid = ['00', '07', '1000', '-1', '1.5', '12a', '', '12 ', '12\n'];
  expect([...valid, ...invalid].filter(validatePiegonHole)).toEqual(valid);
  expect(['123', '1234', '4321'].map((typed) => canShowInvalidPigeonHoleOtpError('1234', typed))).toEqual([
    false,
    false,
    true,
  ]);
  expect([0, 5, 6, undefined].map(isTrainingScreenRequired)).toEqual([true, true, false, false]);
  expect(getMarkOrderForDeliveryBody('7', false, bags(true))).toEqual({ pigeonHoleNumber: '7' });
  expect(getMarkOrderForDeliveryBody('7', true, bags(true, false)).pickedPackagingDetails).toHaveLength(1);
  expect(getMarkOrderForDeliveryBody('7', true).pickedPackagingDetails).toEqual([]);
});

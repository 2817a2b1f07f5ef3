import type { PickerOrderItem } from '../types';
import {
  type CardOrder,
  getItemCountVerbiage,
  getOrderStateDisplayText,
  getOrderTimeStamp,
  getPastMinutes,
  isTomorrowStyleOnOrderStateDisplayText,
} from './orderCardRules';

const NOW = new Date(2026, 11, 16, 21, 30);
const HOUR = 3600;

beforeEach(() => jest.useFakeTimers({ now: NOW }));
afterEach(() => jest.useRealTimers());

const upcoming = (startsInHours?: number, lastsHours = 1): CardOrder => {
  const slotStartTime = startsInHours === undefined ? 0 : NOW.getTime() / 1000 + startsInHours * HOUR;
  return {
    orderJobId: '1',
    state: 'UPCOMING',
    orderJobCreateTime: NOW.getTime(),
    metadata: { slotStartTime, slotEndTime: slotStartTime && slotStartTime + lastsHours * HOUR },
  };
};

test.each([
  ['today, ending tomorrow', upcoming(1, 3), 'TODAY', false],
  ['tomorrow', upcoming(3), 'TOMORROW', true],
  ['tomorrow, ending the day after', upcoming(25, 3), 'UPCOMING', true],
  ['without a slot', upcoming(), 'UPCOMING', false],
])('an upcoming order: %s', (_when, order, text, isGreen) => {
  expect(getOrderStateDisplayText(order)).toBe(text);
  expect(isTomorrowStyleOnOrderStateDisplayText(order)).toBe(isGreen);
});

test('an order shows its slot, else when it was made', () => {
  expect(getOrderTimeStamp(upcoming(3, 2))).toBe(
    'Thu Dec 17 2026,\n            12:30 AM - \n            2:30 AM',
  );
  expect(getOrderTimeStamp(upcoming())).toBe('Wed Dec 16 2026 | 9:30 PM');
  expect(getOrderStateDisplayText({ ...upcoming(), state: 'BILL_CONFIRMATION_REQUESTED' })).toBe(
    'BILL CONFIRMATION_REQUESTED',
  );
});

test.each([
  [0.5, 'PICKING FROM '],
  [1, 'PICKING FROM 1 MINUTES'],
  [65, 'PICKING FROM 1 HOUR\nAND 5 MINUTES'],
  [120, 'PICKING FROM 2 HOURS'],
])('%d minutes in a picker’s hands', (minutes, text) => {
  expect(getPastMinutes(NOW.getTime() - minutes * 60_000)).toBe(text);
});

test('items are counted in all locations, and in past orders with and without groups', () => {
  const items: PickerOrderItem[] = [
    { itemId: '1', quantity: 2, perishable: true },
    { itemId: '2', quantity: 1 },
  ];
  const active = { ...upcoming(), orderData: [{ items }, { items: [null] }] };
  expect(getItemCountVerbiage(active, false)).toBe('3 item(s)\n(1 item(s) perishable)');
  expect(getItemCountVerbiage({ ...upcoming(), items }, true)).toBe('2 item(s)');
});

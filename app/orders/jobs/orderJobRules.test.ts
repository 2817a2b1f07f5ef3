import { getItemInfoVerbiage, getTotalItemCountVerbiage } from './orderItemRules';
import { getNameFromAcknowledgement } from './orderJobRules';

it('puts a job into words', () => {
  const items = [
    { itemId: '1', name: 'Milk', quantity: 2, perishable: true },
    { itemId: '2', name: 'Soap', quantity: 1 },
  ];
  expect(getTotalItemCountVerbiage(items)).toBe('2 item(s)\n(1 item(s) perishable)');
  expect(getTotalItemCountVerbiage(items.slice(1))).toBe('1 item(s)');
  expect(getItemInfoVerbiage({ orderData: [{ items }] })).toBe('Milk x 2, Soap x 1');
  expect(getItemInfoVerbiage({})).toBe(' ');
  expect(getNameFromAcknowledgement({ acknowledgeBy: 'PICKER Asha Rao (77)' })).toBe('Asha Rao');
  expect(getNameFromAcknowledgement({ acknowledgeBy: 'PICKER 77' })).toBe('');
});

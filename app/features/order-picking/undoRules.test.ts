import type { ItemCombo, PickerOrderItem, PickingItem } from '@/orders/types';
import { pickingItem } from './pickingItemFixture';
import { isBarcodeIsnScannedAlready, undoScanHandler } from './undoRules';

const picked: Partial<PickingItem> = { state: 'CONFIRMED', itemProccessed: true };
const removed: Partial<PickingItem> = { state: 'REMOVED', itemProccessed: true };
const combo = (comboSkuId: string): ItemCombo => ({ comboSkuId, comboQty: 1, qty: 1 });
const inCombos = (itemId: string, combos: string[], quantities: Partial<PickerOrderItem> = {}) => ({
  itemId,
  quantity: 2,
  itemType: 'COMBO' as const,
  combos: combos.map(combo),
  ...quantities,
});

test('an undone item is open again, without its units, and nothing else changes', () => {
  const unit = { isn: 'U1', pickedQty: 1 };
  const items = [
    pickingItem(
      { itemId: '1', pickedBatches: [unit] },
      { ...picked, pickedBatches: [unit], supplierSerialNumber: 'S' },
    ),
    pickingItem({ itemId: '2' }, { ...picked, pickedBatches: [unit] }),
    pickingItem({ itemId: '3' }, removed),
  ];
  const [first, ...others] = undoScanHandler({ itemId: '1' }, items);
  expect(first).toMatchObject({
    state: 'INIT',
    itemProccessed: false,
    pickedBatches: [],
    supplierSerialNumber: '',
  });
  expect(first?.itemData.pickedBatches).toBeUndefined();
  expect(others).toMatchObject([picked, removed]);
  expect(others[0]?.pickedBatches).toEqual([unit]);
});

test('undoing a combo item opens the removed items of the same offer, and leaves alone what was picked or reported', () => {
  const reported = { ...removed, itemProccessed: false };
  const items = [
    pickingItem(inCombos('1', ['X']), picked),
    pickingItem(inCombos('2', ['X', 'Y']), removed),
    pickingItem(inCombos('3', ['Y']), removed),
    pickingItem(inCombos('4', ['Z']), removed),
    pickingItem(inCombos('5', ['X'], { quantity: 3, orgQuantity: 2, availableQuantity: 1 }), picked),
    pickingItem(inCombos('6', ['X'], { display: 'none' }), reported),
  ];
  const undone = undoScanHandler({ itemId: '1' }, items);
  expect(undone.map(({ state }) => state)).toEqual([
    'INIT',
    'INIT',
    'INIT',
    'REMOVED',
    'CONFIRMED',
    'REMOVED',
  ]);
  expect(undone.slice(3)).toEqual(items.slice(3));
});

test('a pharmacy unit can be taken once, be it picked before or counted just now', () => {
  const skus = ['U1', 'U2', 'U3'].map((isn) => ({ id: '9', isnToItemMapping: { isn } }));
  const items = [pickingItem({}, { pickedBatches: [{ isn: 'U1' }] })];
  const free = isBarcodeIsnScannedAlready(items, [...skus, { id: '9' }], [{ isn: 'U2' }]);
  expect(free).toEqual([skus[2], { id: '9' }]);
});

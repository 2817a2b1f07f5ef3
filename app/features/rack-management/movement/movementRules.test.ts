import type { LocationBatch } from '@/task-service/racks/rackLocationTypes';
import {
  type BatchChoice,
  countUnits,
  getAllUnitsLabel,
  getChosenBatches,
  getFailurePopup,
  getInventoryMovementInfo,
  getUnitsLeftPopup,
  listBatches,
  toggleBatch,
} from './movementRules';

const read: LocationBatch[] = Array.from({ length: 31 }, (_, index) => ({
  expiry: `2027-01-${String(index + 1).padStart(2, '0')}`,
  units: index + 1,
  version: 7,
}));
const batches = listBatches(read);

test('one movement takes the first 30 batches, each whole and in the version that was read', () => {
  const entries = getInventoryMovementInfo(getChosenBatches(batches, 'all'), 'A-01-01', 'S-01-01');
  expect(entries).toHaveLength(30);
  expect(entries[29]).toEqual({
    newLocation: 'S-01-01',
    oldLocation: 'A-01-01',
    oldExpiry: '2027-01-30',
    quantityToBeMoved: 30,
    version: 7,
  });
});

test('a choice follows its batches when a new read brings them in other places', () => {
  let choice: BatchChoice = toggleBatch('all', '2027-01-03 0');
  choice = toggleBatch(choice, '2027-01-05 0');
  expect(countUnits(getChosenBatches(batches, choice))).toBe(8);
  // The first batches were sold meanwhile, the third in part.
  const later = listBatches([{ expiry: '2027-01-03', units: 1, version: 8 }, ...read.slice(3)]);
  expect(getChosenBatches(later, choice).map(({ units }) => units)).toEqual([1, 5]);
  expect(getChosenBatches(later, toggleBatch(choice, '2027-01-03 0')).map(({ units }) => units)).toEqual([5]);
});

test('of two batches that expire on one day each can be moved alone', () => {
  const sameDay = listBatches([3, 12].map((units) => ({ expiry: '2027-01-01', units, version: 7 })));
  const moved = sameDay.map(({ key }) => countUnits(getChosenBatches(sameDay, toggleBatch('all', key))));
  expect(moved).toEqual([3, 12]);
});

test.each([
  [{ batches: batches.slice(1), physicalInventory: 1234567 }, true, 'All Units | 12,34,567'],
  [{ batches: [], physicalInventory: 'XX' }, true, 'All Units | XX'],
  [{ batches: [], physicalInventory: 0 }, true, 'All Units | N/A'],
  [{ batches, physicalInventory: 496 }, true, '30 Batches Selected'],
  [{ batches, physicalInventory: 496 }, false, 'Select Top 30 Batches'],
])('the choice of all units reads as it works (%#)', (mapping, isAll, label) => {
  expect(getAllUnitsLabel(mapping, isAll)).toBe(label);
});

test.each([
  [{ pickingReserved: 4, liquidationReserved: 1, rtvReserved: 2 }, 'Leave 7 units', 'CONFIRM'],
  [{ rtvReserved: 5 }, 'Leave 5 units', 'CONTINUE'],
  [{ pickingReserved: 3 }, 'Leave 3 units', 'CONTINUE'],
  [{ pickingReserved: 0 }, undefined, undefined],
])('units that stay behind are counted: %j', (answer, title, button) => {
  const popup = getUnitsLeftPopup(answer);
  expect([popup?.title.join(''), popup?.button]).toEqual([title, button]);
});

test('a failure never ends the movement', () => {
  expect(getFailurePopup('Stock has changed')).toMatchObject({ body: 'Stock has changed', isMoved: false });
  expect(getFailurePopup()).toMatchObject({ title: ['Something went wrong'], body: '', isMoved: false });
});

import type { LocationBatch, PickerOrderItem } from '@/orders/types';
import { bookBatchScan, undoFnVItemScan } from './batchRules';

const BATCHES: LocationBatch[] = [
  { packagingDate: '2024-05-13', expiryDate: '2024-05-18' },
  { packagingDate: '2024-05-15', expiryDate: '2024-05-20' },
];

const tomatoes = (batches: LocationBatch[] | null = BATCHES): PickerOrderItem => ({
  itemId: '7-a',
  quantity: 4,
  availableQuantity: 3,
  spType: 'FnV',
  ...(batches && { itemLocation: [{ quantities: batches }] }),
});

const booked = ({ itemLocation }: PickerOrderItem) =>
  (itemLocation?.[0]?.quantities ?? []).flatMap(({ packagingDate, pickedQuantity }) =>
    pickedQuantity ? [[packagingDate, pickedQuantity]] : [],
  );

/** Scans one label after the other, as the picker takes unit after unit. */
function scan(labels: string[], itemData = tomatoes(), limit = 0) {
  const verdicts: boolean[] = [];
  let scanned = itemData;
  for (const label of labels) {
    const { shouldProceedToScan, processedItemData } = bookBatchScan(label, scanned, limit);
    verdicts.push(shouldProceedToScan);
    scanned = processedItemData;
  }
  return { verdicts, scanned, batches: booked(scanned) };
}

test.each([
  ['a listed batch', ['a_7_15-05-2024', 'a_7_15-05-2024'], 0, [true, true], [['2024-05-15', 2]]],
  [
    'units of two batches',
    ['a_7_15-05-2024', 'a_7_13-05-2024'],
    1,
    [true, true],
    [
      ['2024-05-15', 1],
      ['2024-05-13', 1],
    ],
  ],
  ['a newer batch, nudged once', ['a_7_17-05-2024', 'a_7_17-05-2024'], 1, [false, true], [['2024-05-17', 1]]],
  ['a newer batch in a store without nudges', ['a_7_17-05-2024'], 0, [true], [['2024-05-17', 1]]],
  ['labels without a date', ['7', '7'], 2, [true, true], [['', 2]]],
])('books %s', (_case, labels, limit, verdicts, batches) => {
  expect(scan(labels, tomatoes(), limit)).toMatchObject({ verdicts, batches });
});

test('a date that does not exist is refused and books nothing', () => {
  const itemData = tomatoes();
  expect(bookBatchScan('a_7_31-02-2024', itemData)).toEqual({
    shouldProceedToScan: false,
    validPackagingDate: false,
    processedItemData: itemData,
  });
});

test('a variant chosen from the list books all its units at once', () => {
  const { processedItemData } = bookBatchScan('a_7_15-05-2024', tomatoes(), 0, 'VARIANT_POPUP');
  expect(booked(processedItemData)).toEqual([['2024-05-15', 3]]);
});

test('batches that scans added never count as the newest of the store', () => {
  expect(scan(['a_7_10-05-2024', 'a_7_17-05-2024'], tomatoes([]), 5).verdicts).toEqual([true, true]);
  expect(scan(['a_7_17-05-2024'], tomatoes(null), 5)).toMatchObject({ verdicts: [true], batches: [] });
});

test('closing the count takes back what was booked and keeps the batches of the store', () => {
  const { scanned } = scan(['a_7_17-05-2024', 'a_7_17-05-2024', 'a_7_15-05-2024'], tomatoes(), 1);
  const undone = undoFnVItemScan(scanned);
  expect(booked(undone)).toEqual([]);
  expect(undone).toMatchObject({ nudgeCount: 0, maxPkgDate: '2024-05-15', maxExpDate: '2024-05-20' });
  expect(undone.itemLocation?.[0]?.quantities).toHaveLength(BATCHES.length);
});

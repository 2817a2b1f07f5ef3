import { transformSkuDetailsToItemData } from '../salesReturnItemRules';
import {
  changeQuantity,
  choose,
  confirmItem,
  isExpiryDate,
  NOTHING_SCANNED,
  putBack,
  type ReturnScan,
  takeFound,
  typeExpiryDate,
} from './returnScanRules';

const item = (id: string) => transformSkuDetailsToItemData({ id });
const found = (ids: string[], goesOn = true, needsTask = false) => ({
  items: ids.map(item),
  goesOn,
  needsTask,
});
const scanned = (scan: ReturnScan, ...ids: string[]) => takeFound(scan, found(ids));
const quantities = ({ confirmed }: ReturnScan) =>
  confirmed.map(({ itemId, itemData }) => [itemId, itemData.quantity]);

test('further scans count only units of the item in hand', () => {
  let scan = scanned(NOTHING_SCANNED, 'milk');
  scan = scanned(scan, 'bread');
  scan = scanned(scan, 'bread', 'milk');
  expect(scan.reviewed?.item.itemData.quantity).toBe(2);
  // The scan of an unexpected item does not change how the one in hand is confirmed.
  expect(takeFound(scan, found(['bread'], true, true)).reviewed?.needsTask).toBe(false);
  expect(scan.choice).toBeUndefined();
});

test('a confirmed item goes on where it was, unless its units are taken back one confirmation at a time', () => {
  const once = confirmItem(scanned(confirmItem(scanned(NOTHING_SCANNED, 'milk')), 'bread'));
  const again = scanned(once, 'milk');
  expect(quantities(confirmItem(again))).toEqual([
    ['milk', 2],
    ['bread', 1],
  ]);
  expect(quantities(confirmItem(changeQuantity(again, -1)))).toEqual(quantities(once));
  expect(takeFound(once, found(['milk'], false)).reviewed?.item.itemData.quantity).toBe(1);
});

test('a product that the return job expects in two tasks is listed for each, and one that it never expected once', () => {
  const honey = (taskId: string, quantity = 0) => ({ ...item('honey'), taskId, quantity });
  const taken = [honey(''), honey('T-1', 1), honey('T-2')].map((one) => ({
    ...found([], false),
    items: [one],
  }));
  const scan = taken.reduce((now, one) => confirmItem(takeFound(now, one)), NOTHING_SCANNED);
  expect(quantities(scan)).toEqual([
    ['honey', 2],
    ['honey', 1],
  ]);
});

test('several products with one barcode wait for a choice', () => {
  const open = scanned(NOTHING_SCANNED, 'red', 'green');
  expect(open.reviewed).toBeUndefined();
  const chosen = choose(open, 1);
  expect(chosen.reviewed?.item.itemId).toBe('green');
  expect(chosen.choice).toBeUndefined();
  expect(putBack(open)).toEqual(NOTHING_SCANNED);
});

test('an expiry date is typed by its digits, and has to exist', () => {
  const typed = [...'20280229'].reduce((text, digit) => typeExpiryDate(text + digit), '');
  expect(typed).toBe('2028-02-29');
  const dates = ['2028-02-29', '2027-02-29', '2027-13-01', '2027-3-1', '2027-03-', '20270301'];
  expect(dates.filter(isExpiryDate)).toEqual(['2028-02-29']);
});

import {
  checkForMatchedBarcodeItems,
  getDayMonthYear,
  getValidMatchedBarcodeItems,
  isFEFOBatchNudgeEnabled,
  isIMEIValid,
  isUnitOf,
  isValidDateString,
  splitNewBarcodeFormat,
} from './labelRules';
import { pickingItem } from './pickingItemFixture';

it.each([
  // scanned text, identifier, barcode, date, serial number
  ['890', '', '890', '', ''],
  ['a_890', '', 'a_890', '', ''],
  ['a_890_07-05-2024', 'a', '890', '07-05-2024', ''],
  ['a_890_07-05-2024_SN1', 'a', '890', '07-05-2024', 'SN1'],
  ['a_890_07_05_2024', 'a', '890', '07_05_2024', ''],
  ['a_890_07_05_2024_SN1', 'a', '890', '07_05_2024', 'SN1'],
  ['a_890_', '', 'a_890_', '', ''],
  ['a_890__SN1', '', 'a_890__SN1', '', 'SN1'],
  ['a_b_c_d_e_f_g', '', 'a_b_c_d_e_f_g', '', ''],
])(
  'takes the label %s apart',
  (text, identifier, userScannedBarcode, packagingDate, supplierSerialNumber) => {
    expect(splitNewBarcodeFormat(text)).toEqual({
      identifier,
      userScannedBarcode,
      packagingDate,
      isNewBarcode: packagingDate !== '',
      supplierSerialNumber,
    });
  },
);

it('reads printed dates in all their forms and refuses days that do not exist', () => {
  for (const date of ['1-5-2024', '01/05/2024', '01. 05_2024', '01052024', '010520249']) {
    expect(getDayMonthYear(date)).toEqual(['01', '05', '2024']);
    expect(isValidDateString(date)).toBe(true);
  }
  expect(getDayMonthYear('1-5-2024', 'YYYY-MM-DD')).toEqual(['2024', '05', '01']);
  expect(getDayMonthYear('1-5-2024-7')).toEqual([]);
  for (const date of ['', '31-02-2024', '29-02-2023', '01-05-24', '001-05-2024', '01-05', 'soon']) {
    expect(isValidDateString(date)).toBe(false);
  }
});

describe('a scan is matched against the lines of an order', () => {
  const dated = { a: { minAllowedPackagingDate: '07-05-2024' } };
  const scan = (text: string, ...rules: (typeof dated | { default: object } | undefined)[]) =>
    checkForMatchedBarcodeItems(
      text,
      rules.map((allowedBarcodeFormatInfo, index) =>
        pickingItem({ itemId: `line${index}`, barcode: ['890'], allowedBarcodeFormatInfo }),
      ),
    );

  it.each([
    // scanned text, the line's label rules, matched, expired, serial number
    ['890', undefined, 1, 0, undefined],
    ['89', undefined, 0, 0, undefined],
    ['a_890_01-01-2020_SN', undefined, 1, 0, undefined],
    ['890', dated, 0, 0, undefined],
    ['890', { default: {}, ...dated }, 1, 0, undefined],
    ['a_890_07-05-2024_SN', dated, 1, 0, 'SN'],
    ['a_890_7_5_2024', { default: {}, ...dated }, 1, 0, ''],
    ['a_890_06-05-2024', dated, 0, 1, undefined],
    ['a_890_07-05-2024', { a: { minAllowedPackagingDate: '12' } }, 0, 1, undefined],
    ['b_890_07-05-2024', dated, 0, 0, undefined],
    ['constructor_890_07-05-2024', dated, 0, 0, undefined],
  ])('%s with the rules %j', (text, rules, matched, expired, serialNumber) => {
    const { matchedBarcodeItems, expiredItems, isExpired, isValidPackagingDate } = scan(text, rules);
    expect([matchedBarcodeItems.length, expiredItems.length]).toEqual([matched, expired]);
    expect(matchedBarcodeItems[0]?.supplierSerialNumber).toBe(serialNumber);
    expect(expiredItems[0]?.itemData.expiryNudgeCount).toBe(expired || undefined);
    expect([isExpired, isValidPackagingDate]).toEqual([expired > 0, true]);
  });

  it('is not expired while another line takes the unit, and is refused without a barcode or a real date', () => {
    const older = { a: { minAllowedPackagingDate: '01-05-2024' } };
    expect(scan('a_890_06-05-2024', dated, older)).toMatchObject({
      isExpired: false,
      matchedBarcodeItems: [{ itemId: 'line1' }],
    });
    for (const text of ['', 'a__07-05-2024', 'a_890_31-02-2024']) {
      expect(scan(text, undefined)).toMatchObject({ isValidPackagingDate: false, matchedBarcodeItems: [] });
    }
  });

  it('notes the unit that the back end found, on a copy', () => {
    const lines = [pickingItem({ itemId: 'med-1' }, { externalPharmaOrder: true })];
    const { matchedBarcodeItems } = checkForMatchedBarcodeItems('X1', lines, [
      { id: 'med', isnToItemMapping: { isn: 'X1' } },
    ]);
    expect(matchedBarcodeItems[0]?.pickedBatches).toEqual([{ isn: 'X1', pickedQty: 1 }]);
    expect(lines[0]?.pickedBatches).toEqual([]);
  });
});

it('drops matches that a review hides', () => {
  const [open, hidden] = [pickingItem(), pickingItem({ display: 'none' })];
  expect(getValidMatchedBarcodeItems([open])).toEqual({
    matchedItems: [open],
    shouldNotProceedWithItemScanning: false,
  });
  expect(getValidMatchedBarcodeItems([hidden, open])).toEqual({
    matchedItems: [open],
    shouldNotProceedWithItemScanning: true,
  });
});

it.each([
  // scanned text, the SKUs that the back end found for it, whether the unit is the item's
  ['890', [], true],
  ['a_890_07-05-2024', [], true],
  ['1890', [], false],
  ['a__07-05-2024', [], false],
  ['890', ['soap'], false],
  ['777', ['soap', 'med'], true],
] as const)('knows whether %s is one of the item’s units when %j was found', (text, ids, isItsOwn) => {
  const item = pickingItem({ itemId: 'med-1', barcode: ['', '890'] });
  const skus = ids.map((id) => ({ id }));
  expect(isUnitOf(item, text, skus)).toBe(isItsOwn);
  expect(checkForMatchedBarcodeItems(text, [item], skus).matchedBarcodeItems).toHaveLength(isItsOwn ? 1 : 0);
});

it('tells IMEI numbers and nudged items', () => {
  expect(
    ['123456789012345', '12345678901234', '1234567890123456', '12345678901234 '].map(isIMEIValid),
  ).toEqual([true, false, false, false]);
  expect(isFEFOBatchNudgeEnabled({ spType: 'FnV' })).toBe(true);
  expect(isFEFOBatchNudgeEnabled({ spType: 'FnV', nudgeType: null })).toBe(false);
  expect(isFEFOBatchNudgeEnabled({ spType: 'Standard', nudgeType: 'EXPIRY_NUDGE' })).toBe(true);
});

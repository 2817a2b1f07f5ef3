import { freeze } from '@reduxjs/toolkit';
import {
  getLocationIdFromScannedText,
  getSelectedLocationMapping,
  getStoreIdFromScannedText,
} from '@/features/rack-management/rackManagementRules';
import {
  generateAddRackLocationRequest,
  getLocationDetailsForSelectedSkuMapping,
  transformDataWithMaskedValues,
} from './rackLocationRules';

test.each([
  ['1234 AISLE A RACK 01 BIN 02', '1234', 'A-01-02'],
  ['1234 AISLE A RACK 01 BIN', '', ''],
  ['1234 aisle A RACK 01 BIN 02', '', ''],
  ['1234  AISLE A RACK 01 BIN 02', '', ''],
  ['1234 AISLE A RACK 01 BIN 02 ', '', ''],
  ['', '', ''],
])('the rack label "%s"', (text, storeId, locationId) => {
  expect([getStoreIdFromScannedText(text), getLocationIdFromScannedText(text)]).toEqual([
    storeId,
    locationId,
  ]);
});

test.each([
  ['a field', 'total', { total: 'XX', deep: { left: null, right: 2 } }],
  ['a deep field without a value', 'deep.left', { total: 1, deep: { left: 'XX', right: 2 } }],
  ['a missing field', 'deep.middle', { total: 1, deep: { left: null, right: 2 } }],
  ['a path through a number', 'total.left', { total: 1, deep: { left: null, right: 2 } }],
])('hidden inventory: %s', (_case, path, expected) => {
  const data = freeze({ total: 1, deep: { left: null, right: 2 } }, true);
  expect(transformDataWithMaskedValues(data, [path], '')).toEqual(expected);
});

test('a scanned location becomes the request that maps a SKU to it', () => {
  const location = { storeId: '1234', locationId: 'A-01-02', aisle: 'A', rack: '01', bin: '02', rank: 5 };
  const requestFor = (...mappings: Parameters<typeof getLocationDetailsForSelectedSkuMapping>[2]) =>
    generateAddRackLocationRequest(
      getLocationDetailsForSelectedSkuMapping('S', '1234', mappings, 200, location),
    );
  expect(requestFor()).toMatchObject({ storeId: 1234, locationRank: 1000, capacity: 200, qrCode: '' });
  const mapped = { skuId: 'S', storeId: '1234', location: { locationId: 'A-01-02', capacity: 7 } };
  expect(requestFor(mapped).capacity).toBe(7);
  expect(requestFor({ skuId: 'S', storeId: '1234' }).capacity).toBe(0);
});

test('of two mappings of one location the later counts', () => {
  const mapping = (capacity: number) => ({
    locationId: 'A',
    rank: 1,
    capacity,
    physicalInventory: 0,
    availableSpace: 'FREE',
  });
  const inventory = { locationDetails: { locationMappings: [mapping(1), mapping(2)] } };
  expect(getSelectedLocationMapping(inventory, 'A')?.capacity).toBe(2);
  expect(getSelectedLocationMapping(inventory, 'B')).toBeNull();
  expect(getSelectedLocationMapping(null, 'A')).toBeNull();
});

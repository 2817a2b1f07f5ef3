import { findLabelFault } from './checkUnmappedLocation';

test.each([
  ['2207 AISLE A RACK 01 BIN 02', undefined],
  ['2207 AISLE A RACK 01 BIN 02 ', 'LOCATION_ERROR_UNKNOWN_LOCATION'],
  ['2207 AISLE A RACK 01 BIN 03', 'LOCATION_ERROR_UNKNOWN_LOCATION'],
  ['9999 AISLE A RACK 01 BIN 02', 'LOCATION_ERROR_ANOTHER_STORE'],
  ['9999 AISLE A RACK 01 BIN 03', 'LOCATION_ERROR_UNKNOWN_LOCATION'],
])('the label "%s" of a location without a mapping', (label, fault) => {
  expect(findLabelFault(label, '2207', 'A-01-02')).toBe(fault);
});

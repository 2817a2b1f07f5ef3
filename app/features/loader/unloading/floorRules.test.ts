import { findFloor } from './floorRules';

const layout = (...names: string[]) => ({
  multi_floor: true,
  floor_details: { floors: names.map((name, level) => ({ level, name })) },
});

test.each([
  [' first ', layout('Ground', 'First'), { label: 'First', bgColor: '#0C7266' }],
  ['LPN-0042', layout('Ground', 'First'), { label: 'LPN-0042', bgColor: '#FA3C5A' }],
  ['mezz', layout('Ground', 'Mezz', 'MEZZ'), { label: 'MEZZ', bgColor: '#F15700' }],
  ['e', layout('a', 'b', 'c', 'd', 'E'), { label: 'E', bgColor: '#FA3C5A' }],
  [' ', layout('Ground'), null],
  ['Ground', { multi_floor: true }, null],
])('the scan "%s" leads to a floor', (scanned, floors, expected) => {
  expect(findFloor(scanned, floors)).toEqual(expected);
});

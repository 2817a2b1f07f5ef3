import { COLOR_TOKENS } from '@/components/theme/colors';
import { getAllFloorsInfo, getFloorInfo, isPodMultiFloored } from './floorUtils';
import {
  generateRandomDigits,
  getShuffledKeyboardNumpadLayout,
  roundOffNumber,
  roundToOneDecimal,
  roundToTwoDecimal,
} from './numberUtils';

test.each([
  [1.005, 1, 1.01, 1],
  [0.25, 0.25, 0.25, 0.3],
  [-0.25, -0.25, -0.25, -0.2],
  [2.675, 2.67, 2.68, 2.7],
  [12, 12, 12, 12],
])('%d is rounded to %d, %d and %d', (value, fixed, two, one) => {
  expect([roundOffNumber(value), roundToTwoDecimal(value), roundToOneDecimal(value)]).toEqual([
    fixed,
    two,
    one,
  ]);
});

test('the keypad keeps BACK and ENTER in place and offers each digit once', () => {
  const natural = [
    ['1', '2', '3'],
    ['4', '5', '6'],
    ['7', '8', '9'],
    ['BACK', '0', 'ENTER'],
  ];
  const layouts = Array.from({ length: 20 }, () => getShuffledKeyboardNumpadLayout());
  for (const layout of layouts) {
    expect([layout[3]?.[0], layout[3]?.[2]]).toEqual(['BACK', 'ENTER']);
    expect(layout.flat().sort()).toEqual(natural.flat().sort());
  }
  expect(new Set(layouts.map(String)).size).toBeGreaterThan(1);
  expect(getShuffledKeyboardNumpadLayout(true)).toEqual(natural);
});

test.each([
  [undefined, 4],
  [15, 10],
  [0, 0],
  [-1, 0],
])('%s random digits are %d', (count, length) => {
  expect(generateRandomDigits(count)).toMatch(new RegExp(`^[0-9]{${length}}$`));
});

describe('floors', () => {
  const floors = [0, 1, 2, 3, 4].map((level) => ({ level, name: `F${level}` }));
  const config = { multi_floor: true, floor_details: { floors } };
  const at = (floorLevel: number | string | null) => [{ itemData: { floorLevel } }];

  test('a floor has its label and colour; the fifth has no colour, an unknown one neither', () => {
    expect(getFloorInfo(config, 1)).toEqual({ label: 'F1', bgColor: COLOR_TOKENS.SECONDARY.TEAL_3 });
    expect(getFloorInfo(config, 4)).toEqual({ label: 'F4', bgColor: undefined });
    expect(getFloorInfo(config, 9)).toEqual({ label: '', bgColor: '' });
    expect(getFloorInfo(config, Number.NaN)).toBeUndefined();
    expect(getFloorInfo(undefined, 1)).toBeUndefined();
  });

  test('the floors of some locations come in the order of the layout', () => {
    const items = { 'C-1': at('2'), 'A-1': at(0), 'A-2': at(0), 'X-1': at(7) };
    expect(getAllFloorsInfo(items, config).map(({ label }) => label)).toEqual(['F0', 'F2']);
    expect(getAllFloorsInfo(items)).toEqual([]);
    expect(getAllFloorsInfo({ na: at(null) }, config)).toEqual([]);
  });

  test('a store without details of its floors counts as one floor', () => {
    expect([config, { multi_floor: true }, undefined].map(isPodMultiFloored)).toEqual([true, false, false]);
  });
});

import { TEXTS } from '@/core/texts/texts';

export const MAX_QTY_ALLOWED = 999;

const MAX_RANDOM_DIGITS = 10;
const DIGITS = ['0', '1', '2', '3', '4', '5', '6', '7', '8', '9'];

export const isValidNumber = (x: unknown): x is number => typeof x === 'number';

export const isNumber = (x: unknown): number | null => (isValidNumber(x) ? x : null);

export const isNumberNonZero = (x: unknown): number | null => (isValidNumber(x) && x !== 0 ? x : null);

export const getNonNegativeNumber = (x: number): number => Math.max(0, x);

export const roundOffNumber = <Value>(x: Value, digits = 2): Value | number =>
  isValidNumber(x) ? Number(x.toFixed(digits)) : x;

// The epsilon lifts values such as 1.005, which binary fractions store a little too small.
export const roundToTwoDecimal = (x: number): number => Math.round((x + Number.EPSILON) * 100) / 100;

export const roundToOneDecimal = (x: number): number => Math.round((x + Number.EPSILON) * 10) / 10;

export const roundDownNumber = (x: number): number => Math.floor(x);

export const generateRandomDigits = (count = 4): string =>
  Array.from({ length: Math.min(Math.max(count, 0), MAX_RANDOM_DIGITS) }, () =>
    Math.floor(Math.random() * 10),
  ).join('');

/** Shuffles the given list itself. */
export function shuffleCollection<Element>(list: Element[]): Element[] {
  for (let last = list.length - 1; last >= 0; last -= 1) {
    const picked = Math.floor(Math.random() * (last + 1));
    [list[last], list[picked]] = [list[picked] as Element, list[last] as Element];
  }
  return list;
}

/** Rows of the numeric keypad. BACK and ENTER keep their places, the digits change theirs. */
export function getShuffledKeyboardNumpadLayout(disableShuffle?: boolean): string[][] {
  const keys = disableShuffle ? DIGITS : shuffleCollection([...DIGITS]);
  return [
    keys.slice(1, 4),
    keys.slice(4, 7),
    keys.slice(7, 10),
    [TEXTS.BACK, ...keys.slice(0, 1), TEXTS.ENTER],
  ];
}

export const getSmallestNumber = (values: number[]) => Math.min(...values);
export const roundOffTwoDecimal = (value?: number | null) => Number((value ?? 0).toFixed(2));

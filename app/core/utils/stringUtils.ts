/** Fills {0}, {1}, … with the values; {-1} and {-2} stand for the braces themselves. */
export const format = (template: string, ...values: (string | number | null | undefined)[]) =>
  template.replace(/\{(-?\d+)\}/g, (_placeholder, digits: string) => {
    const index = Number(digits);
    if (index === -1) return '{';
    if (index === -2) return '}';
    return String(values[index] ?? '');
  });

export const formatAndappendPlularText = (template = '', count = 0) =>
  format(template, count) + (count > 1 ? 's' : '');

/** Fills every placeholder ({0}, {1}, …) with the same value. */
export const replaceWithParam = (template: string, value: string | number) =>
  template.replace(/\{-?\d+\}/g, () => String(value));

export const validateText = (text?: string | null) => text || '';

/** The last `count` characters. Without a text, a blank. */
export const sliceStringFromEnd = (text: string | null | undefined, count: number) =>
  text ? text.slice(-count) : ' ';

/** First letter of the text in capitals, all others small. */
export const lowerCaseAllWordsExceptFirstLetters = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';

/** For comparing a scanned location code with the expected one. */
export const strLowerAndRemoveSpaces = (text: string) => text.replace(/\s/g, '').toLowerCase();

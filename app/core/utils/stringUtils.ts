/** Fills every placeholder ({0}, {1}, …) with the same value. */
export const replaceWithParam = (template: string, value: string | number) =>
  template.replace(/\{-?\d+\}/g, () => String(value));

export const validateText = (text?: string | null) => text || '';

/** The last `count` characters; a blank for no text, so that a line keeps its height. */
export const sliceStringFromEnd = (text: string | null | undefined, count: number) =>
  text ? text.slice(-count) : ' ';

/** First letter of the text in capitals, all others small. */
export const lowerCaseAllWordsExceptFirstLetters = (text?: string | null) =>
  text ? text.charAt(0).toUpperCase() + text.slice(1).toLowerCase() : '';

const FULL = 99.5;
const EMPTY = 0.2;

/** How much of the bar a value fills: never quite all, and never nothing, so that both ends stay visible. */
export const getWidthPercentage = (value: number, max: number) =>
  value >= max ? FULL : (100 / max) * value || EMPTY;

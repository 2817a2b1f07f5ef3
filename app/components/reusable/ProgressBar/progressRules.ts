/** How much of the bar a value fills. */
export const getWidthPercentage = (value: number, max: number): number =>
  value >= max ? 100 : (100 / max) * value;

export const indexInMiddle = (value: number, max: number): boolean => value > 0 && value < max;

/** Adds up one figure of each entry. What is absent counts as 0. */
export const sumOver = <Entry>(
  list: readonly Entry[],
  figureOf: (entry: Entry) => number | null | undefined,
): number => list.reduce((total, entry) => total + (figureOf(entry) ?? 0), 0);

/** A table with one entry a key, from a list in which several keys share an entry. The last one of a key counts. */
export const expandToObject = <Render>(
  entries: readonly { keys: readonly string[]; render: Render }[],
): Record<string, Render> =>
  Object.fromEntries(entries.flatMap(({ keys, render }) => keys.map((key) => [key, render])));

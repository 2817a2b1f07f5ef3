/** Makes a table by key from a list in which several keys may share a `render`. */
export const expandToObject = <Render>(
  entries: readonly { keys: readonly string[]; render: Render }[],
): Record<string, Render> =>
  Object.fromEntries(entries.flatMap(({ keys, render }) => keys.map((key) => [key, render])));

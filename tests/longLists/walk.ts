import { expect, type Locator } from 'playwright/test';
import { untilQuiet } from '../waiting';

// Reads a long list as a worker does: he looks at the rows in sight, scrolls on, and looks again. `rows`
// finds the texts with the names, one in each row.

/** A row in sight. */
interface Row {
  name: string;
  /** For `rows.nth`. */
  index: number;
  top: number;
  bottom: number;
}

type Way = 'down' | 'up';

/** The list may need a moment to draw its next rows. */
const SOON = { intervals: [50, 100, 250], timeout: 5000 };

/** Farther than any list is long. */
const ALL_THE_WAY = 100_000;

/** The rows that a worker can read now, from top to bottom. */
export async function rowsInSight(rows: Locator, names: readonly string[]): Promise<Row[]> {
  await untilQuiet(rows.page());
  const seen = await rows.evaluateAll((elements) =>
    elements.flatMap((element, index) => {
      const { left, top, width, bottom } = element.getBoundingClientRect();
      const isReadable = [top + 2, bottom - 2].every((y) =>
        element.contains(document.elementFromPoint(left + width / 2, y)),
      );
      return isReadable ? [{ text: element.textContent, index, left, top, bottom }] : [];
    }),
  );
  return seen
    .sort((one, other) => one.top - other.top || one.left - other.left)
    .map(({ text, ...row }) => ({ ...row, name: names.find((name) => text.includes(name)) ?? text }));
}

/** Moves the list around a row, and gives how far. */
const scroll = (rows: Locator, { index }: Row, distance: number) =>
  rows.evaluateAll(
    async (elements, [place, by]) => {
      const isList = (view: Element) =>
        view.scrollHeight > view.clientHeight && /auto|scroll/.test(getComputedStyle(view).overflowY);
      // The list may have dropped rows since they were read.
      let view = (elements[place] ?? elements.at(-1))?.parentElement;
      while (view && !isList(view)) view = view.parentElement;
      const before = view?.scrollTop ?? 0;
      view?.scrollBy(0, by);
      // The list hears of it with the next frame, and draws with the one after.
      for (let frame = 0; frame < 2; frame += 1) await new Promise(requestAnimationFrame);
      return (view?.scrollTop ?? 0) - before;
    },
    [index, distance] as const,
  );

/** How far the list can scroll with the last row still in sight: until that row stands where the first one stood. */
function pageLength(first: Row, last: Row, way: Way) {
  const height = last.bottom - last.top;
  // A name that is alone in sight moves by its own height. `read` repeats that until the next name shows.
  if (way === 'down') return last.top - first.top || height;
  // Upwards, `first` is the lowest row. Here the bottoms meet: a taller row must not reach below the display.
  return last.bottom - first.bottom || -height;
}

/** Finds a row by its name. Of two with one name it is the row nearest to `top`. */
function findRow(sight: Row[], name: string, top: number) {
  const distance = (row: Row) => Math.abs(row.top - top);
  const [nearest] = sight
    .filter((row) => row.name === name)
    .sort((one, other) => distance(one) - distance(other));
  return nearest;
}

/**
 * Reads the list from the end that is in sight to the other one, or until `count` rows are read. Gives their names,
 * also those of rows that should not be there.
 */
async function read(rows: Locator, names: readonly string[], way: Way, count = names.length) {
  const look = async () => {
    const sight = await rowsInSight(rows, names);
    return way === 'down' ? sight : sight.reverse();
  };
  let sight = await look();
  const found = sight.map(({ name }) => name);

  /** Scrolls on by a page, and gives the names that come after the last row read; none at the end of the list. */
  async function turnPage() {
    const [first] = sight;
    const last = sight.at(-1);
    if (!first || !last) throw new Error('No row is in sight');
    const moved = await scroll(rows, last, pageLength(first, last, way));
    let next: Row[] = [];
    await expect(async () => {
      const now = await look();
      const lastRead = findRow(now, last.name, last.top - moved);
      if (!lastRead) throw new Error(`"${last.name}" is no longer in sight`);
      sight = now;
      next = now.slice(now.indexOf(lastRead) + 1);
    }).toPass(SOON);
    return next.map(({ name }) => name);
  }

  while (found.length < count) {
    await expect(async () => {
      const next = await turnPage();
      expect(next, `rows after "${found.at(-1)}", the last of ${found.length}`).not.toEqual([]);
      found.push(...next);
    }).toPass(SOON);
  }
  // All names are read, so whatever comes now is a row too many.
  if (count === names.length) found.push(...(await turnPage()));
  return found;
}

/** Scrolls to one end of the list. On the way to the other it must show each record once, in any order. */
export async function expectEach(rows: Locator, names: readonly string[], way: Way) {
  let drawn = 0;
  // A list that has just opened may have drawn only its first row so far. So two looks have to see the same.
  await expect(async () => {
    const before = drawn;
    drawn = (await rowsInSight(rows, names)).length;
    expect(drawn, 'rows in sight').toBeGreaterThan(0);
    expect(drawn, 'rows in sight').toBe(before);
  }).toPass({ timeout: 15_000 });
  const [row] = await rowsInSight(rows, names);
  const toStart = way === 'down' ? -ALL_THE_WAY : ALL_THE_WAY;
  // Once is not enough: at what seems to be its end, the list may draw further rows.
  while (row && (await scroll(rows, row, toStart)) !== 0);
  expect((await read(rows, names, way)).sort()).toEqual([...names].sort());
}

/** Leads from the end to the middle of the list. Gives the row in the middle of the display and one beside it. */
export async function goToMiddle(rows: Locator, names: readonly string[]) {
  await read(rows, names, 'up', names.length / 2);
  const sight = await rowsInSight(rows, names);
  const middle = Math.floor(sight.length / 2);
  const row = sight[middle];
  const neighbour = sight[middle - 1] ?? sight[middle + 1];
  if (!row || !neighbour) throw new Error('No two rows are in sight');
  return { ...row, neighbour: neighbour.name };
}

import { expect, type Locator } from 'playwright/test';
import { untilQuiet } from '../waiting';

/** A row in sight. */
interface Row {
  name: string;
  /** Among the elements of the page. */
  index: number;
  top: number;
  bottom: number;
}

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

/** The names of the rows from the end that is in sight up to the other one, or until `count` were found. */
async function readOn(rows: Locator, names: readonly string[], isDown: boolean, count = names.length) {
  const look = async () => {
    const sight = await rowsInSight(rows, names);
    return isDown ? sight : sight.reverse();
  };
  let sight = await look();
  const found = sight.map(({ name }) => name);
  /** The list could not scroll as far as it should. Perhaps it has not drawn the next rows yet. */
  let isCutShort = false;

  /** Scrolls the row that was read last to the place of the first. Returns what reads the rows beyond it. */
  const goOn = async () => {
    const [first] = sight;
    const last = sight.at(-1);
    if (!first || !last) throw new Error('No row is in sight');
    // Up, the bottoms meet: a higher row must not reach below the display.
    const aStep = isDown ? last.top - first.top : last.bottom - first.bottom;
    const aRow = isDown ? last.bottom - last.top : last.top - last.bottom;
    const moved = await scroll(rows, last, aStep || aRow);
    isCutShort = Math.abs(moved - (aStep || aRow)) > 1;
    const distanceOf = ({ top }: Row) => Math.abs(top - (last.top - moved));
    return async () => {
      const now = await look();
      const [same] = now
        .filter(({ name }) => name === last.name)
        .sort((one, other) => distanceOf(one) - distanceOf(other));
      if (!same) return [];
      sight = now;
      return now.slice(now.indexOf(same) + 1).map(({ name }) => name);
    };
  };

  while (found.length < count) {
    let readNext = await goOn();
    let next: string[] = [];
    await expect(async () => {
      next = await readNext();
      // Beside a lone row, the next one may be further away than its height.
      if (next.length === 0 && (isCutShort || sight.length === 1)) readNext = await goOn();
      expect(next, `rows after "${found.at(-1)}", the last of ${found.length}`).not.toEqual([]);
    }).toPass({ intervals: [50, 100, 250], timeout: 5000 });
    found.push(...next);
  }
  if (count === names.length) found.push(...(await (await goOn())()));
  return found;
}

/** From the one end to the other, the list shows each record once, wherever it stands now. */
export async function expectEach(rows: Locator, names: readonly string[], way: 'down' | 'up') {
  await expect
    .poll(async () => (await rowsInSight(rows, names)).length, 'a row is in sight')
    .toBeGreaterThan(0);
  const isDown = way === 'down';
  const [row] = await rowsInSight(rows, names);
  while (row && (await scroll(rows, row, isDown ? -100_000 : 100_000)) !== 0);
  expect((await readOn(rows, names, isDown)).sort()).toEqual([...names].sort());
}

/** Leads from the end to the middle of the list. Gives the row in the middle of the display and one beside it. */
export async function goToMiddle(rows: Locator, names: readonly string[]) {
  await readOn(rows, names, false, names.length / 2);
  const sight = await rowsInSight(rows, names);
  const middle = Math.floor(sight.length / 2);
  const row = sight[middle];
  const neighbour = sight[middle - 1] ?? sight[middle + 1];
  if (!row || !neighbour) throw new Error('No two rows are in sight');
  return { ...row, neighbour: neighbour.name };
}

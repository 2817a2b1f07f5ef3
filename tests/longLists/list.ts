import type { Locator, Page } from 'playwright/test';
import type { Pod } from '../../pod/pod';
import type { WorkerName } from '../savedLogin';

export interface Handheld {
  page: Page;
  pod: Pod;
  scan: (code: string) => Promise<void>;
  back: () => Promise<void>;
}

/** A page with a list that can outgrow the display. */
export interface LongList {
  /** What the list shows, for the title of its journey. */
  of: string;
  worker: WorkerName;
  /**
   * Fills the store, mostly by a function of `fill.ts`. Gives the names that the list must show, twice if two records have
   * the same.
   */
  fill: (pod: Pod) => readonly string[];
  /** Leads to the page, unless it is the worker's home. */
  open?: (handheld: Handheld) => Promise<unknown>;
  /**
   * The texts that bear the names, one in each row. (Not the whole rows: a high one may never be in sight as a whole.)
   * Left out, these are all texts that begin as `NAMES` do.
   */
  rows?: (page: Page) => Locator;
  /** What a worker does with a row in the middle of the list. The list has to keep its place meanwhile. */
  step?: (handheld: Handheld, row: Locator) => Promise<unknown>;
  /** The step takes the row off the list. */
  leaves?: boolean;
}

// Steps of many lists

type Step = NonNullable<LongList['step']>;
export const press: Step = (_handheld, row) => row.click();
export const lookInside: Step = async ({ back }, row) => {
  await row.click();
  await back();
};

/** Finds what is in the same row as a name, such as the row's menu, by its text, label or test id. */
export function besideName(row: Locator, what: string) {
  const it = `*[text()="${what}" or @aria-label="${what}" or @data-testid="${what}"]`;
  return row.locator(`xpath=ancestor::*[.//${it}][1]//${it}`);
}

const LONG_NAME = 'of a maker who tells on the label all there is to say about it, in ninety letters';

function nameOf(number: number) {
  const name = `Row ${String(number).padStart(2, '0')}`;
  return number % 6 === 2 ? `${name} ${LONG_NAME}` : name;
}

/** Two rows have the name of another one: 21 that of 20, beside it, and 38 that of 2, far away. */
const TWINS: Record<number, number> = { 21: 20, 38: 2 };

/** Plenty for any display. Some are long. */
export const NAMES: readonly string[] = Array.from({ length: 40 }, (_, index) =>
  nameOf(TWINS[index] ?? index),
);

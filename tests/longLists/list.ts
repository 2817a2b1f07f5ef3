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
  /** Fills the store. Gives the names of the records that the list must show, twice if two have the same. */
  fill: (pod: Pod) => readonly string[];
  /** Leads to the page, unless it is the worker's home. */
  open?: (handheld: Handheld) => Promise<unknown>;
  /**
   * The element of each row that bears the name; small, so that it is in sight at once. Needed where that isn't just one
   * of `NAMES`, or where these stand elsewhere, too.
   */
  rows?: (page: Page) => Locator;
  /**
   * What a worker does with a row in the middle of the list. He comes back to the place where he was, and the record
   * is still there unless it `leaves`.
   */
  step?: (handheld: Handheld, row: Locator) => Promise<unknown>;
  leaves?: boolean;
}

// Steps of many lists

type Step = NonNullable<LongList['step']>;
export const press: Step = (_handheld, row) => row.click();
export const lookInside: Step = async ({ back }, row) => {
  await row.click();
  await back();
};

/** What belongs to a row as its name does, such as its menu: by its text, label or test id. */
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

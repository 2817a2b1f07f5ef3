import type { Locator, Page } from 'playwright/test';
import type { RouteName } from '@/core/navigation/screenNames';
import type { Pod } from '../pod/pod';
import { openFromMenu } from './steps';

// What a worker does on the way through a whole job (`wholeJobs.ts`).

export interface Worker {
  page: Page;
  pod: Pod;
  /** Nothing happens where the app takes no scan. */
  scan: (code: string) => Promise<unknown>;
  back: () => Promise<unknown>;
}

/** A text, or whatever else is in front of the worker. */
export type Sign = string | RegExp | ((page: Page, pod: Pod) => Locator);

export interface Step {
  name: string;
  /** The route in front; any when left out. */
  on?: RouteName;
  /** All of these are in front. */
  sees?: Sign | Sign[];
  /** Presses the first sign when left out. */
  act?: (worker: Worker, sign: Locator) => Promise<unknown>;
  /** The job is done once this has succeeded. */
  isLast?: boolean;
}

export const at = (testId: string, hasText?: string | RegExp) => (page: Page) =>
  page.getByTestId(testId).filter({ hasText });

const button = (name: string | RegExp) => (page: Page) =>
  page.getByRole('button', { name, exact: true, disabled: false });

export const press = (name: string | RegExp, on?: RouteName): Step => ({
  name: `press ${name}`,
  on,
  sees: button(name),
});

export const tap = (name: string, sees: Sign | Sign[] = name, on?: RouteName): Step => ({
  name: `tap ${name}`,
  on,
  sees,
});

export const scan = (code: string, on?: RouteName, sees?: Sign): Step => ({
  name: `scan ${code}`,
  on,
  sees,
  act: (worker) => worker.scan(code),
});

/** Types into fields, by their labels or test ids, then presses a button. */
export function enter(values: Record<string, number>, name: string): Step {
  const fields = Object.entries(values).map(([field, value]) => ({
    find: (page: Page) => page.getByLabel(field, { exact: true }).or(page.getByTestId(field)).last(),
    value: String(value),
  }));
  return {
    name: `enter ${Object.values(values)}`,
    sees: fields.map(({ find }) => find),
    act: async ({ page }) => {
      for (const { find, value } of fields) await find(page).fill(value);
      await button(name)(page).last().click();
    },
  };
}

/** Opens a page from the menu of the home of loaders and managers. */
export const menu = (entry: string): Step => ({
  name: `open ${entry}`,
  on: 'LoaderJobsScreen',
  // The entry may come later: who doesn't find it closes the menu and looks again.
  act: ({ page, back }) => openFromMenu(page, entry).catch(back),
});

/** Opens a job on the home of loaders and managers. */
export const openJob = (content: string): Step => tap(content, at('taskcard', content), 'LoaderJobsScreen');

export const last = (step: Step): Step => ({ ...step, isLast: true });

/** Closes what only wants to be read, and goes back to work after a failure or a restart. */
export const GO_ON: Step = {
  ...press(
    /^(ok|okay|(okay, )?got it|continue|try again|retry|scan again|scan another item|resume task)!?$/i,
  ),
  name: 'go on',
};

import type { Page } from 'playwright/test';
import type { Pod } from '../pod/pod';
import { expect, test } from './fixtures';
import type { WorkerName } from './savedLogin';
import { frontButton, happen, openFromMenu } from './steps';
import { untilQuiet } from './waiting';

const LOADER = '9000000002';
const jobs = (page: Page) => page.getByTestId('taskcard').filter({ visible: true });

interface Read {
  worker: WorkerName;
  path: string;
  prepare?: (page: Page, pod: Pod) => Promise<void> | void;
  /** Leads from the worker's home to the page. Left out if the home is that page. */
  open?: (page: Page) => Promise<void>;
  /** What is read is only a part of the page, which shows its list meanwhile. */
  isExtra?: true;
  shown: (page: Page) => ReturnType<Page['locator']>;
}

/** Reads that fail at first, by what the worker waits for. */
const READS: Record<string, Read> = {
  'a picker’s home': {
    worker: 'picker',
    path: '*/inprogresstasks',
    shown: (page) => page.getByText('New Orders'),
  },
  'a picker’s own figures': {
    worker: 'picker',
    path: '*/podUserMetrics',
    isExtra: true,
    shown: (page) => page.getByTestId('picker-performance-date'),
  },
  'a loader’s home': {
    worker: 'loader',
    path: '*/api/v1/jobs',
    shown: jobs,
  },
  'the task in hand': {
    worker: 'loader',
    path: '*/inprogresstasks',
    prepare: (_page, pod) => {
      pod.state.tasks.assignedTo['T-5006-1'] = LOADER;
    },
    isExtra: true,
    shown: (page) => frontButton(page, 'RESUME TASK'),
  },
  'the returns to vendors, until it is known what is in hand': {
    worker: 'loader',
    path: '*/inprogresstasks',
    open: (page) => openFromMenu(page, 'Return to Vendor'),
    shown: (page) => page.getByTestId('job-card-container'),
  },
  'the items to put away': {
    worker: 'loader',
    path: '*/api/v2/tasks',
    open: (page) => jobs(page).filter({ hasText: 'PUT AWAY' }).click(),
    shown: (page) => page.getByText('T-5006-4'),
  },
  'a queue of reviews': {
    worker: 'manager',
    path: '*/reviewOrders',
    prepare: async (page) => void (await happen(page, 'Picker wants to remove an item')),
    open: (page) => openFromMenu(page, 'Item Reviews'),
    shown: (page) => jobs(page).filter({ hasText: 'ITEM REVIEW' }),
  },
};

for (const [what, { worker, path, prepare, open, isExtra, shown }] of Object.entries(READS)) {
  test(`${what} comes by itself though its first read failed, and is awaited until then`, async ({
    page,
    pod,
    logInAs,
  }) => {
    await prepare?.(page, pod);
    const lost = { path, drop: 'request', times: 100 } as const;
    if (!open) pod.answers = [lost];
    await logInAs(worker);
    if (open) {
      await untilQuiet(page);
      pod.answers = [lost];
      await open(page);
    }
    await expect.poll(() => pod.answers[0]?.times).toBeLessThan(99);
    await untilQuiet(page);
    await expect(
      isExtra
        ? page.getByTestId(/^(taskcard|homescreen-tab)$/).first()
        : page.getByTestId('waitingForData').last(),
    ).toBeVisible();
    pod.answers = [];
    await expect(shown(page).first()).toBeVisible();
  });
}

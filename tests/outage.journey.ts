import type { Page } from 'playwright/test';
import { expect, test } from './fixtures';
import type { WorkerName } from './savedLogin';
import { button, frontButton, openFromMenu, passTime, stopClock } from './steps';
import { untilQuiet } from './waiting';

const TEN_MINUTES_MS = 600_000;
const STEP_MS = 5000;
const LONGEST_PAUSE_MS = 57_000;
const LOADER = '9000000002';

const jobs = (page: Page) => page.getByTestId('taskcard').filter({ visible: true });
const down = (path = '*') => ({ path, status: 503, body: {}, times: 100_000 });
const notLoaded = (page: Page) => page.getByText('Could not be loaded yet.').filter({ visible: true });

/** By the page that is open all the time: whose it is, and the way there from his home. */
const PAGES: Record<string, [WorkerName, ((page: Page) => Promise<void>)?]> = {
  'a picker’s home': ['picker'],
  'a loader’s home': ['loader'],
  'a manager’s home': ['manager'],
  'the list of put-aways': ['loader', (page) => jobs(page).filter({ hasText: 'PUT AWAY' }).click()],
  'a queue of reviews': ['manager', (page) => openFromMenu(page, 'Item Reviews')],
};

for (const [what, [worker, open]] of Object.entries(PAGES)) {
  test(`in ten minutes of outage ${what} asks hardly more than in ten calm ones, and says so`, async ({
    page,
    pod,
    logInAs,
  }) => {
    await page.clock.install();
    const countRequests = async () => {
      const before = pod.requests.length;
      for (let past = 0; past < TEN_MINUTES_MS; past += STEP_MS) await passTime(page, STEP_MS);
      return pod.requests.length - before;
    };
    if (!open) pod.answers = [down()];
    await logInAs(worker);
    await untilQuiet(page);
    pod.answers = [down()];
    await open?.(page);
    const asked = await countRequests();
    await expect(notLoaded(page)).toBeVisible();

    pod.answers = [];
    await passTime(page, LONGEST_PAUSE_MS);
    await expect(notLoaded(page)).toBeHidden();
    expect(asked).toBeLessThanOrEqual((await countRequests()) + 20);
  });
}

test('while the jobs can’t be had, a loader can resume his task, and a press asks for them at once', async ({
  page,
  pod,
  logInAs,
}) => {
  pod.state.tasks.assignedTo['T-5006-1'] = LOADER;
  pod.answers = [down('*/api/v1/jobs')];
  await page.clock.install();
  await logInAs('loader');
  await expect(frontButton(page, 'RESUME TASK')).toBeVisible();
  await passTime(page, 11_000);
  await expect(notLoaded(page)).toBeVisible();
  await expect(frontButton(page, 'RESUME TASK')).toBeVisible();

  await stopClock(page);
  pod.answers = [];
  await button(page, 'TRY AGAIN').click();
  await expect(jobs(page).first()).toBeVisible();
});

import type { Page } from 'playwright';
import { tasksOfJob } from '../../pod/domains/taskBoard';
import type { Job } from '../../pod/store/jobs';
import { saveLogin } from '../../tests/savedLogin';
import { type Bench, type Figure, median, openSlowPage } from './figure';
import { timeShown, watchFor } from './shown';

const JOBS = 500;
const QC_ITEMS = 300;
const QC_JOB = 'J-5004';
const ROUNDS = 3;
const LIMIT_MS = 1000;
/** What fits on the screen, and as much again above and below. */
const MOST_CARDS = 20;

const makeJob = (index: number, now: number): Job => ({
  job_id: `B-${index}`,
  job_type: 'JOB_TYPE_PUT_AWAY',
  job_state: 'JOB_STATE_CREATED',
  created_at_time: now - index * 60_000,
  version: 1,
  supplier_name: `Supplier ${index}`,
});

/** From the first answer of a path until the awaited text was painted. */
async function timeAfterAnswer(page: Page, path: string) {
  const shownAt = await timeShown(page);
  const answeredAt = await page.evaluate((asked) => {
    const requests = performance.getEntriesByType('resource').filter(({ name }) => name.includes(asked));
    return Math.min(...requests.map(({ startTime, duration }) => startTime + duration));
  }, path);
  return shownAt - answeredAt;
}

interface List {
  /** A text of the list's first card. */
  firstText: string;
  /** Opens the list, unless the loader's home shows it already, and scrolls far down. */
  open: (page: Page) => Promise<{ time: number; cards: number }>;
}

async function measureList({ browser, running: { address, pod } }: Bench, { firstText, open }: List) {
  const times: number[] = [];
  let cards = 0;
  for (let round = 0; round < ROUNDS; round += 1) {
    const page = await openSlowPage(browser, address);
    await saveLogin(page, pod, 'loader');
    await watchFor(page, firstText);
    await page.goto('/app');
    const seen = await open(page);
    times.push(seen.time);
    cards = Math.max(cards, seen.cards);
    await page.context().close();
  }
  const time = Math.round(median(times));
  return {
    value: `shown ${time} ms after its answer (at most ${LIMIT_MS}), ${cards} cards mounted (at most ${MOST_CARDS})`,
    isGood: time <= LIMIT_MS && cards <= MOST_CARDS,
  };
}

async function scrollFar(page: Page) {
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 20_000);
}

export const longList: Figure = {
  title: `A list of ${JOBS} jobs`,
  measure: (bench) => {
    const { pod } = bench.running;
    pod.reset();
    const jobs = Array.from({ length: JOBS }, (_, index) => makeJob(index, pod.now()));
    pod.state.jobs.byId = Object.fromEntries(jobs.map((job) => [job.job_id, job]));
    return measureList(bench, {
      firstText: 'Supplier 0',
      async open(page) {
        const time = await timeAfterAnswer(page, '/v1/jobs?');
        await scrollFar(page);
        await page.getByText('Supplier 135', { exact: true }).waitFor();
        return { time, cards: await page.getByTestId('taskcard').count() };
      },
    });
  },
};

export const longQcJob: Figure = {
  title: `A QC job of ${QC_ITEMS} items`,
  measure: (bench) => {
    const { pod } = bench.running;
    pod.reset();
    const job = pod.state.jobs.byId[QC_JOB];
    const tasks = tasksOfJob(pod, QC_JOB);
    const [model] = tasks;
    if (!job || !model) throw new Error(`The pod doesn't open with the QC job ${QC_JOB}`);
    pod.state.jobs.byId = { [QC_JOB]: job };
    for (let index = tasks.length; index < QC_ITEMS; index += 1) {
      pod.state.tasks.byId[`B-${index}`] = { ...model, task_id: `B-${index}` };
    }
    return measureList(bench, {
      firstText: 'Item QC Pending',
      async open(page) {
        await page.getByTestId('taskcard').click();
        const time = await timeAfterAnswer(page, '/v2/tasks?');
        await scrollFar(page);
        await page.getByText('Milk Buns').waitFor({ state: 'detached' });
        return { time, cards: await page.getByText('Item QC Pending').count() };
      },
    });
  },
};

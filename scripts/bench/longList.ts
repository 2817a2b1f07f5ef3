import type { Page } from 'playwright';
import type { Job } from '../../pod/store/jobs';
import { saveLogin } from '../../tests/savedLogin';
import { type Bench, type Figure, median, openSlowPage } from './figure';
import { timeShown, watchFor } from './shown';

const JOBS = 500;
const ROUNDS = 3;
const LIMIT_MS = 1000;
/** What fits on the screen, and as much again above and below. */
const MOST_CARDS = 20;

const makeJob = (index: number, now: number): Job => ({
  job_id: `B-${index}`,
  job_type: 'JOB_TYPE_INWARDING',
  job_state: 'JOB_STATE_CREATED',
  created_at_time: now - index * 60_000,
  version: 1,
  job_payload: {
    order_id: `PO-${index}`,
    attributes: { supplier_name: `Supplier ${index}`, invoice_number: `INV-${index}` },
  },
});

async function openList({ browser, running: { address, pod } }: Bench) {
  const page = await openSlowPage(browser, address);
  await saveLogin(page, pod, 'loader');
  await watchFor(page, 'Supplier 0');
  await page.goto('/app');
  const shownAt = await timeShown(page);
  const answeredAt = await page.evaluate(() => {
    const requests = performance
      .getEntriesByType('resource')
      .filter(({ name }) => name.includes('/v1/jobs?'));
    return Math.min(...requests.map(({ startTime, duration }) => startTime + duration));
  });
  return { page, time: shownAt - answeredAt };
}

async function cardsAfterScrolling(page: Page) {
  await page.mouse.move(180, 400);
  await page.mouse.wheel(0, 20_000);
  await page.getByText('Supplier 135', { exact: true }).waitFor();
  return page.getByTestId('taskcard').count();
}

export const longList: Figure = {
  title: `A list of ${JOBS} jobs`,
  measure: async (bench) => {
    const { pod } = bench.running;
    pod.reset();
    const jobs = Array.from({ length: JOBS }, (_, index) => makeJob(index, pod.now()));
    pod.state.jobs.byId = Object.fromEntries(jobs.map((job) => [job.job_id, job]));
    const times: number[] = [];
    let cards = 0;
    for (let round = 0; round < ROUNDS; round += 1) {
      const { page, time } = await openList(bench);
      times.push(time);
      cards = Math.max(cards, await cardsAfterScrolling(page));
      await page.context().close();
    }
    const time = Math.round(median(times));
    return {
      value: `shown ${time} ms after its answer (at most ${LIMIT_MS}), ${cards} cards mounted (at most ${MOST_CARDS})`,
      isGood: time <= LIMIT_MS && cards <= MOST_CARDS,
    };
  },
};

import type { LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import type { Pod } from '../../pod/pod';
import { itemOf, openingStockTasks } from '../../pod/store/stockTasks';
import { barcodeOf, button } from '../steps';
import { besideName, type Handheld, type LongList, NAMES, press } from './list';

/** What a task card shows of a task's id. */
const TASK_IDS = NAMES.map((name) => name.slice(0, 6).padEnd(8, '-'));
/** A bin has a single row, however much goes there. */
const BINS = [...new Set(NAMES.map((name) => name.slice(0, 6)))];

const binNamed = (name: string) => ({ location_id: name, location_qr_code: name, capacity: 9, rank: 1 });

/** Replaces all tasks of the store by tasks of the put-away job, with these items. */
function fillJob(pod: Pod, tasks: { task_id: string; items: Partial<LoaderTaskItem>[] }[]) {
  const [task] = openingStockTasks(pod.now());
  if (!task) throw new Error('The store has nothing to put away');
  const item = { ...itemOf('Honey', 1, pod.now()), primary_location: binNamed('D-04-01') };
  pod.state.tasks.byId = Object.fromEntries(
    tasks.map(({ task_id, items }) => [
      task_id,
      { ...task, task_id, task_info: { sku_info: items.map((own) => ({ ...item, ...own })) } },
    ]),
  );
}

function fillOneBin(pod: Pod) {
  fillJob(pod, [{ task_id: 'T-1', items: NAMES.map((name) => ({ name })) }]);
  return NAMES;
}

const openJob = ({ page }: Handheld) => page.getByTestId('taskcard').filter({ hasText: 'PUT AWAY' }).click();

async function openPreview(handheld: Handheld) {
  await openJob(handheld);
  await handheld.page.getByText('T-1').click();
}

async function start(handheld: Handheld) {
  await openPreview(handheld);
  await button(handheld.page, 'Start PutAway').click();
}

async function openBin(handheld: Handheld) {
  await start(handheld);
  await handheld.scan('D-04-01');
}

export const PUTAWAY_LISTS: LongList[] = [
  {
    of: 'the put-away tasks of a job',
    worker: 'loader',
    fill(pod) {
      fillJob(
        pod,
        TASK_IDS.map((id, index) => ({ task_id: `${id}${index}`, items: [{}] })),
      );
      return TASK_IDS;
    },
    open: openJob,
    rows: (page) => page.getByTestId('taskcard').filter({ hasNotText: 'In progress' }).getByText(/^Row/),
    async step({ page, back }, row) {
      await row.click();
      await button(page, 'Start PutAway').click();
      await back();
    },
    leaves: true,
  },
  {
    of: 'the items that a put-away previews',
    worker: 'loader',
    fill: fillOneBin,
    open: openPreview,
  },
  {
    of: 'the bins of a put-away',
    worker: 'loader',
    fill(pod) {
      const items = BINS.map((bin) => ({ primary_location: binNamed(bin) }));
      fillJob(pod, [{ task_id: 'T-1', items }]);
      return BINS;
    },
    open: start,
    rows: (page) => page.getByRole('heading', { name: /^Row/ }),
    async step({ scan, back }, row) {
      await scan((await row.textContent()) ?? '');
      await back();
    },
  },
  {
    of: 'the items for a bin',
    worker: 'loader',
    fill: fillOneBin,
    open: openBin,
    async step({ page }, row) {
      await besideName(row, 'openRemoveTooltipItemDetailCard').click();
      await page.getByText('Report Item').click();
      await button(page, 'REPORT ISSUE').click();
    },
    leaves: true,
  },
  {
    of: 'the variants of an item for a bin',
    worker: 'loader',
    fill: fillOneBin,
    async open(handheld) {
      await openBin(handheld);
      await handheld.scan(barcodeOf('Honey'));
    },
    rows: (page) => page.getByRole('radio').getByText(/^Row/),
    step: press,
  },
];

import dayjs from '@/core/utils/dayjs';
import type { ServerJob } from '../jobs/jobTypes';
import { getReturnedItemsQty } from './taskRules';
import type { LoaderTask } from './taskTypes';

type DateLike = string | number | null | undefined;

/** What cannot be read as a date counts as the oldest. */
const toTime = (date: DateLike) => dayjs(date ?? 0).valueOf() || 0;

export function sortByTime<Entry>(
  list: readonly Entry[],
  dateOf: (entry: Entry) => DateLike,
  direction: 1 | -1,
) {
  return list
    .map((entry) => ({ entry, time: toTime(dateOf(entry)) }))
    .sort((a, b) => direction * (a.time - b.time))
    .map(({ entry }) => entry);
}

function split<Entry>(list: readonly Entry[], test: (entry: Entry) => boolean): [Entry[], Entry[]] {
  return [list.filter(test), list.filter((entry) => !test(entry))];
}

/** Tasks with units to return come first, the perishable ones ahead; a GRN job lists the others apart. */
export function sortTasks(tasks: readonly LoaderTask[], isGrnJob: boolean) {
  const [returned, green] = split(tasks, (task) => getReturnedItemsQty(task.task_info?.task_meta_qc) > 0);
  const [perishable, others] = split(
    sortByTime(returned, (task) => task.created_at_time, -1),
    (task) => task.task_info?.sku_info?.[0]?.perishable === true,
  );
  const completedTasks = [...perishable, ...others];
  return isGrnJob
    ? { completedTasks, greenCompletedTasks: green }
    : { completedTasks: [...completedTasks, ...green], greenCompletedTasks: [] };
}

/** Job ids in display order: perishable jobs first, newest first among their like. */
export function sortJobsIds(
  jobs: readonly Pick<ServerJob, 'job_id' | 'created_at_time' | 'contains_perishable_items'>[],
): string[] {
  const sorted = sortByTime(jobs, (job) => job.created_at_time, -1);
  return split(sorted, (job) => job.contains_perishable_items === true)
    .flat()
    .map((job) => job.job_id);
}

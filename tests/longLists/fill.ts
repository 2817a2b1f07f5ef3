import type { OrderDataState } from '@/orders/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import type { Pod } from '../../pod/pod';
import type { Job } from '../../pod/store/jobs';
import { makeOrder } from '../../pod/store/orders';
import { NAMES } from './list';

// Each function replaces all tasks, jobs or orders of the store by plenty of one kind. It gives the names that the list
// then has to show.

/** Writes into a copy what sets it apart from the others, such as its name. */
type Change<Item> = (copy: Item, name: string, index: number) => unknown;

/** A copy of the record for each of `NAMES`. */
function copiesOf<Item>(model: Item | undefined, change: Change<Item>) {
  if (!model) throw new Error('The store has nothing to copy');
  return NAMES.map((name, index) => {
    const copy = structuredClone(model);
    change(copy, name, index);
    return copy;
  });
}

/** Copies the task with this id. The copies are about items with the names of `NAMES`. */
export function fillTasks(pod: Pod, id: string, change?: Change<LoaderTask>) {
  const copies = copiesOf(pod.state.tasks.byId[id], (task, name, index) => {
    const { attributes }: { attributes?: object } = task.task_payload ?? {};
    for (const item of task.task_info?.sku_info ?? []) item.name = name;
    if (attributes) Object.assign(attributes, { product_name: name });
    task.task_id = `T-${index}`;
    change?.(task, name, index);
  });
  pod.state.tasks.byId = Object.fromEntries(copies.map((task) => [task.task_id, task]));
  return NAMES;
}

/** Copies the job with this id. Each kind of job has its name elsewhere, so `change` writes it. */
export function fillJobs(pod: Pod, id: string, change: Change<Job>) {
  const copies = copiesOf(pod.state.jobs.byId[id], (job, name, index) => {
    job.job_id = `J-${index}`;
    change(job, name, index);
  });
  pod.state.jobs.byId = Object.fromEntries(copies.map((job) => [job.job_id, job]));
  return NAMES;
}

/** Makes orders in this state. Their names are their ids. */
export function fillOrders(pod: Pod, state: OrderDataState) {
  const ids = NAMES.map((_name, index) => String(412_101 + index));
  // All have the same time. Otherwise lists that begin with the newest would turn their order round.
  const now = pod.now();
  pod.state.orders.byId = Object.fromEntries(
    ids.map((id) => [id, makeOrder(id, state, [['Bananas', 1]], now)]),
  );
  return ids;
}

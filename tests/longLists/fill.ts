import type { OrderDataState } from '@/orders/types';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import type { Pod } from '../../pod/pod';
import type { Job } from '../../pod/store/jobs';
import { makeOrder } from '../../pod/store/orders';
import { NAMES } from './list';

/** Gives a copy its name, and whatever else sets it apart. */
type Change<Item> = (copy: Item, name: string, index: number) => unknown;

function copiesOf<Item>(model: Item | undefined, change: Change<Item>) {
  if (!model) throw new Error('The store has nothing to copy');
  return NAMES.map((name, index) => {
    const copy = structuredClone(model);
    change(copy, name, index);
    return copy;
  });
}

/** Leaves the store no tasks but copies of one, each about an item of another name. */
export function copyTask(pod: Pod, id: string, change?: Change<LoaderTask>) {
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

/** Leaves the store no jobs but copies of one. */
export function copyJob(pod: Pod, id: string, change: Change<Job>) {
  const copies = copiesOf(pod.state.jobs.byId[id], (job, name, index) => {
    job.job_id = `J-${index}`;
    change(job, name, index);
  });
  pod.state.jobs.byId = Object.fromEntries(copies.map((job) => [job.job_id, job]));
  return NAMES;
}

/** Leaves the store no orders but many in one state, and gives their ids. */
export function fillOrders(pod: Pod, state: OrderDataState) {
  const ids = NAMES.map((_name, index) => String(412_101 + index));
  // All of the same time, since some lists begin with the newest.
  const now = pod.now();
  pod.state.orders.byId = Object.fromEntries(
    ids.map((id) => [id, makeOrder(id, state, [['Bananas', 1]], now)]),
  );
  return ids;
}

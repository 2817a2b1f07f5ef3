import type { LoaderTask } from '@/features/loader/taskTypes';
import { json, optional, record, text } from '../checks';
import { type Domain, route, success } from '../domain';
import { TASKS, taskHeaders } from '../protocol';
import { openingTasks } from '../store/tasks';
import { activeOrders, isPicking } from './orders';

interface TasksState {
  byId: Record<string, LoaderTask>;
  /** Mobile number of the worker who has the task in hand. */
  assignedTo: Record<string, string>;
}

export const tasks: Domain<TasksState> = {
  opening: (now) => ({
    byId: Object.fromEntries(openingTasks(now).map((task) => [task.task_id, task])),
    assignedTo: { 'T-REPL-700101': '9000000001' },
  }),

  routes: [
    route('GET', `${TASKS}/api/v1/inprogresstasks`, {
      headers: taskHeaders,
      // A picker names the types of tasks; they come with the store's orders.
      query: { filterByTags: optional(json(record({ taskTypes: text }))) },
      answer: ({ pod, query, worker }) => {
        const { byId, assignedTo } = pod.state.tasks;
        const types = query.filterByTags?.taskTypes.split(',');
        const inHand = Object.values(byId).filter(
          ({ task_id, task_type, task_state }) =>
            assignedTo[task_id] === worker.mobile &&
            task_state !== 'TASK_STATE_COMPLETED' &&
            (types?.includes(task_type) ?? true),
        );
        if (!types) return success(inHand);
        return success(inHand, {
          picking_jobs: activeOrders(pod),
          user_info: { status: isPicking(pod, worker) ? 'BUSY' : 'FREE' },
        });
      },
    }),
  ],
};

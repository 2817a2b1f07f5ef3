import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { TaskType } from '@/task-service/tasks/taskVocabulary';
import {
  anyRecord,
  filledText,
  json,
  list,
  number,
  oneOf,
  openRecord,
  optional,
  record,
  text,
} from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { requestHeaders, TASKS, taskHeaders } from '../protocol';
import { openingCountTasks } from '../store/cycleCounts';
import { openingIntakes } from '../store/inwardings';
import { openingItemChecks } from '../store/itemChecks';
import { openingJobs } from '../store/jobs';
import { openingReturnTasks } from '../store/returns';
import { openingStockTasks } from '../store/stockTasks';
import { openingTasks } from '../store/tasks';
import { openingVendorReturnTasks } from '../store/vendorReturns';
import { countCodes, countTasks, isOfCountType, releaseLateCounts, withTimeLeft } from './cycleCounts';
import {
  intakeTasks,
  inwardingCodes,
  isInwardingJob,
  releaseLateReviews,
  summariseCrates,
  withCrate,
} from './inwarding';
import { itemCheckTasks } from './itemQc';
import { activeOrders, isPicking } from './orders';
import type { Worker } from './people';
import { putAwayCodes, putAwayTasks } from './putAway';
import { askForReplenishment, replenishmentCodes, replenishmentTasks } from './replenishment';
import { findReturned, SALES_RETURN, salesReturnTasks } from './salesReturns';
import { plainTasks, type Sent, type TaskKind, tasksOfJob } from './taskBoard';
import { isVendorReturn, listReturn, vendorReturnCodes, vendorReturnTasks } from './vendorReturns';

interface TasksState {
  byId: Record<string, LoaderTask>;
  /** Mobile number of the worker who has the task in hand. */
  assignedTo: Record<string, string>;
  /** The crate from which a worker takes the task's item, if it came in one. */
  crateInHand: Record<string, string | undefined>;
}

const KINDS: Readonly<Record<TaskType, TaskKind>> = {
  TASK_TYPE_PUT_AWAY: putAwayTasks,
  TASK_TYPE_INWARDING: intakeTasks,
  TASK_TYPE_INVENTORY_QC: itemCheckTasks,
  TASK_TYPE_GRIN: itemCheckTasks,
  TASK_TYPE_CYCLE_COUNT: countTasks,
  TASK_TYPE_PICKING: vendorReturnTasks,
  TASK_TYPE_INVENTORY_MOVEMENT: replenishmentTasks,
  TASK_TYPE_QA: plainTasks,
  TASK_TYPE_INVALID: plainTasks,
};

/** Customers' returns have the task type of deliveries, but follow rules of their own. */
const kindOf = (pod: Pod, { job_id, task_type }: Pick<LoaderTask, 'job_id' | 'task_type'>) =>
  pod.state.jobs.byId[job_id]?.workflow_type === SALES_RETURN ? salesReturnTasks : KINDS[task_type];

function change(
  step: 'partiallyComplete' | 'complete' | 'reset',
  { pod, worker, body }: { pod: Pod; worker: Worker; body: Sent },
) {
  const task = pod.state.tasks.byId[body.task_id];
  return task ? kindOf(pod, task)[step](pod, worker, body) : refusal('There is no such task', 1, 404);
}

const assignment = openRecord({
  task_id: optional(filledText),
  job_id: optional(filledText),
  id: optional(filledText),
  assign_by_type: optional(oneOf('BARCODE', 'TASK_ID')),
  version: optional(number),
});

const taskChange = openRecord({
  task_id: filledText,
  version: number,
  task_info: optional(anyRecord),
  task_payload: optional(anyRecord),
});

const countByState = (tasks: LoaderTask[]) => {
  const summary: Record<string, number> = { TOTAL: tasks.length };
  for (const { task_state } of tasks) summary[task_state] = (summary[task_state] ?? 0) + 1;
  return summary;
};

const isWaiting = (pod: Pod, { task_id, task_state }: LoaderTask) =>
  task_state === 'TASK_STATE_CREATED' && !pod.state.tasks.assignedTo[task_id];

const yesOrNo = optional(oneOf('true', 'false'));

export const tasks: Domain<TasksState> = {
  opening: (now) => ({
    byId: Object.fromEntries(
      [
        ...openingTasks(now),
        ...openingStockTasks(now),
        ...openingItemChecks(openingJobs(now), now),
        ...openingReturnTasks(now),
        ...openingVendorReturnTasks(now),
        ...openingIntakes(now),
        ...openingCountTasks(now),
      ].map((task) => [task.task_id, task]),
    ),
    assignedTo: { 'T-REPL-700101': '9000000001', 'T-REPL-700102': '9000000001' },
    crateInHand: {},
  }),

  codes: (pod, worker) => {
    if (worker?.role === 'PICKER') return replenishmentCodes(pod, worker);
    return worker?.role === 'LOADER' || worker?.role === 'MANAGER'
      ? [
          ...inwardingCodes(pod, worker),
          ...putAwayCodes(pod, worker),
          ...vendorReturnCodes(pod),
          ...countCodes(pod),
        ]
      : [];
  },

  happenings: {
    'New replenishment task': askForReplenishment,
    'Task given to somebody else': (pod) => {
      const { assignedTo, byId } = pod.state.tasks;
      const inHand = Object.keys(assignedTo).find(
        (id) => byId[id]?.task_type !== 'TASK_TYPE_INVENTORY_MOVEMENT',
      );
      if (inHand) assignedTo[inHand] = '9000000005';
      return undefined;
    },
  },

  routes: [
    route('GET', `${TASKS}/api/v1/inprogresstasks`, {
      headers: taskHeaders,
      // A picker names the types of tasks that he wants. He then gets the store's orders, too.
      query: { filterByTags: optional(json(record({ taskTypes: text }))) },
      answer: ({ pod, query, worker }) => {
        releaseLateCounts(pod);
        const { byId, assignedTo } = pod.state.tasks;
        const types = query.filterByTags?.taskTypes.split(',');
        const inHand = Object.values(byId)
          .filter(
            ({ task_id, task_type }) =>
              assignedTo[task_id] === worker.mobile && (types?.includes(task_type) ?? true),
          )
          .map((task) => withCrate(pod, task));
        if (!types) return success(inHand);
        return success(inHand, {
          picking_jobs: activeOrders(pod),
          user_info: { status: isPicking(pod, worker) ? 'BUSY' : 'FREE' },
        });
      },
    }),

    route('GET', `${TASKS}/api/v2/tasks`, {
      headers: taskHeaders,
      query: { jobId: filledText },
      answer: ({ pod, query }) =>
        success(
          tasksOfJob(pod, query.jobId).filter(
            (task) => task.task_type !== 'TASK_TYPE_PUT_AWAY' || isWaiting(pod, task),
          ),
        ),
    }),

    route('GET', `${TASKS}/api/v3/task/getTasksByJobId/{jobId}`, {
      headers: requestHeaders,
      query: {
        jobType: optional(filledText),
        workflowType: optional(filledText),
        filterByTaskState: optional(filledText),
        filterByState: optional(filledText),
        filterByTags: optional(
          json(
            openRecord({ barcodes: optional(filledText), TAG_KEY_CYCLE_COUNT_TYPE: optional(filledText) }),
          ),
        ),
        includeOnlyTasksSummary: yesOrNo,
        includeLpnSummary: yesOrNo,
        includeBothTasksAndTasksSummary: yesOrNo,
      },
      answer: ({ pod, params: { jobId }, query }) => {
        if (isVendorReturn(pod, jobId)) return listReturn(pod, jobId);
        const { job_type, workflow_type } = pod.state.jobs.byId[jobId] ?? {};
        const { jobType, workflowType, filterByTags } = query;
        // Tasks are listed only if the request names the kind of their job.
        if (jobType !== job_type || workflowType !== workflow_type) return success([]);
        if (filterByTags?.barcodes) return findReturned(pod, jobId, filterByTags.barcodes);
        releaseLateCounts(pod);
        releaseLateReviews(pod, jobId);
        const ofJob = tasksOfJob(pod, jobId).filter((task) =>
          isOfCountType(task, filterByTags?.TAG_KEY_CYCLE_COUNT_TYPE),
        );
        const state = query.filterByTaskState ?? query.filterByState;
        const wanted = state ? ofJob.filter(({ task_state }) => task_state === state) : ofJob;
        if (!isInwardingJob(pod, jobId)) return success(wanted);
        // A loader's screen needs the crates too, though it doesn't ask for them.
        return success(query.includeOnlyTasksSummary === 'true' ? undefined : wanted, {
          task_summary: countByState(ofJob),
          lpn_summary: summariseCrates(pod, jobId),
        });
      },
    }),

    route('GET', `${TASKS}/api/v1/task/{taskId}`, {
      headers: requestHeaders,
      answer: ({ pod, params }) => {
        releaseLateCounts(pod);
        const task = pod.state.tasks.byId[params.taskId];
        return task ? success(withTimeLeft(pod, task)) : refusal('There is no such task', 1, 404);
      },
    }),

    route('GET', `${TASKS}/api/v1/task-manager/getTaskState`, {
      headers: requestHeaders,
      query: { taskId: text },
      answer: ({ pod, query: { taskId } }) => {
        const task = pod.state.tasks.byId[taskId];
        if (!task) return refusal('There is no such task', 1, 404);
        return success({ assigned_to: pod.state.tasks.assignedTo[taskId] ?? '' });
      },
    }),

    route('POST', `${TASKS}/api/v1/task/assign`, {
      headers: taskHeaders,
      body: assignment,
      answer: ({ pod, body, worker }) => {
        const { task_id = '', job_id = '' } = body;
        const task = pod.state.tasks.byId[task_id] ?? tasksOfJob(pod, job_id)[0];
        return task ? kindOf(pod, task).assign(pod, worker, body) : refusal('No task has this item', 5);
      },
    }),

    route('POST', `${TASKS}/api/v1/task/partiallyComplete`, {
      headers: taskHeaders,
      query: { resetTask: yesOrNo },
      body: taskChange,
      answer: (call) => change(call.query.resetTask === 'true' ? 'reset' : 'partiallyComplete', call),
    }),

    route('POST', `${TASKS}/api/v1/task/complete`, {
      headers: taskHeaders,
      body: taskChange,
      answer: (call) => change('complete', call),
    }),

    route('POST', `${TASKS}/api/v1/task/reset`, {
      headers: requestHeaders,
      body: taskChange,
      answer: (call) => change('reset', call),
    }),

    route('POST', `${TASKS}/api/v1/tasks/create`, {
      headers: requestHeaders,
      body: record({
        tasks: list(
          record({
            job_id: filledText,
            task_type: oneOf(...Object.values(TaskType)),
            task_payload: anyRecord,
            task_id: optional(text),
            version: optional(number),
            task_state: optional(oneOf('TASK_STATE_CREATED', 'TASK_STATE_CREATED_PARTIALLY_COMPLETED')),
            workflow_type: optional(filledText),
          }),
        ),
      }),
      answer: ({ pod, body }) => {
        const responses = body.tasks.map((task) => kindOf(pod, task).create(pod, task));
        return success(undefined, { responses: responses.map((reply) => reply.body) });
      },
    }),
  ],
};

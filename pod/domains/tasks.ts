import type { LoaderTask } from '@/features/loader/tasks/taskTypes';
import { TaskType } from '@/features/loader/tasks/taskVocabulary';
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
import { findByScan } from '../store/products';
import { openingReturnTasks } from '../store/returns';
import { openingStockTasks } from '../store/stockTasks';
import { openingTasks } from '../store/tasks';
import { openingVendorReturnTasks } from '../store/vendorReturns';
import {
  beginCount,
  countCodes,
  createCount,
  finishCount,
  isCount,
  isOfCountType,
  releaseLateCounts,
  reportMissing,
  withTimeLeft,
} from './cycleCounts';
import {
  assignIntake,
  inwardingCodes,
  isInwardingJob,
  releaseLateReviews,
  summariseCrates,
  takeIn,
} from './inwarding';
import { beginItemCheck, finishItemCheck, isItemCheck } from './itemQc';
import { activeOrders, isPicking } from './orders';
import { putAwayCodes, putAwayFault, readPutAway, stow } from './putAway';
import { askForReplenishment, replenish, replenishmentCodes } from './replenishment';
import { createReturnTask, findReturned, SALES_RETURN, takeReturn } from './salesReturns';
import { changeTask, createTask, end, giveTo, takeBack, tasksOfJob } from './taskBoard';
import {
  assignReturn,
  collectReturn,
  isReturn,
  isVendorReturn,
  summariseReturn,
  undoReturn,
  VENDOR_RETURN,
  vendorReturnCodes,
} from './vendorReturns';

interface TasksState {
  byId: Record<string, LoaderTask>;
  /** Mobile number of the worker who has the task in hand. */
  assignedTo: Record<string, string>;
}

/** A task is asked for by its id, or by the barcode of an item of its job. */
const assignment = openRecord({
  task_id: optional(filledText),
  job_id: optional(filledText),
  id: optional(filledText),
  assign_by_type: optional(oneOf('BARCODE', 'TASK_ID')),
  version: optional(number),
});

const openTasksWithItem = (pod: Pod, jobId: string, scanned: string) =>
  tasksOfJob(pod, jobId).filter(
    ({ task_state, task_info }) =>
      task_state === 'TASK_STATE_CREATED' &&
      task_info?.sku_info?.some(({ sku_id }) => sku_id === findByScan(scanned)?.skuId),
  );

const taskChange = openRecord({
  task_id: filledText,
  version: optional(number),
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
      // A picker names the types of tasks; they come with the store's orders.
      query: { filterByTags: optional(json(record({ taskTypes: text }))) },
      answer: ({ pod, query, worker }) => {
        releaseLateCounts(pod);
        const { byId, assignedTo } = pod.state.tasks;
        const types = query.filterByTags?.taskTypes.split(',');
        const inHand = Object.values(byId).filter(
          ({ task_id, task_type }) =>
            assignedTo[task_id] === worker.mobile && (types?.includes(task_type) ?? true),
        );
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
      answer: ({ pod, params, query }) => {
        const barcode = query.filterByTags?.barcodes;
        if (barcode && query.workflowType === SALES_RETURN) return findReturned(pod, params.jobId, barcode);
        releaseLateCounts(pod);
        releaseLateReviews(pod, params.jobId);
        const countType = query.filterByTags?.TAG_KEY_CYCLE_COUNT_TYPE;
        const ofJob = tasksOfJob(pod, params.jobId).filter((task) => isOfCountType(task, countType));
        const state = query.filterByTaskState ?? query.filterByState;
        const wanted = state ? ofJob.filter(({ task_state }) => task_state === state) : ofJob;
        return success(query.includeOnlyTasksSummary === 'true' ? undefined : wanted, {
          task_summary: isVendorReturn(pod, params.jobId)
            ? summariseReturn(pod, params.jobId)
            : countByState(ofJob),
          ...(isInwardingJob(pod, params.jobId) && { lpn_summary: summariseCrates(pod, params.jobId) }),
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
        const { task_state } = task;
        return success({ task_state, assigned_to: pod.state.tasks.assignedTo[taskId] ?? '' });
      },
    }),

    route('POST', `${TASKS}/api/v1/task/assign`, {
      headers: taskHeaders,
      body: assignment,
      answer: ({ pod, body, worker }) => {
        const { task_id, version, job_id = '', id = '', assign_by_type } = body;
        if (task_id && isCount(pod.state.tasks.byId[task_id])) {
          return beginCount(pod, worker, { task_id, version });
        }
        if (task_id && isItemCheck(pod.state.tasks.byId[task_id])) {
          return beginItemCheck(pod, worker, { task_id, version });
        }
        if (task_id) return changeTask(pod, worker, { task_id, version }, giveTo(pod, worker));
        if (isInwardingJob(pod, job_id)) {
          return assignIntake(pod, worker, { ...body, job_id, id });
        }
        if (assign_by_type === 'TASK_ID')
          return changeTask(pod, worker, { task_id: id }, giveTo(pod, worker));
        if (isVendorReturn(pod, job_id)) return assignReturn(pod, worker, job_id, id);
        const [task, ...others] = openTasksWithItem(pod, job_id, id);
        if (!task) return refusal('No open task has this item', 5);
        if (others.length > 0) return success(undefined, { suggested_tasks: [task, ...others] });
        return changeTask(pod, worker, { task_id: task.task_id }, giveTo(pod, worker));
      },
    }),

    route('POST', `${TASKS}/api/v1/task/partiallyComplete`, {
      headers: taskHeaders,
      query: { resetTask: yesOrNo },
      body: taskChange,
      answer: ({ pod, query, body, worker }) => {
        if (pod.state.tasks.byId[body.task_id]?.task_type === 'TASK_TYPE_INVENTORY_MOVEMENT') {
          return replenish(pod, worker, body);
        }
        if (isCount(pod.state.tasks.byId[body.task_id])) return reportMissing(pod, worker, body);
        if (isItemCheck(pod.state.tasks.byId[body.task_id])) return finishItemCheck(pod, worker, body);
        if (body.workflow_type === SALES_RETURN) return takeReturn(pod, worker, body);
        if (body.workflow_type === VENDOR_RETURN) return collectReturn(pod, worker, body);
        if (isInwardingJob(pod, pod.state.tasks.byId[body.task_id]?.job_id ?? '')) {
          return takeIn(pod, worker, body);
        }
        const done = end(pod, 'TASK_STATE_CREATED_PARTIALLY_COMPLETED', body);
        return changeTask(pod, worker, body, query.resetTask === 'true' ? takeBack(pod) : done);
      },
    }),

    route('POST', `${TASKS}/api/v1/task/complete`, {
      headers: taskHeaders,
      body: taskChange,
      answer: ({ pod, body, worker }) => {
        if (isCount(pod.state.tasks.byId[body.task_id])) return finishCount(pod, worker, body);
        const done = end(pod, 'TASK_STATE_COMPLETED', body);
        if (pod.state.tasks.byId[body.task_id]?.task_type !== 'TASK_TYPE_PUT_AWAY') {
          return changeTask(pod, worker, body, done);
        }
        const items = readPutAway(body.task_info);
        const fault = putAwayFault(pod, items);
        if (fault) return refusal(fault);
        return changeTask(pod, worker, body, (task) => {
          stow(pod, items);
          return done(task);
        });
      },
    }),

    route('POST', `${TASKS}/api/v1/task/reset`, {
      headers: requestHeaders,
      body: taskChange,
      answer: ({ pod, body, worker }) =>
        isReturn(pod.state.tasks.byId[body.task_id])
          ? undoReturn(pod, worker, body)
          : changeTask(pod, worker, body, takeBack(pod)),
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
        const responses = body.tasks.map(({ workflow_type, ...task }) => {
          if (task.task_type === 'TASK_TYPE_CYCLE_COUNT') return createCount(pod, task);
          return workflow_type === SALES_RETURN
            ? createReturnTask(pod, task)
            : success(createTask(pod, task));
        });
        return success(undefined, { responses: responses.map((reply) => reply.body) });
      },
    }),
  ],
};

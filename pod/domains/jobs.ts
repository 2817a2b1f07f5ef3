import { anyRecord, filledText, json, number, openRecord, optional } from '../checks';
import { type Domain, type Reply, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { TASKS, taskHeaders } from '../protocol';
import { isCountedAs } from '../store/cycleCounts';
import { arrivingDelivery, type Job, openingJobs } from '../store/jobs';
import { countFault } from './cycleCounts';
import { isMoreToTakeIn } from './inwarding';
import { openGoodsReceipt, openItemsRefusal } from './itemQc';
import type { Worker } from './people';
import { changeInvoices, returnRefusal, settleReturns } from './purchaseReturns';
import { ordersToReturn, SALES_RETURN, withReturnOtp } from './salesReturns';
import { askForChallan, isVendorReturn } from './vendorReturns';

interface JobsState {
  byId: Record<string, Job>;
}

const DONE: Job['job_state'][] = ['JOB_STATE_COMPLETED', 'JOB_STATE_CANCELLED'];

/** A request for inwarding jobs also gets the other jobs that a delivery leads to. */
const RECEIVING: Job['job_type'][] = [
  'JOB_TYPE_INWARDING',
  'JOB_TYPE_INVENTORY_QC',
  'JOB_TYPE_GRN',
  'JOB_TYPE_PUT_AWAY',
];

const jobChange = openRecord({
  job_id: filledText,
  version: optional(number),
  job_meta: optional(anyRecord),
  job_payload: optional(anyRecord),
});

/** A loader finds only what he can do: what was taken in, and the goods receipts, wait for a manager. */
const canDo = (pod: Pod, { role }: Worker, { job_id, job_type }: Job) => {
  if (role !== 'LOADER') return true;
  return job_type === 'JOB_TYPE_INWARDING' ? isMoreToTakeIn(pod, job_id) : job_type !== 'JOB_TYPE_GRN';
};

/** Merges the sent fields into the job, unless `sent.version` is old. The answer holds what `tell` gives. */
function changeJob(
  pod: Pod,
  sent: ReturnType<typeof jobChange.read>,
  job_state?: Job['job_state'],
  tell?: (changed: Job) => Partial<Job>,
): Reply {
  settleReturns(pod);
  const { byId } = pod.state.jobs;
  const job = byId[sent.job_id];
  if (!job || DONE.includes(job.job_state)) return refusal('There is no such job', 1, 404);
  if (sent.version !== undefined && sent.version !== job.version) {
    return refusal('This job has changed meanwhile', 9);
  }
  const unfinished = openItemsRefusal(pod, job.job_id) ?? returnRefusal(job, job_state, sent.job_meta);
  if (unfinished) return unfinished;
  const changed = changeInvoices(pod, job, {
    ...job,
    job_state: job_state ?? job.job_state,
    job_meta: { ...job.job_meta, ...sent.job_meta },
    job_payload: { ...job.job_payload, ...sent.job_payload },
    version: job.version + 1,
  });
  byId[sent.job_id] = changed;
  if (job.job_type === 'JOB_TYPE_INVENTORY_QC' && job_state === 'JOB_STATE_COMPLETED') {
    openGoodsReceipt(pod, changed);
  }
  return success(tell?.(changed));
}

export const jobs: Domain<JobsState> = {
  opening: (now) => ({ byId: Object.fromEntries(openingJobs(now).map((job) => [job.job_id, job])) }),

  happenings: {
    'Delivery from a supplier': (pod) => {
      const { job, intakes } = arrivingDelivery(Object.keys(pod.state.jobs.byId).length, pod.now());
      pod.state.jobs.byId[job.job_id] = job;
      for (const intake of intakes) pod.state.tasks.byId[intake.task_id] = intake;
      return undefined;
    },
  },

  routes: [
    route('GET', `${TASKS}/api/v1/jobs`, {
      headers: taskHeaders,
      query: {
        jobType: filledText,
        workflowType: optional(filledText),
        filterByTags: optional(json(openRecord({ TAG_KEY_CYCLE_COUNT_TYPE: optional(filledText) }))),
      },
      answer: ({ pod, worker, query: { jobType, workflowType, filterByTags } }) => {
        settleReturns(pod);
        const countType = filterByTags?.TAG_KEY_CYCLE_COUNT_TYPE;
        const isReceiving = jobType === 'JOB_TYPE_INWARDING' && workflowType === undefined;
        return success(
          Object.values(pod.state.jobs.byId).filter(
            (job) =>
              !DONE.includes(job.job_state) &&
              job.workflow_type === workflowType &&
              (!countType || isCountedAs(job.job_id, countType)) &&
              (isReceiving
                ? RECEIVING.includes(job.job_type) && canDo(pod, worker, job)
                : job.job_type === jobType),
          ),
          workflowType === SALES_RETURN ? { pickingJobs: ordersToReturn(pod) } : undefined,
        );
      },
    }),

    route('GET', `${TASKS}/api/v1/job`, {
      headers: taskHeaders,
      query: { jobId: filledText },
      answer: ({ pod, query }) => {
        settleReturns(pod);
        const job = pod.state.jobs.byId[query.jobId];
        return job ? success(job) : refusal('There is no such job', 1, 404);
      },
    }),

    route('POST', `${TASKS}/api/v1/job`, {
      headers: taskHeaders,
      body: jobChange,
      answer: ({ pod, body }) =>
        isVendorReturn(pod, body.job_id)
          ? askForChallan(pod, body.job_id, body.version)
          : changeJob(pod, body, undefined, ({ version }) => ({ version })),
    }),

    route('POST', `${TASKS}/api/v1/job/partiallyComplete`, {
      headers: taskHeaders,
      body: jobChange,
      answer: ({ pod, body }) => changeJob(pod, body, 'JOB_STATE_PARTIALLY_COMPLETED'),
    }),

    route('POST', `${TASKS}/api/v1/job/complete`, {
      headers: taskHeaders,
      body: jobChange,
      answer: ({ pod, body }) => {
        const job = pod.state.jobs.byId[body.job_id];
        const fault = job?.job_type === 'JOB_TYPE_CYCLE_COUNT' && countFault(pod, job.job_id);
        if (fault) return refusal(fault);
        if (job?.workflow_type !== SALES_RETURN) return changeJob(pod, body, 'JOB_STATE_COMPLETED');
        const sent = { ...body, job_payload: withReturnOtp(job) };
        return changeJob(pod, sent, 'JOB_STATE_COMPLETED', (changed) => changed);
      },
    }),
  ],
};

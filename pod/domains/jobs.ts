import { anyRecord, filledText, json, optional } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import { TASKS, taskHeaders } from '../protocol';
import { type Job, openingJobs } from '../store/jobs';

interface JobsState {
  byId: Record<string, Job>;
}

const DONE: Job['job_state'][] = ['JOB_STATE_COMPLETED', 'JOB_STATE_CANCELLED'];

/** What follows from the receiving of a shipment is listed with it. */
const RECEIVING: Job['job_type'][] = [
  'JOB_TYPE_INWARDING',
  'JOB_TYPE_INVENTORY_QC',
  'JOB_TYPE_GRN',
  'JOB_TYPE_PUT_AWAY',
];

export const jobs: Domain<JobsState> = {
  opening: (now) => ({ byId: Object.fromEntries(openingJobs(now).map((job) => [job.job_id, job])) }),

  routes: [
    route('GET', `${TASKS}/api/v1/jobs`, {
      headers: taskHeaders,
      query: {
        jobType: filledText,
        workflowType: optional(filledText),
        filterByTags: optional(json(anyRecord)),
      },
      answer: ({ pod, query: { jobType, workflowType } }) => {
        const isReceiving = jobType === 'JOB_TYPE_INWARDING' && workflowType === undefined;
        return success(
          Object.values(pod.state.jobs.byId).filter(
            (job) =>
              !DONE.includes(job.job_state) &&
              job.workflow_type === workflowType &&
              (isReceiving ? RECEIVING.includes(job.job_type) : job.job_type === jobType),
          ),
        );
      },
    }),

    route('GET', `${TASKS}/api/v1/job`, {
      headers: taskHeaders,
      query: { jobId: filledText },
      answer: ({ pod, query }) => {
        const job = pod.state.jobs.byId[query.jobId];
        return job ? success(job) : refusal('There is no such job', 1, 404);
      },
    }),
  ],
};

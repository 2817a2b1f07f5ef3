import { freeze, type UnknownAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import Jobs, { type JobsState, jobsInitState } from './jobsReducer';
import type { ServerJob } from './jobTypes';

const run = (state: JobsState, ...actions: UnknownAction[]) => actions.reduce(Jobs, freeze(state, true));

const DAY = 24 * 60 * 60 * 1000;

const job = (job_id: string, daysAgo: number, more: Partial<ServerJob> = {}): ServerJob => ({
  job_id,
  job_type: 'JOB_TYPE_INWARDING',
  job_state: 'JOB_STATE_CREATED',
  created_at_time: 1750000000000 - daysAgo * DAY,
  version: 1,
  ...more,
});

test('the job list follows the last answer and keeps the records that did not change', () => {
  const answer = (version: number) => [
    job('new', 0, { version }),
    job('old', 2, { job_payload: { attributes: { putaway_expiry_timestamp: 1750000000000 } } }),
    job('cold', 3, { contains_perishable_items: true }),
  ];
  const add = (jobs: ServerJob[]): UnknownAction => ({ type: ActionTypes.ADD_JOBS, payload: { jobs } });
  const first = run({ ...jobsInitState, jobsFetchProgressLoader: true }, add(answer(1)));
  expect(first.jobIds).toEqual(['cold', 'new', 'old']);
  expect(first.jobsFetchProgressLoader).toBe(false);
  expect(first.jobHashMap.old?.pr_expiry_timer?.formatted_time).toBe('0');
  expect(first.jobHashMap.new).not.toHaveProperty('pr_expiry_timer');
  expect(first.jobHashMap.new?.job_meta).toEqual({ finance_details: {} });

  const second = run(first, add(answer(2)));
  expect(second.jobIds).toBe(first.jobIds);
  expect(second.jobHashMap.cold).toBe(first.jobHashMap.cold);
  expect(second.jobHashMap.new?.version).toBe(2);
  expect(run(second, add([])).jobHashMap).toEqual({});
});

test.each([
  ['number', Number],
  ['text', String],
])('the newest job comes first, with milliseconds as a %s', (_form, write) => {
  const jobs = [2, 0, 1].map((daysAgo) => {
    const { created_at_time, ...others } = job(`${daysAgo} days ago`, daysAgo);
    return { ...others, created_at_time: write(created_at_time) };
  });
  const { jobIds } = run(jobsInitState, { type: ActionTypes.ADD_JOBS, payload: { jobs } });
  expect(jobIds).toEqual(['0 days ago', '1 days ago', '2 days ago']);
});

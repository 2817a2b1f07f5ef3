import { freeze } from '@reduxjs/toolkit';
import {
  checkIfLocationIsValid,
  getCompleteJobPayload,
  getFilterTag,
  getJobByMatchingLocationId,
  getScannedLocationIdFromRackLocations,
  getTimeDiffInSecs,
  transformCycleCountJobs,
  transformSkUData,
} from './cycleCountRules';
import type { CycleCountTask } from './types';

const makeTask = (task_state: CycleCountTask['task_state'], on_hold?: boolean): CycleCountTask =>
  freeze(
    {
      task_id: 'task',
      job_id: 'job',
      version: 1,
      task_type: 'TASK_TYPE_CYCLE_COUNT',
      task_state,
      task_payload: { on_hold },
    },
    true,
  );

it.each([
  [makeTask('TASK_STATE_CREATED'), ['TASK_STATE_CREATED', 'START_COUNTING', false, undefined]],
  [makeTask('TASK_STATE_CREATED', true), ['TASK_STATE_ON_HOLD', null, true, true]],
  [makeTask('TASK_STATE_STARTED'), ['TASK_STATE_STARTED', null, true, true]],
  [makeTask('TASK_STATE_COMPLETED'), ['TASK_STATE_COMPLETED', null, true, undefined]],
  [makeTask('TASK_STATE_COUNTING'), ['TASK_STATE_COUNTING', null, false, undefined]],
])('the card of task %#', (task, expected) => {
  const payload = transformSkUData([null, task, { ...task, task_payload: undefined }])[0]?.task_payload;
  expect([payload?.taskStatus, payload?.cardAction, payload?.isDisabled, payload?.cardBodyDisabled]).toEqual(
    expected,
  );
});

it('groups jobs by reason and finds the first job of a location', () => {
  const makeJob = (job_id: string, location_id: string, cycle_count_reason?: string) => ({
    job_id,
    version: 1,
    job_payload: { location_id, cycle_count_reason },
  });
  const jobs = transformCycleCountJobs([
    makeJob('1', 'A', 'Scheduled'),
    makeJob('2', 'B', 'CX Issues'),
    makeJob('3', 'B', 'Scheduled'),
    makeJob('4', 'C'),
  ]);
  expect(Object.entries(jobs).map(([reason, group]) => [reason, ...group.map((job) => job.job_id)])).toEqual([
    ['Scheduled', '1', '3'],
    ['CX Issues', '2'],
  ]);
  expect(getJobByMatchingLocationId(jobs, 'B').job_id).toBe('3');
  expect(getJobByMatchingLocationId(jobs, 'C')).toEqual({});
  expect(getJobByMatchingLocationId(undefined, 'A')).toEqual({});
});

it.each([
  [{ storeId: '12', locationId: 'A-1' }, [], undefined],
  [undefined, [{ skuId: 's', storeId: '12', location: { locationId: 'A-1' } }], undefined],
  [{ storeId: '13', locationId: 'A-1' }, undefined, 'This location is from another store'],
  [undefined, [], 'Unknown location scanned'],
])('checks looked-up location %#', (storeLocation, locations, problem) => {
  const titles: string[] = [];
  // The login holds store ids as texts and as numbers.
  for (const storeId of ['12', 12]) {
    const isValid = checkIfLocationIsValid(storeLocation, locations, storeId, (title) => titles.push(title));
    expect(isValid).toBe(problem === undefined);
  }
  expect(titles).toEqual(problem ? [problem, problem] : []);
  if (!problem) expect(getScannedLocationIdFromRackLocations(storeLocation, locations)).toBe('A-1');
});

it('tags a completed job only while an audit kind is chosen', () => {
  expect(getCompleteJobPayload('job', getFilterTag(true, 'Batch Audit'), 4)).toMatchObject({
    version: 4,
    job_payload: { cycle_count_types: ['CYCLE_COUNT_TYPE_BATCH'] },
  });
  expect(getCompleteJobPayload('job', getFilterTag(false, 'Batch Audit'), 0)).toEqual({
    job_id: 'job',
    version: -1,
    job_type: 'JOB_TYPE_CYCLE_COUNT',
  });
});

it.each([
  ['milliseconds', 1766910000000, 1766910065999],
  ['milliseconds as texts', '1766910000000', '1766910065999'],
  ['dates and times', '2025-12-28T08:20:00Z', '2025-12-28T13:51:05.999+05:30'],
])('tells how long a count took from %s', (_case, start, end) => {
  expect(getTimeDiffInSecs(start, end)).toBe(65);
});

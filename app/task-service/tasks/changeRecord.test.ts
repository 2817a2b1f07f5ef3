import { configureStore } from '@reduxjs/toolkit';
import {
  ASSIGN_TASK,
  COMPLETE_JOB,
  COMPLETE_TASK,
  PARTIAL_COMPLETE_TASK,
  PARTIALLY_COMPLETE_JOB,
  UPDATE_JOB,
} from '@/core/network/endpoints';
import { markLogout } from '@/core/network/logouts';
import { forgetChanges } from '@/core/requests/sendChange';
import { type AppStore, fillStore } from '@/core/store/store';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import type { Job } from '../../../pod/store/jobs';
import { changeRecord } from './changeRecord';
import type { LoaderTask } from './taskTypes';

const COUNT = 'T-5007-1';
const INTAKE = 'T-5002-IN-6';
const VENDOR_RETURN = 'T-5021-1';
const LOST = { status: 0 };

const { pod, notes, logIn, holdNextAnswer } = connectPod();
const timesSent = () => pod.requests.filter(({ method }) => method === 'POST').length;
const taskOf = (id: string) => {
  const task = pod.state.tasks.byId[id];
  if (!task) throw new Error(`There is no task ${id}`);
  return task;
};

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));
beforeEach(() => {
  forgetChanges();
  pod.reset();
  logInToApp({ logIn }, '9000000002', 'LOADER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

it('asks once how the task stands, and tells whoever has corrected a count that the first one is booked', async () => {
  const { version } = taskOf(COUNT);
  const count = (accepted_quantity: number, start_time = 1) =>
    changeRecord(COMPLETE_TASK, {
      task_id: COUNT,
      version,
      start_time,
      task_payload: { agg_count: { accepted_quantity, damaged_quantity: 0 } },
    });
  pod.answers = [{ path: COMPLETE_TASK, drop: 'answer' }];
  expect(await count(12)).toMatchObject(LOST);

  pod.answers = [{ path: `*/${COUNT}`, drop: 'request' }];
  expect(await count(12)).toMatchObject(LOST);
  expect(pod.answers).toEqual([]);

  expect(await count(13)).toMatchObject({
    status: 200,
    data: { statusCode: 0, data: { task_id: COUNT } },
    notice: expect.stringMatching(/Booked: 12 units$/),
  });
  expect(timesSent()).toBe(1);
});

it('sends a count once, however often it is reported before there is an answer', async () => {
  const { version } = taskOf(COUNT);
  const count = (accepted_quantity: number) =>
    changeRecord(COMPLETE_TASK, {
      task_id: COUNT,
      version,
      task_payload: { agg_count: { accepted_quantity, damaged_quantity: 0 } },
    });
  const letThrough = holdNextAnswer();
  const answers = Promise.all([count(12), count(12), count(13)]);
  letThrough();
  const isAccepted = { status: 200, data: { statusCode: 0 } };
  expect(await answers).toMatchObject([
    isAccepted,
    isAccepted,
    { ...isAccepted, notice: expect.stringMatching(/Booked: 12 units$/) },
  ]);
  expect(timesSent()).toBe(1);
});

it('takes neither the settings of a form, a later start nor another order of fields for another report', async () => {
  const count = (start_time: number, isUnCollapsed: boolean) =>
    changeRecord(COMPLETE_TASK, {
      task_id: COUNT,
      version: 1,
      start_time,
      task_payload: {
        agg_count: { accepted_quantity: 12, damaged_quantity: 0 },
        ui_config: { isUnCollapsed },
      },
    });
  pod.answers = [{ path: COMPLETE_TASK, drop: 'answer' }];
  await count(1, false);
  expect(pod.requests.at(-1)?.body).toMatchObject({ task_payload: { ui_config: { isUnCollapsed: false } } });
  Object.assign(taskOf(COUNT), {
    task_payload: { agg_count: { damaged_quantity: 0, accepted_quantity: 12 } },
  });
  const answer = await count(2, true);
  expect(answer).toMatchObject({ status: 200, data: { statusCode: 0 } });
  expect(answer).not.toHaveProperty('notice');
});

it('doesn’t take what somebody else has reported meanwhile for its own report', async () => {
  const count = (accepted_quantity: number) =>
    changeRecord(COMPLETE_TASK, {
      task_id: COUNT,
      version: 1,
      task_payload: { agg_count: { accepted_quantity, damaged_quantity: 0 } },
    });
  pod.answers = [{ path: COMPLETE_TASK, drop: 'request' }];
  await count(12);
  Object.assign(taskOf(COUNT), {
    task_state: 'TASK_STATE_COMPLETED',
    task_payload: { agg_count: { accepted_quantity: 9, damaged_quantity: 0 } },
  });
  expect(await count(12)).toMatchObject({ status: 404 });
});

it('doesn’t report again that nothing was found of what goes back to its vendor', async () => {
  const { job_id } = taskOf(VENDOR_RETURN);
  await changeRecord(ASSIGN_TASK, { job_id, id: VENDOR_RETURN, assign_by_type: 'TASK_ID' });
  const { version } = taskOf(VENDOR_RETURN);
  const report = { task_id: VENDOR_RETURN, version, task_type: 'TASK_TYPE_PICKING' };
  pod.answers = [{ path: PARTIAL_COMPLETE_TASK, drop: 'answer' }];
  expect(await changeRecord(PARTIAL_COMPLETE_TASK, report)).toMatchObject(LOST);
  const answer = await changeRecord(PARTIAL_COMPLETE_TASK, report);
  expect(answer).toMatchObject({ status: 200, data: { statusCode: 0 } });
  expect(answer).not.toHaveProperty('notice');
  expect(timesSent()).toBe(2);
});

it('builds on an assignment whose answer was lost', async () => {
  const { version } = taskOf(COUNT);
  pod.answers = [{ path: ASSIGN_TASK, drop: 'answer' }];
  expect(await changeRecord(ASSIGN_TASK, { task_id: COUNT, version })).toMatchObject(LOST);
  expect(await changeRecord(PARTIAL_COMPLETE_TASK, { task_id: COUNT, version })).toMatchObject({
    data: { statusCode: 0 },
  });
});

describe('when the report of a crate got no answer', () => {
  const CRATE = 'LPN-20481';
  const intake = () => taskOf(INTAKE) as LoaderTask<InwardingTaskPayload>;
  const reportOf =
    ({ version, task_payload }: LoaderTask<InwardingTaskPayload>, inward_results: object[] = []) =>
    () =>
      changeRecord(PARTIAL_COMPLETE_TASK, {
        task_id: INTAKE,
        version,
        task_payload: { sku_id: task_payload?.sku_id, inwards: [{ lpn_id: CRATE, inward_results }] },
      });
  beforeEach(() => {
    pod.answers = [{ path: PARTIAL_COMPLETE_TASK, drop: 'request' }];
  });

  it('doesn’t take a task that went back to the others for one whose crate was emptied', async () => {
    const report = reportOf(intake());
    expect(await report()).toMatchObject(LOST);
    intake().version += 1;
    expect(await report()).toMatchObject({ data: { message: 'This task has changed meanwhile' } });
  });

  it('finds its units booked, though the item’s other crate has brought more', async () => {
    const report = reportOf(intake(), [{ qc_result: { accepted_quantity: 6 } }]);
    await report();
    intake().version += 1;
    Object.assign(intake().task_payload ?? {}, {
      lpn_inwarding_details: [{ id: CRATE, accepted_quantity: 6 }],
      batch_aggregated_qc: { B: { accepted_quantity: 18 } },
    });
    const answer = await report();
    expect(answer).toMatchObject({ status: 200, data: { statusCode: 0 } });
    expect(answer).not.toHaveProperty('notice');
  });

  it('doesn’t take units that had been taken from the crate before for those reported', async () => {
    const crate = intake().task_payload?.lpn_inwarding_details?.find(({ id }) => id === CRATE);
    Object.assign(crate ?? {}, { accepted_quantity: 4 });
    const report = reportOf(intake());
    expect(await report()).toMatchObject(LOST);
    await report();
    expect(timesSent()).toBe(2);
  });
});

describe('when others have changed a job since its page was opened', () => {
  const OUTDATED = { data: { message: 'This job has changed meanwhile' } };
  const DONE = { status: 200, data: { statusCode: 0 } };
  const jobOf = (id: string) => pod.state.jobs.byId[id] as Job;
  const changeElsewhere = (id: string, job_payload: object) => {
    const job = jobOf(id);
    Object.assign(job, { version: job.version + 1, job_payload: { ...job.job_payload, ...job_payload } });
  };

  it('overrides nothing that the worker hasn’t been told of', async () => {
    const { job_id, version, job_payload } = structuredClone(jobOf('J-5003'));
    const handOn = () => changeRecord(PARTIALLY_COMPLETE_JOB, { job_id, version, job_payload });
    changeElsewhere(job_id, { manifest_no: 'M-2' });
    expect(await handOn()).toMatchObject(OUTDATED);
    changeElsewhere(job_id, { manifest_no: 'M-3' });
    expect(await handOn()).toMatchObject(OUTDATED);
    // The next worker hasn't seen the refusal, so his first try is refused too.
    markLogout();
    expect(await handOn()).toMatchObject(OUTDATED);
    expect(await handOn()).toMatchObject(DONE);
    expect(jobOf(job_id).job_payload?.manifest_no).toBe('M-3');
  });

  it('asks for no second document', async () => {
    const invoice = { invoice_status: 'INVOICE_STATUS_REQUESTED' };
    const complete = () =>
      changeRecord(UPDATE_JOB, { job_id: 'J-5021', version: 1, job_payload: { invoice } });
    changeElsewhere('J-5021', {});
    expect(await complete()).toMatchObject(OUTDATED);
    changeElsewhere('J-5021', { invoice });
    expect(await complete()).toMatchObject(DONE);
  });

  it('takes a job that they have completed for done, unless it lacks photos that the worker sends', async () => {
    const complete = (attested_invoice_links: string[]) =>
      changeRecord(COMPLETE_JOB, {
        job_id: 'J-5005',
        job_meta: { finance_details: { attested_invoice_links } },
      });
    jobOf('J-5005').job_state = 'JOB_STATE_COMPLETED';
    expect(await complete(['photo'])).toMatchObject({ status: 404 });
    expect(await complete([])).toMatchObject(DONE);
  });
});

it('sends nothing more once the worker who asked is logged out', async () => {
  const complete = () => changeRecord(COMPLETE_TASK, { task_id: COUNT, version: taskOf(COUNT).version });
  pod.answers = [{ path: COMPLETE_TASK, drop: 'request' }];
  expect(await complete()).toMatchObject(LOST);
  const letThrough = holdNextAnswer();
  const answer = complete();
  markLogout();
  letThrough();
  await answer;
  expect(timesSent()).toBe(1);
});

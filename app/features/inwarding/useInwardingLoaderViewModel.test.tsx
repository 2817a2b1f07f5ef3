import { configureStore } from '@reduxjs/toolkit';
import { renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import { binAt } from '../../../pod/store/locations';
import { productNamed } from '../../../pod/store/products';
import { shouldAddItemMappingForNewLocation } from './dispositionRules';
import { getPartialTaskCompletePayload } from './inwardingRules';
import { matchLocationQrCode } from './locationListRules';
import type { InwardingBatch, InwardingTask, InwardingTaskPayload } from './types';
import { useInwardingLoaderViewModel } from './useInwardingLoaderViewModel';

const DAIRY = 'J-5001';
const CRATES = 'J-5002';
const GAMMA = 'J-5003';

const { pod, notes, logIn, holdNextAnswer } = connectPod();
const filled = configureStore({ reducer: rootReducer }) as AppStore;
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={filled}>{children}</Provider>;
const { result, unmount } = renderHook(useInwardingLoaderViewModel, { wrapper });
const model = result.current;
unmount();
const state = () => store.getState().Inwarding;
const lastBody = () => pod.requests.at(-1)?.body;

beforeAll(() => fillStore(filled));
beforeEach(() => {
  pod.reset();
  store.dispatch({ type: 'CLEAR_ALL' });
  logInToApp({ logIn }, '9000000002', 'LOADER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

async function assign(wanted: Partial<Parameters<typeof model.assignTask>[0]>) {
  const outcome: { candidates?: InwardingTask[]; error?: string } = {};
  await model.assignTask({
    jobId: DAIRY,
    onSuccess: (candidates) => Object.assign(outcome, { candidates }),
    errCallback: (error) => Object.assign(outcome, { error }),
    ...wanted,
  });
  return outcome;
}

const barcodeOf = (name: string) => productNamed(name).barcode;

/** The task's first batch with units in the bin of the location in hand. */
function placed(units: number, damaged: number): InwardingBatch[] {
  const [batch] = state().ongoingTaskInwards.at(-1)?.batches ?? [];
  if (!batch) throw new Error('No batch is in hand');
  return [
    {
      ...batch,
      qc_result: { ...batch.qc_result, accepted_quantity: units, damaged_quantity: damaged },
      putaway_result: { ...batch.putaway_result, quantity_at_bin: units },
    },
  ];
}

async function complete(units: number, lpnId?: string, damaged = 0) {
  const task = state().ongoingTask;
  if (!task) throw new Error('No task is in hand');
  let error = '';
  const body = getPartialTaskCompletePayload(task, [], placed(units, damaged), lpnId);
  await model.partiallyCompleteTask(
    body,
    () => undefined,
    (message) => {
      error = message;
    },
  );
  return error;
}

it('lets the loader choose among the tasks of a barcode before one is taken in hand', async () => {
  const { candidates = [] } = await assign({ barcode: barcodeOf('Plain Curd') });
  expect(candidates).toHaveLength(2);
  expect(state().ongoingTask).toBeNull();
  const second = candidates[1];
  await assign({ taskId: second?.task_id, version: second?.version, task_type: 'TASK_TYPE_INWARDING' });
  expect(state()).toMatchObject({ ongoingTask: { task_id: second?.task_id }, remainingInwardableQty: 5 });
});

it.each([
  ['of a shipment of many invoices', { jobId: GAMMA, barcode: barcodeOf('Honey') }, 'manifest'],
  [
    'without its order group',
    { jobId: GAMMA, barcode: barcodeOf('Honey'), manifestNo: 'M-4410' },
    'manifest',
  ],
  ['that nobody knows', { barcode: '404' }, 'not expected'],
])('refuses an item %s', async (_, wanted, words) => {
  expect((await assign(wanted)).error).toContain(words);
  expect(lastBody()).not.toHaveProperty('filterByTags');
});

it('says so when an assignment brings no task at all', async () => {
  pod.answers = [{ path: '*/task/assign', status: 200, body: { statusCode: 0 } }];
  expect((await assign({ barcode: barcodeOf('Paneer') })).error).toBe(
    'Something went wrong please try again',
  );
});

it('takes an item in crate by crate', async () => {
  const water = { jobId: CRATES, barcode: barcodeOf('Spring Water') };
  await assign({ ...water, lpnId: 'LPN-20481', manifestNo: 'CW-10477' });
  expect(lastBody()).toMatchObject({ filterByTags: { TAG_KEY_LPN_ID: 'LPN-20481' } });
  expect(await complete(12, 'LPN-20481')).toBe('');
  expect(state().onGoingLPNStatus).toEqual({ currentScannedLPNId: 'LPN-20481', isPuwayComplete: true });

  expect((await assign({ ...water, lpnId: 'LPN-20481' })).error).toContain('LPN-20481');
  await assign({ ...water, lpnId: 'LPN-20482' });
  expect(state().remainingInwardableQty).toBe(6);
});

it('maps the item to a location of the loader once, even if the answer to it is lost', async () => {
  const { qrCode } = binAt('A-04-01');
  await assign({ barcode: barcodeOf('Full Cream Milk') });
  await model.addNewLocation(
    qrCode,
    productNamed('Full Cream Milk').skuId,
    jest.fn(),
    model.updateLocation,
    fail,
  );
  expect(matchLocationQrCode(state().ongoingTaskInwards, ` ${qrCode.toLowerCase()}\n`)).toEqual({
    valid: true,
    locationId: 'A-04-01',
  });
  expect(await complete(24)).toContain('not mapped');

  expect(shouldAddItemMappingForNewLocation(state().ongoingTask)).toBe(true);
  const onMapped = jest.fn();
  const onError = jest.fn();
  pod.answers = [{ path: '*/add-item-mapping', drop: 'answer' }];
  await model.addItemMapping(productNamed('Full Cream Milk').skuId, onMapped, onError);
  expect(lastBody()).toMatchObject({ locationId: 'A-04-01', capacity: 200 });
  expect(onError).toHaveBeenCalledWith('Failed to map item to new location');
  await model.addItemMapping(productNamed('Full Cream Milk').skuId, onMapped, fail);
  expect(onMapped).toHaveBeenCalled();
  expect(shouldAddItemMappingForNewLocation(state().ongoingTask)).toBe(false);
  expect(await complete(24)).toBe('');
});

it('sends a refused report again for the task’s new version, unless units were booked or it is somebody else’s by now', async () => {
  await assign({ barcode: barcodeOf('Salted Butter') });
  const task = pod.state.tasks.byId[state().ongoingTask?.task_id ?? ''];
  const change = (version: number, batch_aggregated_qc?: InwardingTaskPayload['batch_aggregated_qc']) =>
    Object.assign(task ?? {}, {
      version,
      task_payload: { ...Object(task?.task_payload), batch_aggregated_qc },
    });
  change(8, { B: { accepted_quantity: 12 } });
  expect(await complete(12)).toBe('This task has changed meanwhile');
  expect(await complete(12)).toBe('This task has changed meanwhile');
  const { start_time } = task ?? {};
  change(9);
  Object.assign(task ?? {}, { start_time: pod.now() + 1 });
  expect(await complete(12)).toBe('This task has changed meanwhile');
  expect(await complete(12)).toBe('This task has changed meanwhile');
  Object.assign(task ?? {}, { start_time });
  expect(await complete(12)).toBe('This task has changed meanwhile');
  change(10);
  // Now the refusal doesn't bring the task along, nor does the task tell since when it is in hand.
  Object.assign(task ?? {}, { start_time: undefined });
  pod.answers = [{ path: '*/task/partiallyComplete', status: 409, body: { message: 'Out of date' } }];
  expect(await complete(12)).toBe('Out of date');
  expect(await complete(12)).toBe('');
});

it.each([
  ['with a timer', { jobId: GAMMA, manifestNo: 'M-4410', orderGroupId: 'OG-4410' }, 'Honey'],
  ['without one', { jobId: DAIRY }, 'Paneer'],
])('has a damage in a delivery %s reviewed only until the time for it is over', async (_, job, name) => {
  const counted = async () => {
    await model.fetchTaskList({ jobId: job.jobId });
    return state().taskSummary;
  };
  await assign({ ...job, barcode: barcodeOf(name) });
  await complete(1, '', 1);
  expect(await counted()).toMatchObject({ TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW: 1 });
  pod.advance(41 * 60_000);
  expect(await counted()).toMatchObject({ TASK_STATE_CREATED_PARTIALLY_COMPLETED: 1 });
});

it('has no review for an item that is merely short', async () => {
  await assign({ barcode: barcodeOf('Salted Butter') });
  await complete(11);
  await model.fetchTaskList({ jobId: DAIRY });
  expect(state().taskSummary).toMatchObject({ TASK_STATE_CREATED_PARTIALLY_COMPLETED: 1 });
});

it('leaves the item in hand alone when an earlier scan answers late', async () => {
  const release = holdNextAnswer();
  const late = assign({ barcode: barcodeOf('Paneer') });
  await assign({ barcode: barcodeOf('Salted Butter') });
  release();
  await late;
  expect(state().ongoingTask?.task_payload?.sku_id).toBe(productNamed('Salted Butter').skuId);
});

it('keeps what belongs to another job out of the open one', async () => {
  const release = holdNextAnswer();
  const late = model.fetchTaskList({ jobId: CRATES, shouldClearSummary: true });
  await model.fetchTaskList({ jobId: DAIRY, shouldClearSummary: true });
  release();
  await late;
  expect(state()).toMatchObject({ taskSummary: { TOTAL: 5 }, lpnSummary: null });
});

function fail(message: string) {
  throw new Error(message);
}

import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore, store } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import type { SkuLocationDetails } from '@/task-service/racks/rackLocationTypes';
import { addSelectedSkuLocationByQRCodeForRackManagement } from '@/task-service/racks/rackManagementReducer';
import { fetchLocationsWithQrCodeForRackMappingV2 } from '@/task-service/racks/rackQrChecks';
import { resumePutAway } from '@/task-service/tasks/ongoingTaskService';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import { takeTask } from '@/task-service/tasks/taskService';
import { logInToApp } from '../../../../pod/appInProcess';
import { connectPod } from '../../../../pod/inProcess';
import { binAt } from '../../../../pod/store/locations';
import { unitsOn } from '../../../../pod/store/racks';
import { returnToSuggestedLocation, takeNewLocation } from '../new-location/changeLocation';
import {
  addPlacedItems,
  setLoaderInitialPrimaryLocation,
  setQuantityConfirmationValues,
} from '../putAwayReducer';
import { findAlternateBin, toAlternate, toPlaced } from '../quantity/quantityRules';
import { completePutAway } from './completePutAway';

jest.mock('@/components/theme/BottomSnackBar');
jest.mock('@/core/logging/analyticsEvents');

const CURD = '10103';
const TASK = 'T-5006-2';
const SUGGESTED_BIN = 'A-01-03';
const [FREE_BIN, OTHER_FREE_BIN, THIRD_FREE_BIN] = ['A-04-01', 'A-04-02', 'A-04-03'] as const;
const COMPLETE = '/api/v1/task/complete';
const ADD_MAPPING = '/api/v1/rack/add-item-mapping';

const { pod, notes, logIn } = connectPod();
const loader = () => store.getState().Loader;
const unitsAt = (locationId: string) => {
  const shelf = pod.state.racks.shelves[CURD]?.find((place) => place.locationId === locationId);
  return shelf ? unitsOn(shelf) : undefined;
};
const countSent = (path: string) => pod.requests.filter((request) => request.path.endsWith(path)).length;

const complete = async () => {
  const outcomes: string[] = [];
  await store.dispatch(
    completePutAway(
      () => outcomes.push('completed'),
      (error) => outcomes.push(error),
    ),
  );
  return outcomes;
};

async function begin() {
  const task = (await takeTask({ task_id: TASK, version: 1 }, {})).data.data;
  if (!task) throw new Error('The task can’t be begun');
  store.dispatch(resumePutAway(task));
}

async function takeBin(locationId: string) {
  const { tid } = store.getState().Auth;
  const found: SkuLocationDetails[] = [];
  const ignore = () => undefined;
  await fetchLocationsWithQrCodeForRackMappingV2(
    tid,
    binAt(locationId).qrCode,
    '2207',
    CURD,
    store.dispatch,
    ignore,
    ignore,
    (details) => details && found.push(details),
    200,
    ignore,
    ignore,
  );
  const [details] = found;
  if (!details) throw new Error('The bin can’t be used');
  store.dispatch(takeNewLocation(CURD, details, false));
}

function placeAll() {
  const [item] = loader().scannedItems;
  if (!item) throw new Error('There is nothing to place');
  const placed = toPlaced(item, item.total_quantity ?? 0);
  store.dispatch(addPlacedItems(placed));
  store.dispatch(setQuantityConfirmationValues(placed, []));
}

/** Begins the task, chooses another bin for its item, and puts all units there. */
async function stowElsewhere(locationId: string) {
  await begin();
  await takeBin(locationId);
  placeAll();
}

/** Leaves the state as an earlier version of the app may have saved it: without the suggested bin. */
function forgetSuggestedBin() {
  store.dispatch(setLoaderInitialPrimaryLocation(null));
  store.dispatch(addSelectedSkuLocationByQRCodeForRackManagement(null));
}

beforeAll(() => {
  fillStore(
    configureStore({
      reducer: rootReducer,
      middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
    }) as AppStore,
  );
});
beforeEach(() => {
  pod.reset();
  store.dispatch({ type: 'CLEAR_ALL' });
  logInToApp({ logIn }, '9000000002', 'LOADER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

test('a chosen bin is mapped once, however often the completion is tried, and the suggested one comes back', async () => {
  await stowElsewhere(FREE_BIN);
  const suggestedBefore = unitsAt(SUGGESTED_BIN);
  pod.answers.push({ path: COMPLETE, status: 500, body: {} });
  expect(await complete()).toEqual([]);
  expect(await complete()).toEqual(['completed']);

  expect(countSent(ADD_MAPPING)).toBe(1);
  expect([unitsAt(FREE_BIN), unitsAt(SUGGESTED_BIN)]).toEqual([12, suggestedBefore]);
  const [first, second] = pod.requests
    .filter(({ path }) => path.endsWith(COMPLETE))
    .map(({ body }) => JSON.stringify(body));
  expect(first).toBe(second);
  const item = getTaskItems(pod.state.tasks.byId[TASK])[0];
  expect(item?.primary_location?.location_id).toBe(SUGGESTED_BIN);
  expect(item?.alternate_location?.[0]).toMatchObject({
    location_id: FREE_BIN,
    user_added_putaway_location: true,
  });
  expect([loader().ongoingTask, loader().placedItems]).toEqual([null, []]);
});

test('a put-away that has changed meanwhile is completed for its new version, unless somebody else has begun with it', async () => {
  await begin();
  placeAll();
  const task = pod.state.tasks.byId[TASK];
  const { start_time } = task ?? {};
  Object.assign(task ?? {}, { version: 9, start_time: pod.now() + 1 });
  expect(await complete()).toEqual([]);
  expect(await complete()).toEqual([]);
  Object.assign(task ?? {}, { start_time });
  expect(await complete()).toEqual([]);
  // An answer without a start time doesn't mean that somebody else has begun the task.
  Object.assign(task ?? {}, { version: 10, start_time: undefined });
  expect(await complete()).toEqual([]);
  expect(await complete()).toEqual(['completed']);
});

test('a mapping whose answer was lost is found again instead of being refused', async () => {
  await stowElsewhere(OTHER_FREE_BIN);
  pod.answers.push({ path: ADD_MAPPING, drop: 'answer' });
  expect(await complete()).toEqual(['Failed to map item to new location']);
  expect(countSent(COMPLETE)).toBe(0);
  expect(await complete()).toEqual(['completed']);
  expect(unitsAt(OTHER_FREE_BIN)).toBe(12);
});

test.each([
  ['a new one', THIRD_FREE_BIN],
  ['one of the alternates', 'S-02-02'],
])('after a restart the chosen bin stays, be it %s', async (_name, locationId) => {
  await stowElsewhere(locationId);
  const before = unitsAt(locationId) ?? 0;
  forgetSuggestedBin();
  expect(await complete()).toEqual(['completed']);
  expect(unitsAt(locationId)).toBe(before + 12);
});

test('a second bin that is chosen after a restart and given up leaves a put-away that can be completed', async () => {
  await begin();
  await takeBin(FREE_BIN);
  forgetSuggestedBin();
  await takeBin(OTHER_FREE_BIN);
  store.dispatch(returnToSuggestedLocation());
  placeAll();
  expect(await complete()).toEqual(['completed']);
  const item = getTaskItems(pod.state.tasks.byId[TASK])[0];
  expect(unitsAt(item?.primary_location?.location_id ?? '')).toBe(12);
});

test('two batches that expire on one day and overflow into the same bin are both placed there', async () => {
  const task = pod.state.tasks.byId[TASK];
  const [curd] = getTaskItems(task);
  if (!task || !curd) throw new Error('There is no curd');
  const batches = ['B-1', 'B-2'].map((batch_id) => ({ ...curd, batch_id, total_quantity: 6 }));
  pod.state.tasks.byId[TASK] = withTaskItems(task, batches);
  await begin();
  const before = loader().scannedItems;
  for (const item of before) {
    const placed = toPlaced(item, 4);
    const bin = findAlternateBin(loader().ongoingTask, placed);
    if (!bin) throw new Error('There is no other bin');
    store.dispatch(addPlacedItems(placed));
    store.dispatch(setQuantityConfirmationValues(placed, [toAlternate(placed, bin, 2)]));
  }
  expect(loader().scannedItems).toHaveLength(before.length);
  placeAll();
  placeAll();
  expect(await complete()).toEqual(['completed']);
});

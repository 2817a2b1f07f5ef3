import { configureStore } from '@reduxjs/toolkit';
import { keyValueStore } from '@/platform/keyValueStore';
import rootReducer from '@/startup/rootReducer';
import { storeConfig } from '@/startup/storeConfig';
import type { SkuLocationDetails } from '@/task-service/racks/rackLocationTypes';
import { resumePutAway } from '@/task-service/tasks/ongoingTaskService';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type {
  LoaderTask,
  LoaderTaskItem,
  ScannedPutAwayItem,
  TaskLocation,
} from '@/task-service/tasks/taskTypes';
import { openingStockTasks } from '../../../pod/store/stockTasks';
import { returnToSuggestedLocation, takeNewLocation } from './new-location/changeLocation';
import {
  addLoaderOngoingItem,
  addPlacedItems,
  removeScannedItem,
  setQuantityConfirmationValues,
} from './putAwayReducer';
import { findAlternateBin, toPlaced, toReported } from './quantity/quantityRules';

const inStore = configureStore({
  reducer: rootReducer,
  middleware: (getDefault) => getDefault({ serializableCheck: false, immutableCheck: false }),
});
const loader = () => inStore.getState().Loader;

function begin(taskId: string): LoaderTask {
  const task = openingStockTasks(Date.now()).find(({ task_id }) => task_id === taskId);
  if (!task) throw new Error(`There is no ${taskId}`);
  inStore.dispatch(resumePutAway(task));
  return task;
}

describe('when the first item changes its bin', () => {
  const NEW_BIN = 'A-04-01';
  const binsOfTask = () => getTaskItems(loader().ongoingTask).map((item) => item.primary_location);

  function takeNewBin(locationId = NEW_BIN) {
    const [first] = getTaskItems(loader().ongoingTask);
    if (!first) throw new Error('No put-away is in hand');
    const details = { location: { locationId, qrCode: locationId, rank: 0 } } as SkuLocationDetails;
    inStore.dispatch(takeNewLocation(first.sku_id, details, false));
  }
  const goBack = () => inStore.dispatch(returnToSuggestedLocation());

  function reportDamaged(name: string, units: number) {
    const item = loader().scannedItems.find((entry) => entry.name === name);
    if (!item) throw new Error(`There is no ${name}`);
    const sound = (item.total_quantity ?? 0) - units;
    const handled = sound > 0 ? toPlaced(item, sound) : item;
    inStore.dispatch(sound > 0 ? addPlacedItems(handled) : removeScannedItem(item.sku_id));
    const report = toReported(handled, units, 'Item(s) damaged', true);
    inStore.dispatch(setQuantityConfirmationValues(handled, [], undefined, report));
  }

  beforeEach(() => {
    inStore.dispatch({ type: 'CLEAR_ALL' });
    begin('T-5006-4');
  });

  test('what was reported stays so, once, there and back', () => {
    reportDamaged('Cheese Slices', 12);
    const [suggested, , otherBatch] = binsOfTask();
    takeNewBin();
    reportDamaged('Salted Butter', 8);
    goBack();
    expect(loader().scannedItems.map(({ primary_location }) => primary_location)).toMatchObject([
      { location_id: otherBatch?.location_id },
    ]);
    expect(binsOfTask().map((bin) => bin?.damaged ?? 0)).toEqual([8, 12, 0]);
    expect(loader().skippedItems.map(({ primary_location }) => primary_location)).toMatchObject([
      { location_id: suggested?.location_id, damaged: 8, reason: 'Item(s) damaged' },
      { damaged: 12 },
    ]);
  });

  test('once units are placed they stay, and the chosen bin with them', () => {
    takeNewBin();
    reportDamaged('Salted Butter', 3);
    goBack();
    expect(loader().placedItems).toMatchObject([{ name: 'Salted Butter', total_quantity: 5 }]);
    expect(binsOfTask()[0]).toMatchObject({ location_id: NEW_BIN, damaged: 3, quantity_at_bin: 5 });
  });

  test('a bin that is given up keeps no units, also where it was one of the alternates', () => {
    const task = loader().ongoingTask as LoaderTask;
    const [first, ...others] = getTaskItems(task);
    const alternate = { location_id: NEW_BIN, location_qr_code: NEW_BIN, capacity: 50, rank: 1 };
    const withAlternate = { ...(first as LoaderTaskItem), alternate_location: [alternate] };
    inStore.dispatch(addLoaderOngoingItem(withTaskItems(task, [withAlternate, ...others])));
    takeNewBin();
    reportDamaged('Salted Butter', 8);
    goBack();
    const [butter] = getTaskItems(loader().ongoingTask);
    expect(butter?.alternate_location).toMatchObject([{ ...alternate, quantity_at_bin: 0, damaged: 0 }]);
  });

  test('a second new bin doesn’t take the place of the suggested one', () => {
    const [suggested] = binsOfTask();
    takeNewBin();
    takeNewBin('A-04-02');
    goBack();
    expect(binsOfTask()[0]?.location_id).toBe(suggested?.location_id);
    expect(getTaskItems(loader().ongoingTask)[0]?.overridePrimaryLocation).toBeUndefined();
  });
});

test('units left over go to a free bin that has capacity and a label, also those of an item without an expiry date', () => {
  const bin = (location_id: string, capacity: number): TaskLocation => ({
    location_id,
    location_qr_code: location_id,
    capacity,
    rank: 1,
  });
  const task = begin('T-5006-1');
  const [item] = loader().scannedItems;
  if (!item) throw new Error('There is nothing to place');
  const findBin = (entry: ScannedPutAwayItem, ...bins: TaskLocation[]) => {
    const listed = { ...entry, sku_id: entry.copyFromSkuId, alternate_location: bins };
    return findAlternateBin(withTaskItems(task, [listed]), entry)?.location_id;
  };
  expect(findBin(item, bin('S-1', 0), bin('S-2', 9))).toBe('S-2');
  expect(findBin(item, bin('S-1', 0))).toBeUndefined();
  expect(findBin(item, { ...bin('S-1', 9), location_qr_code: '' })).toBeUndefined();
  expect(findBin({ ...item, expiry_date: null }, bin('S-2', 9))).toBe('S-2');
});

test('units that an earlier version saved on their way to another bin are placed there', async () => {
  const curd = { name: 'Plain Curd', variant: '400 g', images: [], barcode: [], batch_id: 'B-1', price: 45 };
  const dated = { ...curd, expiry_date: '2027-01-11' };
  const front = { location_id: 'A-01-03', location_qr_code: 'A-01-03', capacity: 20, quantity_at_bin: 5 };
  const storage = { location_id: 'S-02-02', location_qr_code: 'S-02-02', capacity: 50 };
  const item = {
    ...dated,
    sku_id: '10103',
    total_quantity: 12,
    primary_location: { ...front, is_processed: true },
    alternate_location: [storage],
  };
  const left = { ...dated, copyFromSkuId: '10103', total_quantity: 7, primary_location: storage };
  const saved = {
    ongoingTask: { task_id: 'T', job_id: 'J', version: 1, task_info: { sku_info: [item] } },
    scannedItems: [{ ...left, sku_id: 'S-02-02,10103,2027-01-11,B-1' }],
  };
  const fields = Object.entries(saved).map(([field, value]) => [field, JSON.stringify(value)]);
  await keyValueStore.setItem('persist:root', JSON.stringify(Object.fromEntries(fields)));

  const { store, persistor } = storeConfig();
  while (!persistor.getState().bootstrapped) await new Promise((resolve) => setTimeout(resolve, 1));
  const [waiting] = store.getState().Loader.scannedItems;
  if (!waiting) throw new Error('There is nothing to place');
  store.dispatch(setQuantityConfirmationValues(toPlaced(waiting, 7), []));
  persistor.pause();
  expect(getTaskItems(store.getState().Loader.ongoingTask)).toMatchObject([
    { primary_location: { quantity_at_bin: 5 }, alternate_location: [{ quantity_at_bin: 7 }] },
  ]);
});

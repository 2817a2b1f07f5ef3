import { configureStore } from '@reduxjs/toolkit';
import rootReducer from '@/core/store/rootReducer';
import {
  addPlacedItems,
  removeScannedItem,
  setQuantityConfirmationValues,
} from '@/features/loader/loaderActions';
import type { SkuLocationDetails } from '@/features/loader/racks/rackLocationTypes';
import { resumePutAway } from '@/features/loader/tasks/ongoingTaskService';
import { getTaskItems, withTaskItems } from '@/features/loader/tasks/taskRecords';
import type { LoaderTask, TaskLocation } from '@/features/loader/tasks/taskTypes';
import { openingStockTasks } from '../../../pod/store/stockTasks';
import { PutAwayAddNewLocationHelper } from './new-location/putAwayAddNewLocationHelper';
import { PutAwayItemScreenHelper } from './putAwayItemScreenHelper';
import { findAlternateBin, toPlaced, toReported } from './quantity/quantityRules';
import { rebuildPutAway } from './rebuildPutAway';

jest.mock('@/platform/hostModules');
jest.mock('@/platform/performanceMonitor');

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
  const waiting = () => loader().scannedItems.map(({ name, total_quantity }) => [name, total_quantity]);

  function takeNewBin(): () => void {
    const task = loader().ongoingTask;
    const [first] = getTaskItems(task);
    const suggested = first?.primary_location;
    if (!task || !suggested) throw new Error('No put-away is in hand');
    const details = { location: { locationId: NEW_BIN, qrCode: NEW_BIN, rank: 0 } } as SkuLocationDetails;
    inStore.dispatch(
      rebuildPutAway(
        PutAwayAddNewLocationHelper.modifyTaskObjForOngoingPutAway(task, first.sku_id, details, 200, false),
      ),
    );
    return () =>
      inStore.dispatch(
        rebuildPutAway(
          PutAwayItemScreenHelper.getOngoingPutAwayTaskDetails(loader().ongoingTask ?? task, suggested),
        ),
      );
  }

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
    const goBack = takeNewBin();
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

  test('the units beside the reported ones wait again', () => {
    const goBack = takeNewBin();
    reportDamaged('Salted Butter', 3);
    goBack();
    expect(waiting()).toContainEqual(['Salted Butter', 5]);
    expect(binsOfTask()[0]).toMatchObject({ damaged: 3, quantity_at_bin: 0 });
  });
});

test('a bin without capacity is no place for the units left over', () => {
  const bin = (location_id: string, capacity: number): TaskLocation => ({
    location_id,
    location_qr_code: location_id,
    capacity,
    rank: 1,
  });
  const task = begin('T-5006-1');
  const [item] = loader().scannedItems;
  if (!item) throw new Error('There is nothing to place');
  const withBins = (...bins: TaskLocation[]) =>
    withTaskItems(task, [
      { ...getTaskItems(task)[0], ...item, sku_id: item.copyFromSkuId, alternate_location: bins },
    ]);
  expect(findAlternateBin(withBins(bin('S-1', 0), bin('S-2', 9)), item)?.location_id).toBe('S-2');
  expect(findAlternateBin(withBins(bin('S-1', 0)), item)).toBeNull();
});

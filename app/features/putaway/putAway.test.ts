import { configureStore } from '@reduxjs/toolkit';
import rootReducer from '@/core/store/rootReducer';
import { removeScannedItem, setQuantityConfirmationValues } from '@/features/loader/loaderActions';
import { resumePutAway } from '@/features/loader/ongoingTaskService';
import { getTaskItems, withTaskItems } from '@/features/loader/taskRecords';
import type { LoaderTask, TaskLocation } from '@/features/loader/taskTypes';
import { openingStockTasks } from '../../../pod/store/stockTasks';
import { findAlternateBin, toReported } from './quantity/quantityRules';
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

test('an item reported missing stays so when another one gets a new bin', () => {
  const task = begin('T-5006-4');
  const cheese = loader().scannedItems.find(({ name }) => name === 'Cheese Slices');
  if (!cheese) throw new Error('There is no cheese');
  const entry = toReported(cheese, 12, 'Item(s) missing');
  inStore.dispatch(removeScannedItem(cheese.sku_id));
  inStore.dispatch(setQuantityConfirmationValues(entry, [], undefined, entry));

  inStore.dispatch(rebuildPutAway(loader().ongoingTask ?? task));
  expect(loader().scannedItems.map(({ name }) => name)).toEqual(['Salted Butter', 'Salted Butter']);
  expect(loader().skippedItems.map(({ primary_location }) => primary_location.pilferage)).toEqual([12]);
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

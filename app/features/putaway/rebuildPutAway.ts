import type { AppThunk } from '@/core/store/store';
import {
  addLoaderOngoingItem,
  createScannedItems,
  setQuantityConfirmationValues,
} from '@/task-service/loaderActions';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import { createScannedItemsFromLoaderTaskItem } from '@/task-service/tasks/taskRules';
import type { LoaderTask, ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import { isEntryAt, withoutCounts } from './putAwayRules';

/** Parts a fresh entry into the units that were reported before and those that wait for their place. */
function applyReport(entry: ScannedPutAwayItem, report: ScannedPutAwayItem | undefined) {
  if (!report) return { waiting: entry };
  const { damaged, pilferage, reason } = report.primary_location;
  const left = (entry.total_quantity ?? 0) - (damaged ?? 0) - (pilferage ?? 0);
  return {
    waiting: left > 0 ? { ...entry, total_quantity: left } : undefined,
    reported: { ...entry, primary_location: { ...entry.primary_location, damaged, pilferage, reason } },
  };
}

/** Begins the put-away anew, now that its bins have changed. What was reported damaged or missing stays reported. */
export const rebuildPutAway =
  (task: LoaderTask): AppThunk =>
  (dispatch, getState) => {
    const { skippedItems } = getState().Loader;
    const items = getTaskItems(task).map((item) => ({
      ...item,
      primary_location: item.primary_location && withoutCounts(item.primary_location),
      alternate_location: item.alternate_location?.map(withoutCounts),
    }));
    const entries = createScannedItemsFromLoaderTaskItem(items).map((entry, position) =>
      applyReport(entry, skippedItems.find(isEntryAt(position))),
    );
    dispatch(createScannedItems(entries.flatMap(({ waiting }) => waiting ?? [])));
    dispatch(addLoaderOngoingItem(withTaskItems(task, items)));
    for (const { reported } of entries) {
      if (reported) dispatch(setQuantityConfirmationValues(reported, [], undefined, reported));
    }
  };

import type { AppThunk } from '@/core/store/store';
import { getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import { createScannedItemsFromLoaderTaskItem } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { addLoaderOngoingItem, createScannedItems, setQuantityConfirmationValues } from './putAwayReducer';
import { isEntryAt, withoutCounts } from './putAwayRules';

/** Begins a put-away anew with changed bins. Reported items stay reported; placed ones would be lost. */
export const rebuildPutAway =
  (task: LoaderTask): AppThunk =>
  (dispatch, getState) => {
    const { skippedItems } = getState().Loader;
    const items = getTaskItems(task).map((item) => ({
      ...item,
      primary_location: item.primary_location && withoutCounts(item.primary_location),
      alternate_location: item.alternate_location?.map(withoutCounts),
    }));
    const reportOf = (position: number) => skippedItems.find(isEntryAt(position))?.primary_location;
    const entries = createScannedItemsFromLoaderTaskItem(items);
    dispatch(createScannedItems(entries.filter((_entry, position) => !reportOf(position))));
    dispatch(addLoaderOngoingItem(withTaskItems(task, items)));
    entries.forEach((entry, position) => {
      const report = reportOf(position);
      if (!report) return;
      const { damaged, pilferage, reason } = report;
      const reported = {
        ...entry,
        primary_location: { ...entry.primary_location, damaged, pilferage, reason },
      };
      dispatch(setQuantityConfirmationValues(reported, [], undefined, reported));
    });
  };

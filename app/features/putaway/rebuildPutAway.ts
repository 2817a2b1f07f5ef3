import type { AppThunk } from '@/core/store/store';
import { addLoaderOngoingItem, addSkippedItems, createScannedItems } from '@/features/loader/loaderActions';
import { getTaskItems } from '@/features/loader/taskRecords';
import { createScannedItemsFromLoaderTaskItem } from '@/features/loader/taskRules';
import type { LoaderTask } from '@/features/loader/taskTypes';

/** Begins the put-away anew, now that its bins have changed. What was reported damaged or missing stays reported. */
export const rebuildPutAway =
  (task: LoaderTask): AppThunk =>
  (dispatch, getState) => {
    const reported = getState().Loader.skippedItems;
    dispatch(createScannedItems(createScannedItemsFromLoaderTaskItem(getTaskItems(task))));
    for (const item of reported) dispatch(addSkippedItems(item));
    dispatch(addLoaderOngoingItem(task));
  };

import type { AppThunk } from '@/core/store/store';
import type { SkuLocationDetails } from '@/task-service/racks/rackLocationTypes';
import { addSelectedSkuLocationByQRCodeForRackManagement } from '@/task-service/racks/rackManagementReducer';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { setLoaderInitialPrimaryLocation } from '../putAwayReducer';
import { withoutCounts } from '../putAwayRules';
import { rebuildPutAway } from '../rebuildPutAway';
import { PutAwayAddNewLocationHelper } from './putAwayAddNewLocationHelper';
import { PutAwayItemScreenHelper } from './putAwayItemScreenHelper';

/** Gives the first item of the put-away in hand a bin that the loader chose. Returns the task as it is then. */
export const takeNewLocation =
  (skuId: string, details: SkuLocationDetails, isAlreadyMapped: boolean): AppThunk<LoaderTask | null> =>
  (dispatch, getState) => {
    const { ongoingTask, ongoingPutAwayInitialPrimaryLocation, putAwayDefaultCapacity } = getState().Loader;
    if (!ongoingTask) return null;
    const [item] = getTaskItems(ongoingTask);
    // The reported units move to the new bin, so the suggested one is kept without counts.
    const current = item?.primary_location ? withoutCounts(item.primary_location) : null;
    // If the loader has changed the bin before, the current one isn't the suggested one.
    const suggested = item?.overridePrimaryLocation ? ongoingPutAwayInitialPrimaryLocation : current;
    const task = PutAwayAddNewLocationHelper.modifyTaskObjForOngoingPutAway(
      ongoingTask,
      skuId,
      details,
      putAwayDefaultCapacity,
      isAlreadyMapped,
    );
    dispatch(setLoaderInitialPrimaryLocation(suggested));
    dispatch(rebuildPutAway(task));
    return task;
  };

/**
 * Gives the item its suggested bin back. The chosen bin stays if the suggested one isn't known, and once
 * units are placed: the put-away would begin anew without them.
 */
export const returnToSuggestedLocation = (): AppThunk => (dispatch, getState) => {
  const { ongoingTask, ongoingPutAwayInitialPrimaryLocation: suggested, placedItems } = getState().Loader;
  if (!ongoingTask || !suggested || placedItems.length > 0) return;
  dispatch(rebuildPutAway(PutAwayItemScreenHelper.getOngoingPutAwayTaskDetails(ongoingTask, suggested)));
  dispatch(addSelectedSkuLocationByQRCodeForRackManagement(null));
  dispatch(setLoaderInitialPrimaryLocation(null));
};

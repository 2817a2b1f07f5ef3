import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useClose } from '@/core/navigation/useCloseScreen';
import type { Live } from '@/core/requests/useRequest';
import { fetchLocationsWithSKUForRackMapping } from '@/task-service/racks/rackLocationService';
import type { RackNextAction } from '@/task-service/racks/rackLocationTypes';
import { addGlobalAction } from '@/task-service/racks/rackManagementReducer';
import { useRackManagementViewModel } from './useRackManagementViewModel';

/**
 * What it gives is called once the back end has changed the item's locations. The review then tells of it, also to a
 * manager who didn't wait for the answer; whoever did goes on with `goOn`, or back to the review.
 */
export function useOutcome() {
  const navigation = useNavigationWrapper();
  const close = useClose();
  const { dispatch, tid, storeId, skuId } = useRackManagementViewModel();

  return (live: Live, outcome: RackNextAction, goOn: () => void = close) => {
    dispatch((_dispatch, getState) => {
      const { scannedSku, nextAction } = getState().RackManagementFlow;
      if (scannedSku?.sku_id !== skuId) return;
      const isRemovalPending = nextAction?.type === 'NEXT_ACTION_RACK_MANAGEMENT_REMOVE_LOCATION';
      if (!isRemovalPending || outcome.type === 'RACK_MANAGEMENT_LOCATION_REMOVED') {
        dispatch(addGlobalAction(outcome));
      }
      // The review reads the locations as it comes to the front, which was too early for a manager who has left.
      if (!navigation.isFocused()) dispatch(fetchLocationsWithSKUForRackMapping(tid, storeId, skuId));
    });
    live(goOn)();
  };
}

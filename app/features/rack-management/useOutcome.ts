import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useClose } from '@/core/navigation/useCloseScreen';
import type { Live } from '@/core/requests/useRequest';
import { fetchLocationsWithSKUForRackMapping } from '@/task-service/racks/rackLocationService';
import type { RackNextAction } from '@/task-service/racks/rackLocationTypes';
import { addGlobalAction } from '@/task-service/racks/rackManagementReducer';
import { useRackManagementViewModel } from './useRackManagementViewModel';

/**
 * Returns a function to call once the back end has changed the item's locations. It makes the review show the
 * outcome. While a location is being emptied to be removed, only its removal counts as one. If the manager is
 * still on the screen, `goOn` runs, by default back to the review.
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
      // The review reads the locations when it comes to the front. If the manager has left this screen, that
      // may have been too early, so they are read again.
      if (!navigation.isFocused()) dispatch(fetchLocationsWithSKUForRackMapping(tid, storeId, skuId));
    });
    live(goOn)();
  };
}

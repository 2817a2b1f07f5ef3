import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { fetchLocationsWithSKUForRackMapping } from '@/features/loader/racks/rackLocationService';
import { useRackManagementViewModel } from './useRackManagementViewModel';

/**
 * What it gives is called once the back end has changed the item's locations. The review reads them whenever it comes
 * to the front, which was too early only for a manager who didn't wait for the answer.
 */
export function useReadBack() {
  const navigation = useNavigationWrapper();
  const { dispatch, tid, storeId, skuId } = useRackManagementViewModel();
  return () => {
    if (!navigation.isFocused()) dispatch(fetchLocationsWithSKUForRackMapping(tid, storeId, skuId));
  };
}

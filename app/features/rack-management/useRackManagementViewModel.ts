import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { RackNextAction } from '@/task-service/racks/rackLocationTypes';
import { addGlobalAction } from '@/task-service/racks/rackManagementReducer';
import { getStoreSubTitle } from './rackManagementRules';

/** The item whose locations a manager looks after, and the store it lies in. */
export function useRackManagementViewModel() {
  const dispatch = useDispatchWrapper();
  const { tid, storeId, storeInfo } = useSelectorWrapper(({ Auth }) => Auth);
  const {
    scannedSku,
    scannedSkuLocations,
    isScannedSkuLocationsApiFailed,
    nextAction,
    maxAllowedAddLocationRange,
  } = useSelectorWrapper(({ RackManagementFlow }) => RackManagementFlow);
  return {
    dispatch,
    tid,
    storeId,
    storeSubTitle: getStoreSubTitle(storeId, storeInfo),
    scannedSku,
    skuId: scannedSku?.sku_id ?? '',
    locations: scannedSkuLocations,
    skuMetadata: scannedSkuLocations?.skuMetadata,
    haveLocationsFailed: isScannedSkuLocationsApiFailed,
    maxAllowedAddLocationRange,
    nextAction,
    setNextAction: (action: RackNextAction) => dispatch(addGlobalAction(action)),
  };
}

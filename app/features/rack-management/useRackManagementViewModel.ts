import { useCallback } from 'react';
import { useDispatchWrapper, useSelectorWrapper } from '@/components/theme/storeHooks';
import type { RackNextAction } from '@/features/loader/rackLocationTypes';
import { addGlobalAction } from '@/features/loader/rackManagementActions';
import { getStoreSubTitle } from './rackManagementRules';

/** The item whose locations a manager looks after, and the store it lies in. */
export function useRackManagementViewModel() {
  const dispatch = useDispatchWrapper();
  const { tid, storeId, storeInfo } = useSelectorWrapper(({ Auth }) => Auth);
  const { scannedSku, scannedSkuLocations, isScannedSkuLocationsApiFailed, nextAction } = useSelectorWrapper(
    ({ RackManagementFlow }) => RackManagementFlow,
  );
  const setNextAction = useCallback(
    (action: RackNextAction) => {
      dispatch(addGlobalAction(action));
    },
    [dispatch],
  );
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
    nextAction,
    setNextAction,
  };
}

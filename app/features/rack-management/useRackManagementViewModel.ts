import { useCallback } from 'react';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { RackNextAction } from '@/features/loader/racks/rackLocationTypes';
import { addGlobalAction } from '@/features/loader/racks/rackManagementActions';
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
  const skuId = scannedSku?.sku_id ?? '';
  // A late outcome is this item's, not that of one scanned since.
  const setNextAction = useCallback(
    (action: RackNextAction) =>
      dispatch((_dispatch, getState) => {
        if (getState().RackManagementFlow.scannedSku?.sku_id === skuId) dispatch(addGlobalAction(action));
      }),
    [dispatch, skuId],
  );
  return {
    dispatch,
    tid,
    storeId,
    storeSubTitle: getStoreSubTitle(storeId, storeInfo),
    scannedSku,
    skuId,
    locations: scannedSkuLocations,
    skuMetadata: scannedSkuLocations?.skuMetadata,
    haveLocationsFailed: isScannedSkuLocationsApiFailed,
    maxAllowedAddLocationRange,
    nextAction,
    setNextAction,
  };
}

import { ActionTypes } from '@/core/store/actionTypes';
import type { AppThunk } from '@/core/store/store';
import { dispatchAndLog } from '@/core/utils/commonUtils';
import type { RackNextAction, SkuLocationDetails, SkuLocationInventory } from './rackLocationTypes';
import type { RackManagementAction } from './rackManagementReducer';
import type { SkuInfo } from './skuTypes';

const run =
  (action: RackManagementAction): AppThunk =>
  (dispatch) =>
    dispatchAndLog(dispatch, action);

export const addSelectedSkuForRackManagement = (scannedSku: SkuInfo) =>
  run({ type: ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU, payload: { scannedSku } });

export const addSelectedSkuLocationsForRackManagement = (
  scannedSkuLocations: SkuLocationInventory | null,
  apiFailed: boolean,
) =>
  run({
    type: ActionTypes.ADD_RACK_MANAGEMENT_SCANNED_SKU_LOCATIONS,
    payload: { scannedSkuLocations, apiFailed },
  });

export const addGlobalAction = (nextAction: RackNextAction) =>
  run({ type: ActionTypes.GLOBAL_RACK_FEATURE_ACTION, payload: { nextAction } });

export const addSelectedSkuLocationByQRCodeForRackManagement = (
  selectedSkulocationByQRCode: SkuLocationDetails | null,
) =>
  run({
    type: ActionTypes.ADD_RACK_MANAGEMENT_SKU_LOCATION_BY_QR_CODE,
    payload: { selectedSkulocationByQRCode },
  });

export const addAllowedRangeForAddingRacklocations = (maxAllowedAddLocationRange: number) =>
  run({
    type: ActionTypes.ADD_RACK_MANAGEMENT_ALLOWED_LOCATIONS_RANGE,
    payload: { maxAllowedAddLocationRange },
  });

import {
  RackQrErrorCode,
  type SkuLocationDetails,
  type SkuLocationMapping,
} from '@/task-service/racks/rackLocationTypes';
import {
  getLocationIdFromScannedText,
  getStoreIdFromScannedText,
  isLocationValid,
} from '../rackManagementRules';

/** What is wrong with the label of a location that holds units without a mapping, if anything. */
export function findLabelFault(
  text: string,
  storeId: string,
  locationId: string,
): RackQrErrorCode | undefined {
  if (!isLocationValid(text) || getLocationIdFromScannedText(text) !== locationId) {
    return RackQrErrorCode.LOCATION_ERROR_UNKNOWN_LOCATION;
  }
  return getStoreIdFromScannedText(text) === String(storeId)
    ? undefined
    : RackQrErrorCode.LOCATION_ERROR_ANOTHER_STORE;
}

export function toLocationDetails(
  skuId: string,
  storeId: string,
  qrCode: string,
  locationId: string,
  mapping?: SkuLocationMapping | null,
): SkuLocationDetails {
  const [aisle = '', rack = '', bin = ''] = locationId.split('-');
  return {
    skuId,
    storeId,
    location: {
      rank: Number(mapping?.rank) || 0,
      capacity: Number(mapping?.capacity) || 0,
      locationId,
      qrCode,
      aisle,
      rack,
      bin,
      primaryFcOperationType: '',
    },
  };
}

import { strLowerAndRemoveSpaces } from '@/core/utils/stringUtils';
import type { ReviewSku } from '@/features/reviews/types';
import type {
  AddRackMappingRequest,
  MappedSku,
  SkuLocationDetails,
  SkuLocationInventory,
  StoreLocation,
} from './rackLocationTypes';
import type { DynamicShelfLifeSku } from './skuTypes';

type Label = string | null | undefined;

const readLabel = (label: Label) => strLowerAndRemoveSpaces(label ?? '');

/**
 * Whether a scanned label belongs to a place of a task. If the text of the place's label isn't known, any
 * label is accepted that isn't one of the task's `others`. Otherwise the worker could not go on.
 */
export function isLabelOf(place: Label, scan: string, others: readonly Label[]) {
  const scanned = readLabel(scan);
  const isScanned = (label: Label) => readLabel(label) === scanned;
  return readLabel(place) ? isScanned(place) : scanned !== '' && !others.some(isScanned);
}

/** Pairs a SKU with a looked-up location; `mappings` are the lookup's entries for this SKU. */
export const getLocationDetailsForSelectedSkuMapping = (
  skuId: string,
  storeId: string,
  mappings: readonly MappedSku[],
  defaultCapacity: number | null,
  location?: StoreLocation | null,
): SkuLocationDetails => ({
  skuId,
  storeId,
  location: {
    aisle: location?.aisle ?? '',
    rack: location?.rack ?? '',
    bin: location?.bin ?? '',
    qrCode: location?.qrCode ?? '',
    rank: location?.rank ?? 0,
    locationId: location?.locationId ?? '',
    capacity: mappings[0] ? mappings[0].location?.capacity : defaultCapacity,
    primaryFcOperationType: location?.primaryFcOperationType ?? '',
  },
});

/** New mappings rank behind those that the back end made. */
const NEW_MAPPING_RANK = 1000;

export const generateAddRackLocationRequest = ({
  skuId,
  storeId,
  location,
}: SkuLocationDetails): AddRackMappingRequest => ({
  skuId,
  locationId: location.locationId,
  locationRank: NEW_MAPPING_RANK,
  qrCode: location.qrCode,
  capacity: Number(location.capacity) || 0,
  location: { aisle: location.aisle, rack: location.rack, bin: location.bin },
  storeId: Number(storeId),
  updatedAt: Math.floor(Date.now() / 1000),
});

function maskField<Data extends object>(data: Data, path: readonly string[], mask: string): Data {
  const [key, ...deeper] = path;
  if (key === undefined || !(key in data)) return data;
  if (deeper.length === 0) return { ...data, [key]: mask };
  const value: unknown = Reflect.get(data, key);
  if (typeof value !== 'object' || value === null) return data;
  return { ...data, [key]: maskField(value, deeper, mask) };
}

/** A copy in which the fields at these paths, such as "locationDetails.total", read as the mask. */
export const transformDataWithMaskedValues = <Data extends object>(
  data: Data,
  paths: readonly string[],
  mask?: string,
): Data => paths.reduce((masked, path) => maskField(masked, path.split('.'), mask || 'XX'), data);

/** Some stores hide their inventory numbers from the workers: these then read "XX". */
export function maskHiddenInventory(inventory: SkuLocationInventory): SkuLocationInventory {
  const { locationDetails } = inventory;
  if (!locationDetails?.shouldMaskData) return inventory;
  return {
    ...inventory,
    locationDetails: {
      ...transformDataWithMaskedValues(locationDetails, ['totalPhysicalInventory']),
      locationMappings: locationDetails.locationMappings?.map((mapping) =>
        transformDataWithMaskedValues(mapping, ['physicalInventory', 'availableSpace']),
      ),
    },
  };
}

export const convertItemReviewSkuToDynamicShelfLifeSkuInfo = ({
  itemData,
}: ReviewSku): DynamicShelfLifeSku => ({
  id: itemData.skuId,
  variant: itemData.variant ?? '',
  barCodes: itemData.barcode,
  images: itemData.images,
  price: itemData.price,
  expiryDate: itemData.expiryDate,
  attributes: {
    productName: itemData.name,
    productShortDescription: itemData.description,
    quantity: itemData.totalQuantity?.toString(),
  },
});

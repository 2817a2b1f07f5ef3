import type { StoreInfo } from '@/core/session/authTypes';
import type {
  RackLocation,
  SkuLocationInventory,
  SkuLocationMapping,
} from '@/task-service/racks/rackLocationTypes';
import type { DynamicShelfLifeSku, SkuInfo } from '@/task-service/racks/skuTypes';

export function getStoreSubTitle(storeId: string, stores: readonly StoreInfo[] | undefined): string {
  const name = stores?.[0]?.name;
  return name ? `${storeId}, ${name}` : storeId;
}

/** Hidden numbers come as a text, such as "XX", and stay as they are. None and 0 read as `ifNone`. */
export const formatUnits = (units: number | string | null | undefined, ifNone: string): string =>
  typeof units === 'number' && units !== 0 ? units.toLocaleString('en-IN') : String(units || ifNone);

interface LocationLabel {
  storeId: string;
  locationId: string;
}

const NO_LABEL: LocationLabel = { storeId: '', locationId: '' };

/** Reads "<store> AISLE <aisle> RACK <rack> BIN <bin>", with exactly one blank between the words. */
function readLabel(text: string): LocationLabel {
  const words = text.split(' ');
  const [storeId = '', aisleWord, aisle, rackWord, rack, binWord, bin] = words;
  const isLabel = words.length === 7 && aisleWord === 'AISLE' && rackWord === 'RACK' && binWord === 'BIN';
  return isLabel ? { storeId, locationId: `${aisle}-${rack}-${bin}` } : NO_LABEL;
}

export const isLocationValid = (text: string): boolean => readLabel(text) !== NO_LABEL;

export const getLocationIdFromScannedText = (text: string): string => readLabel(text).locationId;

export const getStoreIdFromScannedText = (text: string): string => readLabel(text).storeId;

export const getFormattedRackLocations = ({ aisle, rack, bin }: RackLocation): string =>
  [aisle, rack, bin].join(' - ');

export const allowedRangeToAddRackLocationsExceed = (
  maximum: number,
  mappings: readonly SkuLocationMapping[],
): boolean => mappings.length >= maximum;

export const getSelectedLocationMapping = (
  inventory: SkuLocationInventory | null | undefined,
  locationId: string,
): SkuLocationMapping | null =>
  inventory?.locationDetails?.locationMappings
    ?.filter((mapping) => mapping.locationId === locationId)
    .at(-1) ?? null;

export const convertDynamicShelfLifeSkuToSkuInfo = (sku: DynamicShelfLifeSku): SkuInfo => ({
  sku_id: sku.id,
  name: sku.attributes?.productName ?? '',
  description: sku.attributes?.productShortDescription ?? '',
  variant: sku.variant,
  total_quantity: Number(sku.attributes?.quantity ?? undefined),
  expiry_date: '',
  barcode: sku.barCodes ?? [],
  images: sku.images ?? [],
  price: sku.price,
  perishable: false,
  primary_location: { location_id: '', location_qr_code: '' },
});

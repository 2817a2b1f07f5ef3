import { sumOver } from '@/core/utils/sumOver';
import type { LocationBatch } from '@/task-service/racks/rackLocationTypes';
import { DAY, isoDate } from './dates';
import { binAt } from './locations';
import { PRODUCTS, type Product } from './products';

/** What lies of one product in one bin. */
export interface Shelf {
  locationId: string;
  capacity: number;
  /** Units can lie in a bin that the product has no mapping to. */
  isMapped: boolean;
  batches: LocationBatch[];
}

/** The bins of every product, by its SKU id. */
export type Shelves = Record<string, Shelf[]>;

/** Storage bins, by product, for what doesn't fit into the product's own bin. */
const STORAGE: Record<string, string> = {
  'Full Cream Milk': 'S-02-01',
  'Plain Curd': 'S-02-02',
  Paneer: 'S-02-03',
  'Spring Water': 'S-01-01',
  Cola: 'S-01-02',
  'Basmati Rice': 'S-01-03',
};

/** Goods that never expire. Their bins hold one batch without a date. */
const UNDATED = ['Kitchen Towels'];

const shelf = (locationId: string, capacity: number, batches: [expiry: string, units: number][]): Shelf => ({
  locationId,
  capacity,
  isMapped: true,
  batches: batches.map(([expiry, units]) => ({ expiry, units, version: 1 })),
});

export const openingShelves = (now: number): Shelves =>
  Object.fromEntries(
    PRODUCTS.map((product, index) => {
      const expiresIn = (share: number) => isoDate(now + Math.ceil(product.shelfLifeDays * share) * DAY);
      const dated: [string, number][] = [
        [expiresIn(0.4), 3 + (index % 5)],
        [expiresIn(0.8), 6 + (index % 7)],
      ];
      const front = shelf(product.locationId, 40, UNDATED.includes(product.name) ? [['', 12]] : dated);
      const storage = STORAGE[product.name];
      return [product.skuId, storage ? [front, shelf(storage, 50, [[expiresIn(0.9), 24]])] : [front]];
    }),
  );

export const unitsOn = ({ batches }: Shelf) => sumOver(batches, ({ units }) => units);

/** Adds units to a bin, or takes them out with a negative number. */
export function changeUnits(
  shelves: Shelves,
  skuId: string,
  locationId: string,
  expiry: string,
  units: number,
) {
  shelves[skuId] ??= [];
  const ofSku = shelves[skuId];
  let place = ofSku.find((candidate) => candidate.locationId === locationId);
  if (!place) {
    place = { locationId, capacity: 0, isMapped: false, batches: [] };
    ofSku.push(place);
  }
  const batch = place.batches.find((candidate) => candidate.expiry === expiry);
  if (batch) Object.assign(batch, { units: batch.units + units, version: batch.version + 1 });
  else place.batches.push({ expiry, units, version: 1 });
  place.batches = place.batches.filter((candidate) => candidate.units > 0);
}

/** Dairy and frozen goods lie in aisles A and H; storage rack 2 is cooled too. */
const isColdBin = (locationId: string) => /^(A-|H-|S-02-)/.test(locationId);

/** Why a product may not lie in a bin, if so. */
export function mappingFault(product: Product, locationId: string) {
  if (product.isCold && !isColdBin(locationId)) return `${product.name} must stay cold`;
  if (!product.isCold && isColdBin(locationId)) return `${locationId} is for cold items only`;
  return undefined;
}

/** Every aisle has four racks of three bins. */
const isBin = (locationId: string) => /^[A-HJS]-0[1-4]-0[1-3]$/.test(locationId);

/** The bin whose label reads so, in this store or in another one. */
export function readLabel(qrCode: string) {
  const [, storeId, aisle, rack, bin] =
    /^(\d+) AISLE (\w+) RACK (\w+) BIN (\w+)$/i.exec(qrCode.trim().toUpperCase()) ?? [];
  const locationId = [aisle, rack, bin].join('-');
  return storeId && isBin(locationId) ? { ...binAt(locationId), storeId } : undefined;
}

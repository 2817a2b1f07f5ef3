import type { Code } from './domain';
import { binAt } from './store/locations';
import type { Product } from './store/products';
import { mappingFault } from './store/racks';

/** Lines of the scanner's list that several domains offer. */

const withNote = (label: string, note?: string) => (note ? `${label}, ${note}` : label);

/** Names the units of each batch: the app asks for them, and here there are no packs to count. */
export const unitsLabel = (batches: readonly (number | null | undefined)[], name = '') =>
  `${batches.join(' + ')} × ${name}`;

export const productCode = ({ barcode, name }: Product, note?: string): Code => ({
  text: barcode,
  label: withNote(name, note),
});

export const binCode = (locationId: string, note?: string): Code => ({
  text: binAt(locationId).qrCode,
  label: withNote(`Bin ${locationId}`, note),
});

/** A cold bin and a dry one, for a worker who gives the item a new location. */
export const spareBinCodes = (product?: Product) =>
  ['A-04-01', 'D-04-01'].map((locationId) =>
    binCode(
      locationId,
      product && !mappingFault(product, locationId) ? 'free for a new location' : 'not for this item',
    ),
  );

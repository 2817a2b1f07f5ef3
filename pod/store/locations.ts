import { STORE } from './stores';

/** A bin by its id: aisle, rack and bin joined by "-". */
export interface Bin {
  locationId: string;
  qrCode: string;
  aisle: string;
  rack: string;
  bin: string;
  floorLevel: number;
  rank: number;
}

/** Care products, frozen goods and electronics lie upstairs. */
const UPPER_FLOOR = ['G', 'H', 'J'];

export function binAt(locationId: string): Bin {
  const [aisle = '', rack = '', bin = ''] = locationId.split('-');
  return {
    locationId,
    aisle,
    rack,
    bin,
    qrCode: `${STORE.id} AISLE ${aisle} RACK ${rack} BIN ${bin}`,
    floorLevel: UPPER_FLOOR.includes(aisle) ? 1 : 0,
    rank: (aisle.charCodeAt(0) - 64) * 1000 + Number(rack) * 10 + Number(bin),
  };
}

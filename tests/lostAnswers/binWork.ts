import { randomUUID } from 'expo-crypto';
import { store } from '@/core/store/store';
import { getInventoryMovementInfo } from '@/features/rack-management/movement/movementRules';
import { moveInventory, removeRackLocation } from '@/features/rack-management/rackMappingService';
import { generateAddRackLocationRequest } from '@/task-service/racks/rackLocationRules';
import { addRackMappingLocationsData } from '@/task-service/racks/rackLocationService';
import type { PodState } from '../../pod/domains';
import { binAt } from '../../pod/store/locations';
import { productNamed } from '../../pod/store/products';
import { type Shelf, unitsOn } from '../../pod/store/racks';
import { STORE } from '../../pod/store/stores';
import { MANAGER, type Work } from './work';

const { skuId, locationId: HOME } = productNamed('Honey');
const BIN = 'D-04-01';
const tid = () => store.getState().Auth.tid;

const shelfAt = ({ racks }: PodState, locationId: string) =>
  racks.shelves[skuId]?.find((shelf) => shelf.locationId === locationId);

/** A manager maps a bin to an item, or removes it. The number is the bin's capacity, 0 once it is removed. */
const mapping: Work<Shelf | undefined> = {
  who: MANAGER,
  goals: [25, 0, 40],
  find: (state) => shelfAt(state, BIN),
  count: (shelf) => shelf?.capacity ?? 0,
  // A mapped bin can't get another capacity. It can only be taken away.
  isOver: (shelf, _part, capacity) => !!shelf === capacity > 0,
  report: (_seen, capacity) => {
    const location = { ...binAt(BIN), capacity, primaryFcOperationType: '' };
    return capacity
      ? addRackMappingLocationsData(
          tid(),
          generateAddRackLocationRequest({ skuId, storeId: STORE.id, location }),
        )
      : removeRackLocation(tid(), STORE.id, skuId, BIN);
  },
};

interface Bins {
  from?: Shelf;
  to?: Shelf;
  visit?: string;
}

const countUnits = (shelf?: Shelf) => (shelf ? unitsOn(shelf) : 0);
const countMoved = ({ to }: Bins) => countUnits(to);

/** The batches of 1 and 3 units that are to follow what lies in the other bin. */
function choose(bins: Bins, goal: number) {
  const rest = goal - countMoved(bins);
  return bins.from?.batches.filter(({ units }) => rest === 4 || units === rest) ?? [];
}

/** A manager moves one batch, the other, or both to another bin. */
const movement: Work<Bins> = {
  who: MANAGER,
  goals: [1, 3, 4],
  prepare: (state) => {
    const shelf = shelfAt(state, HOME);
    if (shelf) shelf.batches = [1, 3].map((units) => ({ expiry: `2027-01-0${units}`, units, version: 1 }));
  },
  find: (state) => ({ from: shelfAt(state, HOME), to: shelfAt(state, BIN) }),
  count: countMoved,
  isOver: (bins, _part, goal) => choose(bins, goal).length === 0,
  take: async (bins) => {
    const data = { ...bins, visit: randomUUID() };
    return { status: 200, url: '', data: { statusCode: 0, data } };
  },
  report: (bins, goal) => {
    const inventoryMovementInfo = getInventoryMovementInfo(choose(bins, goal), HOME, BIN);
    const before = { from: countUnits(bins.from), to: countUnits(bins.to) };
    return moveInventory(tid(), STORE.id, bins.visit ?? '', { skuId, inventoryMovementInfo }, before);
  },
  isUnguarded: true,
};

export const BIN_WORK: Record<string, Work> = {
  'a bin that an item gets or loses': mapping,
  'units that are moved to another bin': movement,
};

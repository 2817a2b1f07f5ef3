import { randomUUID } from 'expo-crypto';
import { store } from '@/core/store/store';
import { getInventoryMovementInfo } from '@/features/rack-management/movement/movementRules';
import { createMovement, removeRackLocation } from '@/features/rack-management/rackMappingService';
import { generateAddRackLocationRequest } from '@/task-service/racks/rackLocationRules';
import { addRackMappingLocationsData } from '@/task-service/racks/rackLocationService';
import type { PodState } from '../../pod/domains';
import { binAt } from '../../pod/store/locations';
import { productNamed } from '../../pod/store/products';
import type { Shelf } from '../../pod/store/racks';
import { STORE } from '../../pod/store/stores';
import { MANAGER, type Work } from './work';

const { skuId, locationId: HOME } = productNamed('Honey');
const BIN = 'D-04-01';
const tid = () => store.getState().Auth.tid;

const shelfAt = ({ racks }: PodState, locationId: string) =>
  racks.shelves[skuId]?.find((shelf) => shelf.locationId === locationId);

/** A manager maps a bin to an item, or takes it away: then it holds 0 units. */
const mapping: Work<Shelf | undefined> = {
  who: MANAGER,
  goals: [25, 0, 40],
  find: (state) => shelfAt(state, BIN),
  count: (shelf) => shelf?.capacity ?? 0,
  // A mapped bin can only be taken away.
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
  /** A visit of the screen has one, for all its tries. */
  move?: ReturnType<typeof createMovement>;
}

const BATCHES = ['2027-01-31', '2027-02-28'];
const batchOn = (shelf: Shelf | undefined, part: number) =>
  shelf?.batches.find(({ expiry }) => expiry === BATCHES[part]);

/** A manager moves one batch or the other to another bin. */
const movement: Work<Bins> = {
  who: MANAGER,
  goals: [7],
  parts: BATCHES.length,
  prepare: (state) => {
    const shelf = shelfAt(state, HOME);
    if (shelf) shelf.batches = BATCHES.map((expiry) => ({ expiry, units: 7, version: 1 }));
  },
  find: (state) => ({ from: shelfAt(state, HOME), to: shelfAt(state, BIN) }),
  count: ({ to }, part) => batchOn(to, part)?.units ?? 0,
  take: async (bins) => {
    const data = { ...bins, move: createMovement(randomUUID()) };
    return { status: 200, url: '', data: { statusCode: 0, data } };
  },
  report: ({ from, move = createMovement('') }, _goal, part) => {
    const chosen = batchOn(from, part);
    const inventoryMovementInfo = getInventoryMovementInfo(chosen ? [chosen] : [], HOME, BIN);
    return move(tid(), STORE.id, { skuId, inventoryMovementInfo });
  },
};

export const BIN_WORK: Record<string, Work> = {
  'a bin that an item gets or loses': mapping,
  'units that are moved to another bin': movement,
};

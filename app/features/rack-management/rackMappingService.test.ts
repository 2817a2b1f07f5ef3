import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore } from '@/core/store/store';
import { sumOver } from '@/core/utils/sumOver';
import rootReducer from '@/startup/rootReducer';
import { connectPod } from '../../../pod/inProcess';
import { productNamed } from '../../../pod/store/products';
import { changeUnits, unitsOn } from '../../../pod/store/racks';
import { STORE } from '../../../pod/store/stores';
import { getInventoryMovementInfo } from './movement/movementRules';
import { moveInventory } from './rackMappingService';

jest.mock('expo-crypto', () => ({ randomUUID: jest.requireActual('node:crypto').randomUUID }));

const { pod, logIn } = connectPod();
const OPENING_STATE = structuredClone(pod.state);

const { skuId, locationId: HERE } = productNamed('Honey');
const THERE = 'D-04-01';

function unitsAt(bin: string) {
  const shelves = pod.state.racks.shelves[skuId] ?? [];
  return sumOver(
    shelves.filter(({ locationId }) => locationId === bin),
    unitsOn,
  );
}

test.each<[string, Record<string, number>, boolean]>([
  ['a unit that was sold', { [HERE]: -1 }, true],
  ['what others have put into the other bin', { [THERE]: 3 }, true],
  // Then the manager has to look where the units lie.
  ['both', { [HERE]: -1, [THERE]: 3 }, false],
])('%s meanwhile is not taken for a movement that never arrived', async (_what, changes, goesOn) => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  pod.state = structuredClone(OPENING_STATE);
  const { tid } = logIn('9000000004', 'MANAGER');
  const { shelves } = pod.state.racks;
  const [first, second] = structuredClone(shelves[skuId]?.[0]?.batches) ?? [];
  if (!first || !second) throw new Error('It needs two batches');
  // The other bin holds some of that date already.
  changeUnits(shelves, skuId, THERE, first.expiry, 2);
  const before = { from: unitsAt(HERE), to: unitsAt(THERE) };
  const move = (batch: typeof first) => {
    const inventoryMovementInfo = getInventoryMovementInfo([batch], HERE, THERE);
    return moveInventory(tid, STORE.id, 'visit', { skuId, inventoryMovementInfo }, before);
  };
  pod.answers = [{ path: '*/inventoryMovement/*', drop: 'request' }];
  expect(await move(first)).toMatchObject({ status: 0 });
  for (const [bin, units] of Object.entries(changes)) changeUnits(shelves, skuId, bin, first.expiry, units);
  const unitsThere = unitsAt(THERE);

  const answer = await move(second);
  expect(answer).not.toHaveProperty('notice');
  expect(answer.status).toBe(goesOn ? 200 : 0);
  expect(unitsAt(THERE)).toBe(unitsThere + (goesOn ? second.units : 0));
});

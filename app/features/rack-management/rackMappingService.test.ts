import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { connectPod } from '../../../pod/inProcess';
import { productNamed } from '../../../pod/store/products';
import { changeUnits } from '../../../pod/store/racks';
import { STORE } from '../../../pod/store/stores';
import { getInventoryMovementInfo } from './movement/movementRules';
import { moveInventory } from './rackMappingService';

jest.mock('expo-crypto', () => ({ randomUUID: () => 'another' }));

const { pod, logIn } = connectPod();

test('a unit that was sold meanwhile is not taken for a movement that never arrived', async () => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  const { tid } = logIn('9000000004', 'MANAGER');
  const { skuId, locationId } = productNamed('Honey');
  const { shelves } = pod.state.racks;
  const [first, second] = structuredClone(shelves[skuId]?.[0]?.batches) ?? [];
  if (!first || !second) throw new Error('It needs two batches');
  const move = (...batches: (typeof first)[]) =>
    moveInventory(tid, STORE.id, 'visit', {
      skuId,
      inventoryMovementInfo: getInventoryMovementInfo(batches, locationId, 'D-04-01'),
    });
  pod.answers = [{ path: '*/inventoryMovement/*', drop: 'request' }];
  expect(await move(first)).toMatchObject({ status: 0 });
  changeUnits(shelves, skuId, locationId, first.expiry, -1);

  expect(await move(second)).not.toHaveProperty('notice');
  const moved = shelves[skuId]?.find((shelf) => shelf.locationId === 'D-04-01');
  expect(moved?.batches).toMatchObject([{ expiry: second.expiry, units: second.units }]);
});

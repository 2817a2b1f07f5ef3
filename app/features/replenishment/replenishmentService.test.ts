import { configureStore } from '@reduxjs/toolkit';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { GetInProgressPickingTasks } from '@/features/picking-home/pickerService';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../pod/appInProcess';
import { connectPod } from '../../../pod/inProcess';
import { reportReplenishment } from './replenishmentService';
import { ReplenishmentFlowSliceAction } from './replenishmentSlice';
import { EInventoryAdjustmentDeviationReason } from './types';

const { INVENTORY_ADJUSTMENT_DEVIATION_REASON_NOT_FOUND: NOT_FOUND } = EInventoryAdjustmentDeviationReason;
const { pod, logIn, holdNextAnswer } = connectPod();

beforeEach(() => {
  pod.reset();
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  logInToApp({ logIn }, '9000000001', 'PICKER');
});

test.each([
  ['accepted', false, ['T-REPL-700101']],
  ['refused with a fresh copy', true, []],
])(
  'a report that is %s after the picker went on leaves the next task alone',
  async (_how, isChanged, completed) => {
    const [first, next] = (await GetInProgressPickingTasks(store.dispatch))?.data ?? [];
    if (!first || !next) throw new Error('The picker needs two tasks');
    if (isChanged)
      pod.answers = [{ path: '*partiallyComplete', status: 200, body: { statusCode: 9, data: first } }];
    store.dispatch(ReplenishmentFlowSliceAction.addTask(first));
    const release = holdNextAnswer();
    const reported = store.dispatch(
      reportReplenishment(NOT_FOUND, { onSuccess: jest.fn(), onError: jest.fn() }),
    );
    store.dispatch(ReplenishmentFlowSliceAction.addTask(next));
    const inHand = store.getState().Replenishment.ongoingTask;
    release();
    await reported;

    expect(store.getState().Replenishment.ongoingTask).toBe(inHand);
    expect(pod.requests.filter(({ path }) => path.endsWith('/task/complete'))).toMatchObject(
      completed.map((task_id) => ({ body: { task_id }, status: 200 })),
    );
  },
);

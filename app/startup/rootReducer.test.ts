import type { UnknownAction } from '@reduxjs/toolkit';
import { ScanStateAction } from '@/features/order-picking/scanStateSlice';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import rootReducer from './rootReducer';

const INITIAL = { type: 'INITIAL' };
const run = (state: ReturnType<typeof rootReducer> | undefined, ...actions: UnknownAction[]) =>
  actions.reduce<ReturnType<typeof rootReducer>>(rootReducer, state ?? rootReducer(undefined, INITIAL));

it('resets the scan state alone when the picking screen closes, and everything at logout', () => {
  const busy = run(
    undefined,
    ScanStateAction.setIsLoading(true),
    ScanStateAction.setScanEnabled(false),
    PickingFlowSliceAction.addPickingConfig({ data: { GIG_PAYOUT_V3_ENABLED: true } }),
    PickingFlowSliceAction.setSentForReview('1'),
  );
  const left = run(busy, ScanStateAction.resetDataToDefaultState());
  expect(left.Picking).toEqual({ ...busy.Picking, isLoading: false, isScanEnabled: true });
  expect(run(left, { type: 'CLEAR_ALL' }).Picking).toEqual(run(undefined).Picking);
});

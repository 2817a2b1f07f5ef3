import type { LoggedInUser } from '@/core/session/authTypes';
import { pickingItem } from '@/features/order-picking/pickingItemFixture';
import reducer, { PickingFlowSliceAction as actions } from './pickingSlice';
import { initPickingFlowStore, type PickingState } from './pickingState';
import type { OrderJobGroup, PickerOrderJob } from './types';

type Action = ReturnType<(typeof actions)[keyof typeof actions]>;
const run = (state: PickingState, ...list: Action[]) => list.reduce<PickingState>(reducer, state);
const start = initPickingFlowStore;

const order: PickerOrderJob = {
  orderJobId: '1',
  storeId: '7',
  state: 'NEW',
  stateDesc: 'New Orders',
  orderJobCreateTime: 1,
};
const group: OrderJobGroup = {
  jobStateDesc: 'New Orders',
  count: 1,
  showNotification: true,
  jobState: 'NEW',
  isDelayed: false,
};
const user: LoggedInUser = {
  id: 1,
  name: 'Asha',
  mobile: '1',
  authorizedToPerformStoreActions: true,
  tid: 'secret',
};

it.each<[string, () => Action]>([
  ['orders', () => actions.addActiveJobs({ orders: [{ ...order }], jobGroups: [{ ...group }] })],
  [
    'progress',
    () =>
      actions.updateOnGoingJobs({
        ongoingJobs: { 1: { packaging: { totalUnits: 2 } } },
        ongoingPickingJobs: { 1: { items: [pickingItem()], pkgRecommAck: true } },
        ongoingJobExtras: {},
      }),
  ],
  ['user', () => actions.addUpdatedUserInfo({ ...user })],
  ['store', () => actions.addStoreDetails({ store_status: 'ON', storeConfig: {} })],
  ['items', () => actions.updateOngoingPickingJobItems({ currentOrderJobId: '1', items: [pickingItem()] })],
  ['reviews', () => actions.updateOngoingJobReviewItems({ currentOrderJobId: '1', items: { skus: [] } })],
  ['bags', () => actions.addPackagingRecommendations({ orderId: '1', packaging: [{ id: 0 }] })],
])('changes no reference when a poll brings the same %s again', (_name, poll) => {
  const first = run(start, poll());
  expect(first).not.toBe(start);
  expect(run(first, poll())).toBe(first);
});

it('keeps the lines that a scan did not touch', () => {
  const items = [pickingItem({ itemId: 'a' }), pickingItem({ itemId: 'b' })];
  const held = run(start, actions.updateOngoingPickingJobItems({ currentOrderJobId: '1', items }));
  const scanned = structuredClone(items).map((item) => ({ ...item, itemProccessed: item.itemId === 'a' }));
  const next = run(held, actions.updateOngoingPickingJobItems({ currentOrderJobId: '1', items: scanned }));
  expect(next.ongoingPickingJobs[1]?.items[0]?.itemProccessed).toBe(true);
  expect(next.ongoingPickingJobs[1]?.items[1]).toBe(held.ongoingPickingJobs[1]?.items[1]);
});

it('holds the user without the session token, and the store’s state', () => {
  const state = run(start, actions.addUpdatedUserInfo(user), actions.addStoreDetails({ store_status: 'ON' }));
  expect(JSON.stringify(state)).not.toContain('secret');
  expect(state).toMatchObject({
    updatedUserInfo: { name: 'Asha' },
    authorizedToPerformStoreActions: true,
    isStoreOpen: true,
  });
  expect(run(state, actions.addStoreDetails({ store_status: 'OFF' })).isStoreOpen).toBe(false);
  expect(run(state, actions.addStoreDetails(null), actions.addUpdatedUserInfo(null))).toMatchObject({
    storeStatus: null,
    isStoreOpen: false,
    updatedUserInfo: null,
    authorizedToPerformStoreActions: false,
  });
});

describe('an order’s progress', () => {
  const jam = { type: 'Gel Pack', barcode: '1', selected: true, quantity: 1 };
  const pack = { ...jam, barcode: '2' };
  const items = [pickingItem()];
  it.each<[string, Action[], unknown, unknown]>([
    // what happens, actions on order 1, its packaging side, its picking side
    [
      'items loaded',
      [actions.updateOngoingPickingJobItems({ currentOrderJobId: '1', items })],
      undefined,
      { items, pkgRecommAck: true },
    ],
    [
      'timer started',
      [actions.updateEndTimer({ orderJobId: '1', pickerEndTime: 9 })],
      undefined,
      { items: [], pkgRecommAck: false, pickerEndTime: 9 },
    ],
    [
      'smart packaging stays on, an empty list empties',
      [
        actions.addPackagingData({
          orderId: '1',
          packaging: {
            smartPackagingEnabled: true,
            packagingInventory: [{ id: 0 }],
            packagingRecommendations: [{ id: 0 }],
          },
        }),
        actions.addPackagingData({
          orderId: '1',
          packaging: { smartPackagingEnabled: false, packagingInventory: [] },
        }),
      ],
      {
        packaging: {
          smartPackagingEnabled: true,
          packagingInventory: [],
          packagingRecommendations: [{ id: 0 }],
        },
      },
      undefined,
    ],
    [
      'packaging opened again',
      [
        actions.updateOngoingPickingJobItems({ currentOrderJobId: '1', items }),
        actions.updateCurrentPackaging({
          orderId: '1',
          isNoBillEnabled: true,
          totalUnits: 4,
          packagingUIType: 'COMPOSTABLE',
          items,
        }),
        actions.updateCurrentPackaging({ orderId: '1', isNoBillEnabled: false, totalUnits: 0 }),
      ],
      { packaging: { isNoBillEnabled: false, totalUnits: 4, packagingUIType: 'COMPOSTABLE' } },
      { items: [], pkgRecommAck: true },
    ],
    [
      'packaging material changed',
      [
        actions.setSentForReview('1'),
        actions.updatePackagingV1({ orderId: '1', item: jam }),
        actions.updatePackagingV1({ orderId: '1', item: pack }),
        actions.updatePackagingV1({ orderId: '1', item: { ...jam, quantity: 3 }, oldItem: jam }),
        actions.deleteV1Packaging({ orderId: '1', item: pack }),
      ],
      { sentForReview: true, packagingV1: [{ ...jam, quantity: 3 }] },
      undefined,
    ],
    [
      'unknown material changed',
      [actions.updatePackagingV1({ orderId: '1', item: jam, oldItem: pack })],
      {},
      undefined,
    ],
    [
      'reusable bags skipped',
      [actions.setSkipReusablePackagingWithOrderId({ orderId: '1' })],
      { packaging: { skipReusablePackaging: { 1: true } } },
      undefined,
    ],
  ])('%s', (_name, list, packagingSide, pickingSide) => {
    const state = run(start, ...list);
    expect(state.ongoingJobs[1]).toEqual(packagingSide);
    expect(state.ongoingPickingJobs[1]).toEqual(pickingSide);
  });

  it('notes expired scans on open lines only', () => {
    const expired = [
      pickingItem({ itemId: 'a', expiryNudgeCount: 1 }),
      pickingItem({ itemId: 'b', expiryNudgeCount: 1 }),
    ];
    const lines = [pickingItem({ itemId: 'a' }), pickingItem({ itemId: 'b' }, { itemProccessed: true })];
    const state = run(
      start,
      actions.updateOngoingPickingJobItems({ currentOrderJobId: '1', items: lines }),
      actions.updateExpiryNudgeCount({ orderId: '1', expiredItems: expired }),
      actions.updateExpiryNudgeCount({ orderId: '2', expiredItems: expired }),
    );
    expect(state.ongoingPickingJobs[1]?.items.map((item) => item.itemData.expiryNudgeCount)).toEqual([
      1,
      undefined,
    ]);
    expect(Object.keys(state.ongoingPickingJobs)).toEqual(['1']);
  });
});

it('marks an acknowledged order and leaves unknown ones alone', () => {
  const state = run(start, actions.addActiveJobs({ orders: [order], jobGroups: [] }));
  expect(run(state, actions.updateOrderState('2'))).toBe(state);
  expect(run(state, actions.updateOrderState('1')).activeJobs[0]?.state).toBe('PICKING');
});

import type { OrderDataState, PickerOrderItem, PickerOrderJob } from '@/orders/types';
import {
  checkA2CFlow,
  checkA2CReplenishmentFlow,
  filterJobsByGroup,
  getJobGroups,
  mergeActiveJobs,
} from './jobGroupRules';

jest.mock('expo-crypto', () => ({ randomUUID: () => require('node:crypto').randomUUID() }));

const job = (
  orderJobId: string,
  state: OrderDataState,
  more: Partial<PickerOrderJob> = {},
): PickerOrderJob => ({
  orderJobId,
  state,
  stateDesc: `${state} orders`,
  storeId: '7',
  orderJobCreateTime: 0,
  ...more,
});

describe('the tiles of the picker home', () => {
  const titles = (...args: Parameters<typeof getJobGroups>) =>
    getJobGroups(...args).map((group) => [group.jobStateDesc, group.count, group.showNotification]);

  it('stand in their order, states without a place of their own first', () => {
    expect(
      titles([job('1', 'PICKED'), job('2', 'NEW'), job('3', 'ON_HOLD'), job('4', 'PICKED')], false, [
        { task_id: 't1' },
        { task_id: 't2' },
      ]),
    ).toEqual([
      ['ON_HOLD orders', 1, false],
      ['NEW orders', 1, true],
      ['PICKED orders', 2, false],
      ['Replenishment Tasks', 2, false],
    ]);
  });

  it('show a manager delayed and cafe orders once more, and sales returns in front', () => {
    const metadata = { extremelyDelayed: true, cafeOrder: true };
    const orders = [job('1', 'PICKED', { metadata }), job('2', 'NEW', { metadata })];
    expect(titles(orders, true, [])).toEqual([
      ['Sales Return Orders', 0, false],
      ['Delayed Orders', 1, false],
      ['NEW orders', 1, true],
      ['PICKED orders', 1, false],
      ['Cafe Orders', 2, false],
    ]);
    expect(titles([], true, [])).toHaveLength(1);
  });

  it('take their marker from the last order of the group', () => {
    const fresh = job('1', 'NEW', { stateDesc: 'Open' });
    const old = job('2', 'PICKING', { stateDesc: 'Open' });
    const marked = job('3', 'PICKING', { stateDesc: 'Open', metadata: { vendorVerificationRequired: true } });
    expect(titles([fresh, old], false, [])).toEqual([['Open', 2, false]]);
    expect(titles([old, fresh], false, [])).toEqual([['Open', 2, true]]);
    expect(titles([old, marked], false, [])).toEqual([['Open', 2, true]]);
  });
});

describe('an answer of active jobs', () => {
  const item = (itemId: string): PickerOrderItem => ({ itemId, quantity: 1 });
  const answer = (version: 'v1' | 'v2', quantity = 1) => [
    job('1', 'NEW', {
      locationMappingVersion: version,
      orderData: [
        { locationId: 'A', items: [item('x'), null, item('x')] },
        { locationId: 'NA', items: [{ ...item('x'), quantity }] },
      ],
    }),
  ];
  const empty = { activeJobs: [], ongoingJobs: {}, ongoingPickingJobs: {}, extraOngoingJobData: {} };
  const lines = (orders: PickerOrderJob[]) =>
    orders.flatMap(({ orderData }) =>
      (orderData ?? []).flatMap(({ items }) => (items ?? []).flatMap((line) => line ?? [])),
    );

  it('gives every line an id of its own and completes it', () => {
    const served = answer('v2');
    const { orders } = mergeActiveJobs(empty, served, false, []).activeJobs;
    expect(orders[0]?.orderData).toMatchObject([{ itemCount: 3 }, { itemCount: 1, rank: 1000000 }]);
    expect(new Set(lines(orders).map(({ itemId }) => itemId)).size).toBe(3);
    expect(lines(orders)[0]).toMatchObject({
      itemIdORG: 'x',
      itemId: expect.stringMatching(/^x-/),
      barcode: [],
    });
    expect(served).toEqual(answer('v2'));
  });

  it.each(['v1', 'v2'] as const)('keeps a %s order whose locations lack their items', (version) => {
    const orderData = [{ locationId: 'A' }, { locationId: 'B', items: null }, { items: [item('x')] }];
    const served = [job('1', 'NEW', { locationMappingVersion: version, orderData })];
    expect(lines(mergeActiveJobs(empty, served, false, []).activeJobs.orders)).toHaveLength(1);
  });

  it.each([
    ['v1', false, [3]],
    ['v1', true, [4]],
    ['v2', true, [4]],
    ['v2', false, [1, 2]],
  ] as const)(
    'of a %s order shows (manager: %s) %j units of an item that lies at two places',
    (version, isManager, units) => {
      const places = [1, 2].map((availableQuantity) => ({
        items: [null, { itemId: 'x', quantity: 4, availableQuantity }],
      }));
      const served = [job('1', 'NEW', { locationMappingVersion: version, orderData: places })];
      const { orders } = mergeActiveJobs(empty, served, isManager, []).activeJobs;
      expect(lines(orders).map(({ availableQuantity }) => availableQuantity)).toEqual(units);
    },
  );

  it('leaves an order that did not change as it was, item ids included', () => {
    const { orders } = mergeActiveJobs(empty, answer('v2'), false, []).activeJobs;
    const held = { ...empty, activeJobs: orders };
    expect(mergeActiveJobs(held, answer('v2'), false, []).activeJobs.orders).toEqual(orders);
    const changed = mergeActiveJobs(held, answer('v2', 5), false, []).activeJobs.orders;
    expect(lines(changed).map(({ itemId }) => itemId)).toEqual(lines(orders).map(({ itemId }) => itemId));
    expect(lines(changed)[2]?.quantity).toBe(5);
  });

  it('drops the progress of orders that are gone, but not when it lacks the list', () => {
    const held = { ...empty, ongoingJobs: { 1: { sentForReview: true }, 2: {} } };
    const kept = (orders?: PickerOrderJob[]) =>
      Object.keys(mergeActiveJobs(held, orders, false, []).ongoingJobs.ongoingJobs);
    expect([kept(answer('v1')), kept([]), kept(undefined)]).toEqual([['1'], [], ['1', '2']]);
  });
});

describe('what opens by itself', () => {
  const picker = { role: 'PICKER' } as const;
  const automatic = { storeConfig: { autoAcknowledgementEnabled: true, autoAssignmentEnabled: true } };
  const [a, b, c] = [job('a', 'PICKING'), job('b', 'PICKING'), job('c', 'NEW')];
  it.each([
    [picker, automatic, 'a', [a, b, c], 'b'],
    [picker, automatic, null, [a, b], null],
    [picker, automatic, 'a', [a, c], null],
    [picker, { storeConfig: { autoAssignmentEnabled: true } }, null, [a], null],
    [picker, null, null, [a], null],
    [{ role: 'MANAGER' } as const, automatic, null, [a], null],
  ])('order %#', (user, store, acknowledged, orders, expected) => {
    expect(checkA2CFlow(user, store, acknowledged, orders)).toBe(expected);
  });

  it('is a picker’s only replenishment task not opened yet', () => {
    const tasks = [{ task_id: 't1' }, { task_id: 't2' }];
    expect(checkA2CReplenishmentFlow(picker, 't1', tasks)).toBe('t2');
    expect(checkA2CReplenishmentFlow(picker, null, tasks)).toBeNull();
    expect(checkA2CReplenishmentFlow({ role: 'MANAGER' }, 't1', tasks)).toBeNull();
  });
});

describe('the jobs behind a tile', () => {
  const jobOf = (id: string, state: OrderDataState, time: number, more?: Partial<PickerOrderJob>) =>
    job(id, state, { stateDesc: state, orderJobCreateTime: time, ...more });
  const late = { extremelyDelayed: true };
  const jobs: PickerOrderJob[] = [
    jobOf('new', 'NEW', 1, { metadata: { ...late, cafeOrder: true } }),
    jobOf('newer', 'NEW', 2),
    jobOf('assigned', 'PICKED', 3, {
      metadata: { ...late, orderAssignmentTimestamp: 50 },
      acknowledgment: { acknowledgeBy: '', acknowledgeAt: 0 },
    }),
    jobOf('acknowledged', 'PICKING', 4, {
      metadata: late,
      acknowledgment: { acknowledgeBy: '', acknowledgeAt: 40 },
    }),
    jobOf('unknown', 'PICKING', 5, { metadata: { ...late, cafeOrder: true } }),
    jobOf('ready', 'DELIVERY_READY', 6, { metadata: { cafeOrder: true } }),
  ];
  it.each([
    ['Delayed Orders', ['unknown', 'acknowledged', 'assigned']],
    ['Cafe Orders', ['new', 'unknown']],
    ['NEW', ['newer', 'new']],
    [undefined, []],
  ])('%s', (jobStateDesc, expected) => {
    const listed = filterJobsByGroup(jobs, jobStateDesc === undefined ? null : { jobStateDesc });
    expect(listed.map(({ orderJobId }) => orderJobId)).toEqual(expected);
  });
});

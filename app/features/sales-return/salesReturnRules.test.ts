import { freeze } from '@reduxjs/toolkit';
import { TaskState } from '@/task-service/tasks/taskVocabulary';
import {
  getCompleteTaskPayload,
  getTaskAcceptedQTY,
  transformInwardingTaskToItemData,
  transformInwardingTaskToSalesReturnItemList,
  transformSkuDetailsToItemData,
  transformSkuItemToSalesReturnItem,
} from './salesReturnItemRules';
import {
  getCurrentSerialNumberString,
  getDefaultSLFilters,
  getErrorLabel,
  getOrderScanningState,
  getPreFixNumber,
  getReturnPasscodeFromHistory,
  getTrimmedOrderNumber,
  parsefirebaseConfig,
} from './salesReturnRules';
import type { SalesReturnTask } from './types';

const inward = (...quantities: number[]) => ({
  inward_results: quantities.map((accepted_quantity) => ({ qc_result: { accepted_quantity } })),
});

const makeTask = (task_id: string, task_state: TaskState): SalesReturnTask =>
  freeze(
    { task_id, version: 2, task_state, task_payload: { sku_id: 'sku', inwards: [inward(2, 3), inward(1)] } },
    true,
  );

it.each([
  ['both', ['PICKING_JOB', true, '', 100]],
  ['job', ['INWARDING_JOB', true, 'return-1', 200]],
  ['none', ['INWARDING_JOB', true, '', 0]],
])('the return of an order found in %s', (orderId, expected) => {
  const orders = [
    { orderJobId: 'both', orderJobCreateTime: 100, metadata: { salesReturnScanningEnabled: true } },
  ];
  const returns = ['both', 'job'].map((order_id, index) => ({
    job_id: `return-${index}`,
    created_at_time: 200,
    job_payload: { order_id },
  }));
  const state = getOrderScanningState(orders, returns, orderId);
  expect([state.jobType, state.isScanningEnabled, state.inwardingJobId, state.orderDate]).toEqual(expected);
});

it('asks the history for returns of yesterday and today', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 1, 9) });
  const filters =
    '{"fromDate":"2024-2-29","page":0,"pageSize":100,"storeIds":[],"toDate":"2024-3-1","filters":{"include":["SALES_RETURN"]}';
  expect(getDefaultSLFilters()).toBe(`${filters}}`);
  expect(getDefaultSLFilters(['101', '102'])).toBe(
    `${filters},"fetchReturnOtp": "true","orderJobIds":[101,102]}`,
  );
  jest.useRealTimers();
});

it.each([
  ['4821', '4821'],
  ['', '-'],
  [null, '-'],
])('takes the passcode %j of the history as %j, so that the return can start', (returnPasscode, shown) => {
  expect(getReturnPasscodeFromHistory({ content: [{ metadata: { returnPasscode } }] })).toBe(shown);
});

describe('returned items', () => {
  it.each([
    [[inward(2, 3), inward(1)], 6],
    [[inward(2), {}], 1],
    [undefined, 0],
  ])('of the inwards %j are %i', (inwards, units) => {
    expect(getTaskAcceptedQTY(inwards)).toBe(units);
  });

  it('keep the units taken back before; a new scan starts at one', () => {
    const tasks = [
      makeTask('1', TaskState.TASK_STATE_CREATED),
      makeTask('2', TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED),
      makeTask('3', TaskState.TASK_STATE_COMPLETED),
    ];
    expect(transformInwardingTaskToSalesReturnItemList(tasks)).toEqual([
      expect.objectContaining({
        index: 0,
        taskId: '2',
        state: 'CONFIRMED',
        itemProccessed: true,
        itemData: expect.objectContaining({ quantity: 6 }),
      }),
    ]);
    const scanned = transformSkuDetailsToItemData({ id: 'sku', price: 20, attributes: { quantity: '12' } });
    expect(scanned).toMatchObject({ quantity: 12, price: '20' });
    expect(transformSkuItemToSalesReturnItem(scanned, 3)).toMatchObject({
      index: 3,
      state: 'INIT',
      itemId: 'sku',
      itemData: { quantity: 1 },
    });
  });

  it.each([
    [undefined, { batch_id: '2025-01-31', expiry_date: '2025-01-31' }],
    [
      { batch_id: 'b7', expiry_date: '2026-02-01' },
      { batch_id: 'b7', expiry_date: '2026-02-01' },
    ],
  ])('are confirmed with the batch %j, else the entered date', (requested, batch) => {
    const task = makeTask('1', TaskState.TASK_STATE_CREATED);
    const payload = { ...task.task_payload, requested_batches: requested && [requested] };
    const data = transformInwardingTaskToItemData({ ...task, task_payload: payload });
    const [completion] = getCompleteTaskPayload(
      transformSkuItemToSalesReturnItem(data, 0),
      'job',
      '2025-01-31',
    ).tasks;
    expect(completion).toEqual({
      task_id: '1',
      version: 2,
      job_id: 'job',
      task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED',
      workflow_type: 'WORKFLOW_TYPE_SALES_RETURN',
      task_type: 'TASK_TYPE_INWARDING',
      task_payload: {
        sku_id: 'sku',
        inwards: [{ inward_results: [{ qc_result: { accepted_quantity: 1 }, batch }] }],
      },
    });
  });
});

it.each([
  [getPreFixNumber('ABCDEFGH', 4, 'Order #'), 'Order #ABCD'],
  [getPreFixNumber('ABC', 5, '#'), '#'],
  [getPreFixNumber(undefined, 4, '#'), ''],
  [getTrimmedOrderNumber('ABCDEFGH'), 'DEFGH'],
  [getTrimmedOrderNumber('ABC'), 'ABC'],
  [[8, 9, 10].map(getCurrentSerialNumberString).join(), '09,10,11'],
  [getErrorLabel(false, true, true, 'failed'), "You don't have access to this page"],
  [getErrorLabel(true, false, true, ''), 'Something went wrong. Please retry.'],
])('label %# reads "%s"', (label, expected) => {
  expect(label).toBe(expected);
});

it.each([
  [null, { itemScanThrottleDuration: 0, isItemScanThrottleEnabled: false }],
  ['camera_closed', { itemScanThrottleDuration: 0, isItemScanThrottleEnabled: false }],
  ['{}', {}],
  [
    '{"NATIVE_WEBVIEW_CONFIG":{"itemScanThrottleDuration":500,"isItemScanThrottleEnabled":true}}',
    { itemScanThrottleDuration: 500, isItemScanThrottleEnabled: true },
  ],
])('the configuration %j throttles scans by %j', (text, throttle) => {
  expect(parsefirebaseConfig(text)).toEqual(throttle);
});

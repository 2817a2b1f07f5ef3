import { freeze } from '@reduxjs/toolkit';
import { getModifiedInwardingTasks, getPartialTaskCompletePayload } from './inwardingRules';
import inwarding, { InwardingSliceAction, inwardingInitState } from './inwardingSlice';
import type { BatchAggregatedQc, InwardingTask } from './types';

const task = (payload: InwardingTask['task_payload'] = {}): InwardingTask =>
  freeze(
    { task_id: 'T', job_id: 'J', version: 3, task_type: 'TASK_TYPE_INWARDING', task_payload: payload },
    true,
  );

test('a task starts at its primary location and can be moved to another', () => {
  const started = inwarding(
    inwardingInitState,
    InwardingSliceAction.addOngoingTask(
      task({
        sku_id: 'S',
        max_pending_inwardable_quantity: 12,
        suggested_locations: [{ id: 'A', qr_code: 'qr A', floor_level: 2 }],
        requested_batches: [
          { batch_id: '1', quantity: 5 },
          { batch_id: '2', quantity: 0 },
          { batch_id: '3' },
        ],
      }),
    ),
  );
  const batchesOf = (state: typeof started) =>
    state.ongoingTaskInwards[0]?.batches.map(({ batch, putaway_result }) => [
      batch.batch_id,
      putaway_result.location.id,
      putaway_result.location.user_added,
    ]);
  expect(batchesOf(started)).toEqual([
    ['1', 'A', false],
    ['3', 'A', false],
  ]);
  expect(started.ongoingTaskInwards[0]).toMatchObject({ locationQrCode: 'qr A', floor_level: 2 });

  const moved = inwarding(
    inwarding(
      started,
      InwardingSliceAction.updateOngoingInwardingTaskWithQty({
        ongoingTaskInwards: [],
        remainingInwardableQty: 4,
      }),
    ),
    InwardingSliceAction.updateOngoingInwardingTaskLocation({
      locationId: 'B',
      locationQrCode: 'qr B',
      primaryFcOperationType: 'PICKING',
      isItemAlreadyMappedToNewLocation: false,
    }),
  );
  expect(batchesOf(moved)).toEqual([
    ['1', 'B', true],
    ['3', 'B', true],
  ]);
  expect(moved.remainingInwardableQty).toBe(4);

  const { ongoingTask, ongoingTaskInwards } = moved;
  expect(ongoingTask && getPartialTaskCompletePayload(ongoingTask, ongoingTaskInwards)).toMatchObject({
    task_id: 'T',
    version: 3,
    task_payload: { sku_id: 'S', inwards: [{ inward_results: ongoingTaskInwards[0]?.batches, lpn_id: '' }] },
  });

  const cleared = inwarding(moved, InwardingSliceAction.clearInwardingState());
  expect(cleared).toEqual({ ...inwardingInitState, remainingInwardableQty: 4 });
  expect(inwarding(moved, { type: 'CLEAR_ALL' })).toEqual(inwardingInitState);
});

test.each<[BatchAggregatedQc, (string | number | undefined)[]]>([
  [{ accepted_quantity: 6, damaged_quantity: 1, missing_quantity: 3 }, [7, 1, 'Shortage', 'Shortage', 3]],
  [{ accepted_quantity: 6, expired_quantity: 1, excess_quantity: 3 }, [10, 4, 'Excess', 'Excess', 3]],
  [{ accepted_quantity: 6 }, [6, 0, '', '', 0]],
  [{}, [undefined, undefined, undefined, '', 0]],
])('recorded units %j are summed up and tagged', (aggregate, expected) => {
  const received = task({
    requested_batches: [{ batch_id: '1', quantity: 10 }],
    batch_aggregated_qc: { 1: aggregate },
  });
  const [modified] = getModifiedInwardingTasks([received], 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW');
  const payload = modified?.task_payload;
  const [batch] = payload?.requested_batches ?? [];
  const tag = payload?.pending_review?.tagDetails;
  expect([
    batch?.received_qty_of_batch,
    batch?.returned_qty_of_batch,
    batch?.tag_title,
    tag?.tagTitle,
    tag?.qty,
  ]).toEqual(expected);
  expect(payload?.total_invoice_qty).toBe(10);
  const [listed] = getModifiedInwardingTasks([received], 'TASK_STATE_CREATED');
  expect(listed?.task_payload).not.toHaveProperty('pending_review');
});

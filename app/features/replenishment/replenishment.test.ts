import { freeze } from '@reduxjs/toolkit';
import { getTrimReplenishmentTaskId } from '@/task-service/tasks/taskRules';
import { getReplenishmentTaskCompletePayload } from './replenishmentRules';
import replenishment, { ReplenishmentFlowSliceAction as actions } from './replenishmentSlice';
import { ReplenishmentTaskAdapter } from './replenishmentTaskAdapter';
import { EInventoryAdjustmentDeviationReason, type OngoingReplenishmentTask } from './types';

const { INVENTORY_ADJUSTMENT_DEVIATION_REASON_NOT_FOUND: NOT_FOUND } = EInventoryAdjustmentDeviationReason;

const task = freeze(
  {
    task_id: 'R-000123456',
    version: 4,
    storage_zone: 'kept',
    task_payload: {
      requested_inventory_movement_batches: [
        { sku_id: 'sku', quantity: 5, batch_no: 'kept', from_location: { qr_code: 'AB 12 Rack 3' } },
      ],
    },
  },
  true,
);

const run = (...sent: Parameters<typeof replenishment>[1][]) => sent.reduce(replenishment, undefined);

const taken = (state: ReturnType<typeof run>): OngoingReplenishmentTask => {
  if (!state?.ongoingTask) throw new Error('No task is stored');
  return state.ongoingTask;
};

describe('the progress on the stored task', () => {
  const picked = run(
    actions.addTask(task),
    actions.setSourceLocationScanned(),
    actions.setSourceItemScanned({ quantity: 3, reason: 'Items damaged/wrong batch' }),
  );
  const progress = { quantity: 3, reasonForLessQty: 3, state: 'SOURCE_ITEM_SCANNED' };

  it('stays as it was reported once the inventory is moved', () => {
    const moved = replenishment(
      picked,
      actions.setInventoryMoved({ taskId: task.task_id, moved: { version: 5 } }),
    );
    expect(replenishment(moved, actions.undoItemScanningState())).toBe(moved);
    expect(replenishment(moved, actions.setSourceItemScanned({ quantity: 5, reason: '' }))).toBe(moved);
  });

  it('survives polls that bring the same task, and ends with a new version or a refusal', () => {
    expect(taken(picked).userActions).toEqual(progress);
    expect(replenishment(picked, actions.addTask(structuredClone(task)))).toBe(picked);
    const fresh = { quantity: 0, reasonForLessQty: 0, state: 'PENDING' };
    expect(taken(replenishment(picked, actions.addTask({ ...task, version: 5 }))).userActions).toEqual(fresh);
    // A refusal may tell no more of the task than its version.
    const changed = { task_id: task.task_id, version: 5 };
    expect(taken(replenishment(picked, actions.restartTask(changed)))).toEqual({
      ...task,
      ...changed,
      userActions: fresh,
    });
  });

  it('starts at the scanned location when the inventory was moved before', () => {
    const moved = { ...task, task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED' as const };
    expect(taken(run(actions.addTask(moved))).userActions.state).toBe('SOURCE_LOCATION_SCANNED');
  });

  it('loses quantity and reason with an undo', () => {
    expect(taken(replenishment(picked, actions.undoItemScanningState())).userActions).toEqual({
      quantity: 0,
      reasonForLessQty: 0,
      state: 'SOURCE_LOCATION_SCANNED',
    });
  });

  it('goes back to the server with the whole task', () => {
    const body = getReplenishmentTaskCompletePayload(taken(picked), NOT_FOUND);
    expect(body).toEqual({
      ...task,
      userActions: progress,
      task_payload: {
        requested_inventory_movement_batches: [],
        inventory_movements: [
          {
            batch: {
              sku_id: 'sku',
              quantity: 3,
              batch_no: 'kept',
              from_location: { qr_code: 'AB 12 Rack 3' },
              deviation_reason: 3,
            },
          },
        ],
      },
    });
    const unscanned = getReplenishmentTaskCompletePayload(taken(run(actions.addTask(task))), NOT_FOUND);
    expect(unscanned.task_payload.inventory_movements[0]?.batch.deviation_reason).toBe(NOT_FOUND);
  });
});

describe('the task as the screens read it', () => {
  const adapter = new ReplenishmentTaskAdapter(taken(run(actions.addTask(task))));

  it.each([
    ['ab12rack3', true],
    [' AB12RACK3 ', true],
    ['ab 12\nrack 3', true],
    ['ab12rack', false],
    ['', false],
  ])('the scan %j is its pickup location: %s', (scan, isMatch) => {
    expect(adapter.matchSourceQrCode(scan)).toBe(isMatch);
  });

  it.each([
    ['any label', true],
    ['cd 7', false],
    [' ', false],
  ])('the scan %j is a pickup location whose label isn’t known: %s', (scan, isMatch) => {
    const batch = { from_location: { qr_code: null }, to_location: { qr_code: 'CD 7' } };
    const task_payload = { requested_inventory_movement_batches: [batch] };
    const unlabelled = new ReplenishmentTaskAdapter(taken(run(actions.addTask({ ...task, task_payload }))));
    expect(unlabelled.matchSourceQrCode(scan)).toBe(isMatch);
    expect(unlabelled.matchDestinationQrCode(scan)).toBe(scan === 'cd 7');
  });

  it.each([
    ['  4567 ', true],
    ['456', false],
    ['ABCD', false],
    ['9999', false],
  ])('the typed barcode %j is the first SKU: %s', (typed, isMatch) => {
    const skus = [{ barcodes: ['12345678', 'abcd'] }, { barcodes: ['9999'] }];
    expect(adapter.matchUserInputTextWithBarcode(typed, skus)).toEqual(isMatch ? [skus[0]] : []);
  });

  it.each([
    ['1', true, false],
    ['5', true, true],
    ['05', true, true],
    ['0', false, false],
    ['6', false, false],
    ['NaN', false, false],
    ['', false, false],
  ])('the quantity %j is allowed: %s, is all of it: %s', (text, isAllowed, isAll) => {
    expect([adapter.validateUserInputQty(text), adapter.isEqualQty(text)]).toEqual([isAllowed, isAll]);
  });

  it.each([
    ['R-000123456', '#123456'],
    ['12345', '#12345'],
    ['', '# '],
  ])('the id %j shows as %j', (id, shown) => {
    expect(getTrimReplenishmentTaskId(id)).toBe(shown);
  });
});

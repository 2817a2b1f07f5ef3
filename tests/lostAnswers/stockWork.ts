import { RESET_TASK } from '@/core/network/endpoints';
import { isStatusSuccess } from '@/core/network/networkModule';
import { sumOver } from '@/core/utils/sumOver';
import { getPartialTaskCompletePayload as getIntakeReport } from '@/features/inwarding/inwardingRules';
import {
  changeInput,
  getReqBodyForDispositionData as getCorrection,
  initializeDispositionInputData,
} from '@/features/inwarding/manager/disposition/dispositionInputRules';
import type { BatchAggregatedQc, InwardingTaskPayload } from '@/features/inwarding/types';
import { markAllAsMissingItemQc } from '@/features/item-qc/qcDispositionRules';
import { getReplenishmentTaskCompletePayload as getMovement } from '@/features/replenishment/replenishmentRules';
import type { ReplenishmentTask } from '@/features/replenishment/types';
import { getBatchesFromTask } from '@/features/return-to-vendor/rtvBatchRules';
import {
  getReuestPayloadForUpdateJob as getChallanRequest,
  getCommonPayloadForTask as getNotFoundReport,
  getPartialTaskCompletePayload as getVendorReport,
} from '@/features/return-to-vendor/rtvRules';
import type { RTVBatch } from '@/features/return-to-vendor/types';
import { changeRecord } from '@/task-service/tasks/changeRecord';
import { getQcAggregate, getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import { changeJob, completeTask, reportTask, takeTask } from '@/task-service/tasks/taskService';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import type { Job } from '../../pod/store/jobs';
import { findBySku } from '../../pod/store/products';
import { isReported, jobNamed, LOADER, MANAGER, PICKER, type TaskWith, taskNamed, type Work } from './work';

const takeById = (task: LoaderTask) => takeTask({ task_id: task.task_id, version: task.version }, task);

// What comes in

type Intake = TaskWith<
  InwardingTaskPayload & {
    requested_batches: { batch_id: string; expiry_date: string }[];
    batch_aggregated_qc: Record<string, BatchAggregatedQc>;
  }
>;
const intakeNamed = taskNamed<Intake['task_payload']>;

const countBatches = (kind: keyof BatchAggregatedQc) => (task: Intake) =>
  sumOver(Object.values(task.task_payload.batch_aggregated_qc), (batch) => batch[kind]);

/** A loader takes an item in, as a whole or crate by crate. */
function intake(taskId: string, crates: string[] = []): Work<Intake> {
  const countAll = countBatches('accepted_quantity');
  const countCrate = ({ task_payload }: Intake, part: number) =>
    task_payload.lpn_inwarding_details?.find(({ id }) => id === crates[part])?.accepted_quantity ?? 0;
  return {
    who: LOADER,
    parts: crates.length || 1,
    find: intakeNamed(taskId),
    count: crates.length > 0 ? countCrate : countAll,
    countAll,
    isOver: (task, part) => isReported(task) || countCrate(task, part) > 0,
    take: ({ job_id, task_payload }, part) =>
      takeTask(
        {
          job_id,
          id: findBySku(task_payload.sku_id ?? '')?.barcode ?? '',
          assign_by_type: 'BARCODE',
          ...(crates[part] && { filterByTags: { TAG_KEY_LPN_ID: crates[part] } }),
        },
        {},
      ),
    report: (seen, goal, part) => {
      const [batch] = seen.task_payload.requested_batches;
      const units = goal - (crates.length > 0 ? 0 : countAll(seen));
      const found = { accepted_quantity: units, damaged_quantity: 0, expired_quantity: 0 };
      const result = {
        batch: { batch_id: batch?.batch_id ?? '', expiry_date: batch?.expiry_date ?? '' },
        qc_result: { ...found, received_quantity: units, excess_quantity: 0, missing_quantity: 0 },
        putaway_result: {
          location: { id: seen.task_payload.suggested_locations?.[0]?.id ?? '', user_added: false },
          quantity_at_bin: units,
          quantity_at_safety_stock: 0,
        },
      };
      return reportTask(getIntakeReport(seen, [], [result], crates[part]));
    },
  };
}

const halfTakenIn: Work<Intake> = {
  ...intake('T-5001-IN-1'),
  goals: [11, 13, 17],
  prepare: (state) => {
    const { task_payload } = intakeNamed('T-5001-IN-1')(state);
    const batchId = task_payload.requested_batches[0]?.batch_id ?? '';
    task_payload.batch_aggregated_qc = { [batchId]: { accepted_quantity: 10 } };
  },
};

const batchIdOf = ({ task_payload }: Intake, part: number) =>
  task_payload.requested_batches[part]?.batch_id ?? '';

const correction: Work<Intake> = {
  who: MANAGER,
  goals: [19, 17, 13],
  parts: 2,
  prepare: (state) => {
    const task = intakeNamed('T-5001-IN-2')(state);
    task.task_state = 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW';
    for (const { batch_id } of task.task_payload.requested_batches)
      task.task_payload.batch_aggregated_qc[batch_id] = { accepted_quantity: 5, damaged_quantity: 20 };
  },
  find: intakeNamed('T-5001-IN-2'),
  count: (task, part) => task.task_payload.batch_aggregated_qc[batchIdOf(task, part)]?.damaged_quantity ?? 0,
  countAll: countBatches('damaged_quantity'),
  report: (seen, goal, part) => {
    const batchId = batchIdOf(seen, part);
    const inputs = initializeDispositionInputData(seen, batchId);
    return reportTask(getCorrection(seen, changeInput(inputs, EInwardingQCMetaType.DAMAGE, goal), batchId));
  },
  keepsList: true,
};

const check: Work<LoaderTask> = {
  who: LOADER,
  find: taskNamed('T-5004-1'),
  count: (task) => getQcAggregate(task).good_to_go,
  isOver: isReported,
  take: takeById,
  report: (seen, good_to_go) => {
    const [item] = getTaskItems(seen);
    const counts = { ...getQcAggregate(seen), received: good_to_go, good_to_go };
    const inventory_qc_meta = { ...counts, missing: counts.total_quantity - good_to_go };
    const task_meta_qc = { inventory_qc_meta_aggregate: inventory_qc_meta };
    const sku_info = item ? [{ ...item, inventory_qc_meta }] : [];
    const findings = { ...seen, task_info: { sku_info, task_meta_qc } };
    return reportTask(findings);
  },
};

const missingItem: Work<LoaderTask> = {
  ...check,
  goals: [20],
  count: (task) => getQcAggregate(task).missing,
  report: (seen) => reportTask(markAllAsMissingItemQc(seen)),
};

// What lies in the store

type Count = TaskWith<{ agg_count?: { accepted_quantity: number } }>;

const count: Work<Count> = {
  who: LOADER,
  find: taskNamed('T-5007-1'),
  count: ({ task_payload }) => task_payload.agg_count?.accepted_quantity ?? 0,
  isOver: isReported,
  take: takeById,
  report: ({ task_id, version }, accepted_quantity) => {
    const task = {
      task_id,
      version,
      task_payload: { agg_count: { accepted_quantity, damaged_quantity: 0 } },
    };
    return completeTask(task);
  },
};

const putAway: Work<LoaderTask> = {
  who: LOADER,
  find: taskNamed('T-5006-1'),
  count: (task) => getTaskItems(task)[0]?.primary_location?.quantity_at_bin ?? 0,
  countAll: (task) => getTaskItems(task)[0]?.total_quantity ?? 0,
  isOver: isReported,
  take: takeById,
  report: (seen, quantity_at_bin) => {
    const items = getTaskItems(seen).map((item) => {
      const [first, second] = [item.primary_location, item.alternate_location?.[0]];
      if (!first || !second) throw new Error('It needs two bins');
      const rest = { ...second, quantity_at_bin: (item.total_quantity ?? 0) - quantity_at_bin };
      return { ...item, primary_location: { ...first, quantity_at_bin }, alternate_location: [rest] };
    });
    return completeTask(withTaskItems(seen, items));
  },
};

type Replenishment = TaskWith<NonNullable<ReplenishmentTask['task_payload']>>;

const countMoved = ({ task_payload }: Replenishment) =>
  task_payload.inventory_movements?.[0]?.batch?.quantity ?? 0;

const replenishment: Work<Replenishment> = {
  who: PICKER,
  find: taskNamed('T-REPL-700101'),
  count: countMoved,
  isOver: (task, _part, goal) => isReported(task) && countMoved(task) !== goal,
  report: async (seen, quantity) => {
    let notice: string | undefined;
    if (!isReported(seen)) {
      const userActions = { quantity, reasonForLessQty: 0, state: 'SOURCE_ITEM_SCANNED' } as const;
      const moved = await reportTask(getMovement({ ...seen, userActions }, 3));
      if (!isStatusSuccess(moved)) return moved;
      // A movement that the store has accepted is not reported again.
      Object.assign(seen, { task_state: 'TASK_STATE_CREATED_PARTIALLY_COMPLETED' }, moved.data.data);
      notice = moved.notice;
    }
    const { task_id, version } = seen;
    return { notice, ...(await completeTask({ task_id, version })) };
  },
};

// What goes back to its vendor

type VendorReturn = TaskWith<{ batches: RTVBatch[] }>;

const vendorReturn: Work<VendorReturn> = {
  who: LOADER,
  goals: [0, 1, 3, 7],
  prepare: (state) => {
    for (const batch of taskNamed<VendorReturn['task_payload']>('T-5021-1')(state).task_payload.batches)
      batch.requested_quantity = 99;
  },
  find: taskNamed('T-5021-1'),
  count: ({ task_payload }) => sumOver(task_payload.batches, (batch) => batch.picked_result.picked_quantity),
  take: ({ task_id, version, job_id, ...task }) =>
    isReported(task)
      ? changeRecord(RESET_TASK, { task_id, version })
      : takeTask({ job_id, id: task_id, assign_by_type: 'TASK_ID' }, {}),
  needsNoAnswer: true,
  pitfalls: [
    [{ part: 0, goal: 1, fates: ['unanswered', 'fine', 'lost'] }],
    [{ part: 0, goal: 1, fates: ['unanswered', 'fine', 'refused'] }],
    [
      { part: 0, goal: 3, fates: ['fine', 'late 3'] },
      { part: 0, goal: 0, fates: ['fine', 'lost'] },
    ],
  ],
  report: (seen, received_quantity) => {
    if (!received_quantity) return reportTask(getNotFoundReport(seen));
    const batches = getBatchesFromTask(seen).slice(0, 1);
    return reportTask(
      getVendorReport(
        seen,
        batches.map((batch) => ({ ...batch, qc_result: { received_quantity } })),
      ),
    );
  },
};

const challan: Work<Job> = {
  who: LOADER,
  goals: [1],
  prepare: (state) => {
    taskNamed('T-5021-1')(state).task_state = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
  },
  find: jobNamed('J-5021'),
  count: ({ job_payload }) => Number(job_payload?.invoice?.invoice_status === 'INVOICE_STATUS_REQUESTED'),
  report: ({ job_id, version }) => changeJob(getChallanRequest(job_id, version)),
};

export const STOCK_WORK: Record<string, Work> = {
  'an item that is taken in in two goes': halfTakenIn,
  'an item in two crates': intake('T-5002-IN-6', ['LPN-20481', 'LPN-20482']),
  'damaged units that a manager corrects': correction,
  'a quality check': check,
  'a quality check of an item that is missing': missingItem,
  'a count': count,
  'a put-away into two bins': putAway,
  'a replenishment': replenishment,
  'an item that goes back to its vendor': vendorReturn,
  'the challan of a return to a vendor': challan,
};

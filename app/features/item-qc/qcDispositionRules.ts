import { randomUUID } from 'expo-crypto';
import { sumOver } from '@/core/utils/sumOver';
import type { ProcuredSkuDetails } from '@/task-service/racks/skuTypes';
import { getQcAggregate, getTaskItems, NO_UNITS, withTaskItems } from '@/task-service/tasks/taskRecords';
import type { InventoryQcMeta, LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { RejectionCriteriaState } from '@/task-service/tasks/taskVocabulary';
import { getProcuredSkuDetailsAvailableQty, getQcCounts, withQcAggregate } from './qcRules';
import type { ItemQcBatchInput } from './qcTypes';

/** Latest date first; dates are texts of the form YYYY-MM-DD. */
const latestFirst = <Entry>(list: readonly Entry[], dateOf: (entry: Entry) => string) =>
  [...list].sort((a, b) => (dateOf(a) === dateOf(b) ? 0 : dateOf(a) > dateOf(b) ? -1 : 1));

export const sortTaskWithEarlyExpiry = (task: LoaderTask): LoaderTaskItem[] =>
  latestFirst(getTaskItems(task), (item) => item.expiry_date ?? '');

export const sortSkuConfigWithEarlyExpiry = (inputs: readonly ItemQcBatchInput[]): ItemQcBatchInput[] =>
  latestFirst(inputs, (input) => input.expDate);

/** Every batch is billed at the lowest invoice price among them. */
export function setMinimumInvoiceQtyInTask(task: LoaderTask): LoaderTask {
  const prices = getTaskItems(task).flatMap((item) => item.invoice_price ?? []);
  if (prices.length === 0) return task;
  const lowest = Math.min(...prices);
  return withTaskItems(
    task,
    getTaskItems(task).map((item) => ({ ...item, invoice_price: lowest })),
  );
}

/** Sums the batches up into the task's aggregate; the expected units there are the server's. */
export function calculateAggregateSumQC(task: LoaderTask): LoaderTask {
  const counts = getTaskItems(task).map(getQcCounts);
  const sumOf = (count: keyof InventoryQcMeta) => sumOver(counts, (entry) => entry[count]);
  return withQcAggregate(task, {
    ...getQcAggregate(task),
    received: sumOf('received'),
    good_to_go: sumOf('good_to_go'),
    damaged: sumOf('damaged'),
    expired: sumOf('expired'),
    missing: sumOf('missing'),
    excess: sumOf('excess'),
    excess_pr: sumOf('excess_pr'),
  });
}

function withoutUnits(item: LoaderTaskItem): InventoryQcMeta {
  const counts = getQcCounts(item);
  return { ...counts, ...NO_UNITS, total_quantity: counts.total_quantity };
}

/** Books all expected units as missing. What was counted before is dropped. */
export function markAllAsMissingItemQc(task: LoaderTask): LoaderTask {
  const items = sortTaskWithEarlyExpiry(task);
  const missing = getQcAggregate(task).total_quantity;
  return calculateAggregateSumQC(
    withTaskItems(
      task,
      items.map((item, position) => ({
        ...item,
        inventory_qc_meta: { ...withoutUnits(item), missing: position === items.length - 1 ? missing : 0 },
      })),
    ),
  );
}

/** A new batch of the same SKU, nothing counted yet. */
export const createBlankSkuItem = (item: LoaderTaskItem): LoaderTaskItem => ({
  ...item,
  inventory_qc_meta: withoutUnits(item),
  sku_comb: '',
  batch_id: randomUUID(),
});

/** What becomes of one batch while a task's units are shared out. */
interface Disposition {
  criterion: RejectionCriteriaState;
  accepted: number;
  rejected: number;
  excess: number;
  excess_pr: number;
}

/** Books rejected units as excess instead, up to `available`. Returns how many excess units are left. */
function replaceDispositionWithExcess(
  dispositions: Disposition[],
  criterion: RejectionCriteriaState,
  kind: 'excess' | 'excess_pr',
  available: number,
): number {
  let left = available;
  for (const row of dispositions) {
    if (row.criterion !== criterion) continue;
    const moved = Math.max(Math.min(row.rejected, left), 0);
    row.rejected -= moved;
    row[kind] = moved;
    left -= moved;
  }
  return left;
}

function addSubBatches(counts: InventoryQcMeta, input?: ItemQcBatchInput) {
  const parts = [counts, ...(input?.batches ?? [])];
  return {
    received: sumOver(parts, (part) => part.received),
    damaged: sumOver(parts, (part) => part.damaged),
  };
}

/**
 * Decides for every unit of a checked task whether it is accepted, rejected, missing or too much. The units
 * of batches that keep longest are accepted first. So missing units, and excess that no rejection covers, are
 * booked on the batch that expires first.
 */
export function calculateAggregateMissingAndExcess(
  task: LoaderTask,
  inputs: readonly ItemQcBatchInput[],
  procuredSkuDetails?: ProcuredSkuDetails | null,
): LoaderTask {
  const priced = setMinimumInvoiceQtyInTask(task);
  const items = sortTaskWithEarlyExpiry(priced);
  const sortedInputs = sortSkuConfigWithEarlyExpiry(inputs);

  const expected = getQcAggregate(task).total_quantity;
  const allowed = procuredSkuDetails ? getProcuredSkuDetailsAvailableQty(procuredSkuDetails) : expected;
  const isOverOrder = expected > allowed;
  const cap = isOverOrder ? allowed : expected;

  const received = items.map((item, position) => addSubBatches(getQcCounts(item), sortedInputs[position]));
  const totalReceived = sumOver(received, (entry) => entry.received);

  let toAccept = cap;
  const dispositions = received.map((entry, position): Disposition => {
    const none = { excess: 0, excess_pr: 0 };
    if (sortedInputs[position]?.isDateExpired) {
      return { ...none, criterion: RejectionCriteriaState.EXPIRED, accepted: 0, rejected: entry.received };
    }
    const accepted = Math.min(entry.received - entry.damaged, toAccept);
    toAccept -= accepted;
    const criterion = entry.damaged > 0 ? RejectionCriteriaState.DAMAGED : RejectionCriteriaState.ACCEPTED;
    return { ...none, criterion, accepted, rejected: entry.damaged };
  });

  const { EXPIRED, DAMAGED } = RejectionCriteriaState;
  const excessForPr = isOverOrder ? expected - allowed : 0;
  const surplus = Math.max(totalReceived - cap, 0);
  let excess = Math.max(surplus - excessForPr, 0);
  // Of the units billed beyond the order, only those that came can be among the rejected ones.
  let excessPr = Math.min(surplus, excessForPr);
  const neverCame = excessForPr - excessPr;
  for (const criterion of [EXPIRED, DAMAGED]) {
    excess = replaceDispositionWithExcess(dispositions, criterion, 'excess', excess);
  }
  for (const criterion of [EXPIRED, DAMAGED]) {
    excessPr = replaceDispositionWithExcess(dispositions, criterion, 'excess_pr', excessPr);
  }
  const last = dispositions.at(-1);
  if (last) {
    last.excess += excess;
    last.excess_pr += excessPr + neverCame;
  }

  const settled = items.map((item, position): LoaderTaskItem => {
    const row = dispositions[position];
    if (!row) return item;
    const isExpired = row.criterion === EXPIRED;
    return {
      ...item,
      inventory_qc_meta: {
        ...getQcCounts(item),
        received: received[position]?.received ?? 0,
        good_to_go: row.accepted,
        damaged: isExpired ? 0 : row.rejected,
        expired: isExpired ? row.rejected : 0,
        missing: row === last ? Math.max(cap - totalReceived, 0) : 0,
        excess: row.excess,
        excess_pr: row.excess_pr,
      },
    };
  });
  return calculateAggregateSumQC(withTaskItems(priced, settled));
}

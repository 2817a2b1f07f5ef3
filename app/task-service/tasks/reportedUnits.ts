import type { Received } from '@/core/utils/received';

/** What reports say of units, and where the records that they change show it. */

interface Inward {
  lpn_id?: string;
  inward_results?: {
    qc_result?: Record<string, number | null>;
    putaway_result?: { location?: object };
  }[];
}

/** A task, or the report of one. */
export type Reported = Received<{
  task_info?: { task_meta_qc?: object };
  task_payload?: {
    inwards?: Inward[];
    batch_aggregated_qc?: object;
    lpn_inwarding_details?: { id: string }[];
  };
}>;

type Counts = Record<string, number>;

const COUNTS =
  /^((accepted|damaged|expired|missing|picked)_)?quantity$|^quantity_at_|^(good_to_go|damaged|expired|missing)$/;

/** The sums of all counts in a part of a record; what was asked for is none. */
function sumUp(part: unknown, sums: Counts = {}): Counts {
  if (typeof part !== 'object' || part === null) return sums;
  for (const [key, value] of Object.entries(part)) {
    if (typeof value === 'number' && COUNTS.test(key)) sums[key] = (sums[key] ?? 0) + value;
    else if (!key.startsWith('requested_')) sumUp(value, sums);
  }
  return sums;
}

const isSameWhereBothCount = (told: Counts, shown: Counts) =>
  Object.entries(told).every(([key, count]) => shown[key] === undefined || shown[key] === count);

/** Where a task shows what came in by a report. Not all of it can be told apart from other reports. */
function findInward({ task_payload }: Reported, { lpn_id, inward_results }: Received<Inward>): unknown {
  const { inwards, lpn_inwarding_details: crates, batch_aggregated_qc } = task_payload ?? {};
  if (lpn_id) return crates?.find(({ id }) => id === lpn_id);
  if (inwards) return inwards.at(-1);
  // A manager reports by how much the counts change.
  const isCounted = inward_results?.every(({ putaway_result }) => putaway_result?.location);
  return isCounted && !crates?.length ? batch_aggregated_qc : undefined;
}

/** Whether a task shows the units of a report. What it doesn't show counts as the same. */
export function showsUnits(kept: Reported, sent: Reported) {
  const inward = sent.task_payload?.inwards?.[0];
  if (inward) return isSameWhereBothCount(sumUp(inward), sumUp(findInward(kept, inward)));
  const payload: Record<string, unknown> = { ...kept.task_payload };
  return (
    isSameWhereBothCount(sumUp(sent.task_info), sumUp(kept.task_info)) &&
    Object.entries(sent.task_payload ?? {}).every(([key, part]) =>
      isSameWhereBothCount(sumUp(part), sumUp(payload[key])),
    )
  );
}

const GOOD = ['accepted_quantity', 'picked_quantity', 'good_to_go', 'quantity_at_bin', 'quantity'];

/** The units of a report in words; the empty text when it counts none. */
export function describeUnits({ task_info, task_payload }: Reported) {
  // The batches of a quality check are summed up beside them.
  const counts = sumUp([task_payload, task_info?.task_meta_qc ?? task_info]);
  const good = GOOD.map((kind) => counts[kind]).find((count) => count !== undefined);
  const others = ['damaged', 'expired', 'missing'].flatMap((kind) => {
    const count = counts[`${kind}_quantity`] ?? counts[kind];
    return count ? `${count} ${kind}` : [];
  });
  return [good === undefined ? [] : `${good} ${good === 1 ? 'unit' : 'units'}`, others].flat().join(', ');
}

// Customers' returns: each report of a task adds to those before it

export const countReturned = ({ task_payload }: Reported) =>
  sumUp(task_payload?.inwards).accepted_quantity ?? 0;

export function withReturned<Task extends Reported>(task: Task, accepted_quantity: number): Task {
  const results = task.task_payload?.inwards?.[0]?.inward_results ?? [];
  const inward_results = results.map((result) => ({ ...result, qc_result: { accepted_quantity } }));
  return { ...task, task_payload: { ...task.task_payload, inwards: [{ inward_results }] } };
}

import type { Received } from '@/core/utils/received';

/** Compares the units in a report with those that its task shows afterwards. */

/** A task, or the report of one. */
export type Reported = Received<{
  task_info?: { task_meta_qc?: object };
  task_payload?: {
    inwards?: { lpn_id?: string }[];
    lpn_inwarding_details?: { id: string }[];
    batch_aggregated_qc?: object;
  };
}>;

const payloadOf = ({ task_payload }: Reported): Record<string, unknown> => ({ ...task_payload });

const COUNTS =
  /^((accepted|damaged|expired|missing|picked)_)?quantity$|^quantity_at_|^(good_to_go|damaged|expired|missing)$/;

type Count = [kind: string, units: number];

/** All counts in a part of a record, sorted by field name. What was requested is left out. */
function listCounts(part: unknown): Count[] {
  if (typeof part !== 'object' || part === null) return [];
  const fields = Object.entries(part).sort(([one], [other]) => (one < other ? -1 : 1));
  return fields.flatMap(([key, value]) => {
    if (typeof value === 'number' && COUNTS.test(key)) return [[key, value]];
    return key.startsWith('requested_') ? [] : listCounts(value);
  });
}

/** A quality check has sums beside its batches. Only the sums are read, or each unit would count twice. */
const countsOf = ({ task_info, task_payload }: Reported) =>
  listCounts([task_payload, task_info?.task_meta_qc ?? task_info]);

/** The units that the task shows for the report's crate. Without a crate: the sums over all reports. */
const takenIn = ({ task_payload: kept }: Reported, { task_payload: sent }: Reported) =>
  kept?.lpn_inwarding_details?.find(({ id }) => id === sent?.inwards?.[0]?.lpn_id) ??
  kept?.batch_aggregated_qc;

/** The task's counts in those parts that the report has too. */
function readBack(task: Reported, report: Reported) {
  const payload = payloadOf(task);
  const task_payload = Object.fromEntries(
    Object.keys(payloadOf(report)).map((key) => [
      key,
      payload[key] ?? (key === 'inwards' && takenIn(task, report)),
    ]),
  );
  return countsOf({ task_info: report.task_info && task.task_info, task_payload });
}

function sumUp(counts: Count[]) {
  const sums: Record<string, number> = {};
  for (const [kind, units] of counts) sums[kind] = (sums[kind] ?? 0) + units;
  return sums;
}

/** Whether the units that a task shows can include those of the report. */
export function mayShow(task: Reported, report: Reported) {
  const shown = sumUp(readBack(task, report));
  return Object.entries(sumUp(countsOf(report))).every(([kind, units]) => (shown[kind] ?? units) >= units);
}

const GOOD = ['accepted_quantity', 'picked_quantity', 'good_to_go', 'quantity_at_bin', 'quantity'];

function describe(counts: Count[]) {
  const sums = sumUp(counts);
  const good = GOOD.map((kind) => sums[kind]).find((units) => units !== undefined);
  const others = ['damaged', 'expired', 'missing'].flatMap((kind) => {
    const units = sums[`${kind}_quantity`] ?? sums[kind];
    return units ? `${units} ${kind}` : [];
  });
  const isNone = good === undefined || (good === 0 && others.length > 0);
  return [isNone ? [] : `${good} ${good === 1 ? 'unit' : 'units'}`, others].flat().join(', ');
}

/** Tells in words what the task has booked of an earlier report; undefined if `wanted` says just that. */
export function tellBooked(task: Reported, earlier: Reported, wanted: Reported) {
  // A report that nothing was found has no payload. Then the earlier report says which parts to read.
  const booked = readBack(task, { ...earlier, ...wanted });
  const told = countsOf(wanted);
  // Equal sums may lie in different places. So single counts are compared, unless the task keeps only sums.
  const areSummedUp = !!payloadOf(task).batch_aggregated_qc;
  const isNothing = told.length === 0 && booked.every(([, units]) => units === 0);
  const isSame =
    isNothing || (areSummedUp ? describe(booked) === describe(told) : String(booked) === String(told));
  return isSame ? undefined : describe(booked);
}

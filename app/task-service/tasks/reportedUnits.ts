import type { Received } from '@/core/utils/received';
import { TaskType } from './taskVocabulary';

/**
 * Compares the units in a report with those that its task shows afterwards:
 * - what was taken in, `inwards`, with what the task shows of the same crate, or else of all reports together
 * - any other part of a report with the same part of the task
 */

/** A task, or the report of one. */
export type Reported = Received<{
  task_type?: TaskType;
  task_info?: { task_meta_qc?: object };
  task_payload?: {
    inwards?: { lpn_id?: string }[];
    lpn_inwarding_details?: { id: string }[];
    batch_aggregated_qc?: object;
  };
}>;

/** Whether it is about an item that goes back to its vendor. */
export const isVendorReturn = ({ task_type }: Reported) => task_type === TaskType.TASK_TYPE_PICKING;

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

/** A quality check has sums beside its batches. Only the sums, `task_meta_qc`, are read, or each unit would count twice. */
const countsOf = ({ task_info, task_payload }: Reported) =>
  listCounts([task_payload, task_info?.task_meta_qc ?? task_info]);

/** What was taken in from the report's crate. Without a crate: the sums of all reports. */
function getIntake({ task_payload: shown }: Reported, { task_payload: reported }: Reported) {
  const crate = shown?.lpn_inwarding_details?.find(({ id }) => id === reported?.inwards?.[0]?.lpn_id);
  return crate ?? shown?.batch_aggregated_qc;
}

/** The counts in those parts of the task that the report has too. */
function countsShown(task: Reported, report: Reported) {
  const shown = payloadOf(task);
  const parts = Object.keys(payloadOf(report)).map((part) => [
    part,
    shown[part] ?? (part === 'inwards' && getIntake(task, report)),
  ]);
  return countsOf({
    task_info: report.task_info && task.task_info,
    task_payload: Object.fromEntries(parts),
  });
}

function sumUp(counts: Count[]) {
  const sums: Record<string, number> = {};
  for (const [kind, units] of counts) sums[kind] = (sums[kind] ?? 0) + units;
  return sums;
}

/** Whether the task shows at least the report's units. A kind of units that it lacks isn't compared. */
export function showsAtLeast(task: Reported, report: Reported) {
  const shown = sumUp(countsShown(task, report));
  return Object.entries(sumUp(countsOf(report))).every(([kind, units]) => (shown[kind] ?? units) >= units);
}

const GOOD = ['accepted_quantity', 'picked_quantity', 'good_to_go', 'quantity_at_bin', 'quantity'];

/** In words for the worker, such as "12 units, 1 damaged". */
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

/** Whether the task has booked just what the report tells. */
function isSame(task: Reported, booked: Count[], told: Count[]) {
  // The report says that nothing was found.
  if (told.length === 0) return booked.every(([, units]) => units === 0);
  // Equal sums may lie in different bins. So single counts are compared, unless the task keeps only sums.
  if (!payloadOf(task).batch_aggregated_qc) return String(booked) === String(told);
  return describe(booked) === describe(told);
}

/** What the task has booked, in words for the worker. Undefined if that is just what the report tells. */
export function tellBooked(task: Reported, report: Reported) {
  const told = countsOf(report);
  // An item that goes back to its vendor can be reported as not found without any parts. Then all that the
  // task shows is compared.
  const isNothingFound = isVendorReturn(report) && told.length === 0;
  const booked = isNothingFound ? countsOf(task) : countsShown(task, report);
  return isSame(task, booked, told) ? undefined : describe(booked);
}

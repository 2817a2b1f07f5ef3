import { EInwardingQCMetaType } from '@/task-service/tasks/taskVocabulary';
import { extractRequestedBatches, getPartialTaskCompletePayload } from '../../inwardingRules';
import { INWARDING_TEXTS } from '../../texts';
import type { BatchAggregatedQc, InwardingTask, InwardingTaskCompletePayload } from '../../types';

const { DAMAGE, EXPIRED, EXCESS } = EInwardingQCMetaType;

export type DispositionType = typeof DAMAGE | typeof EXPIRED | typeof EXCESS;

/** Units of one kind that a loader reported, and what the manager makes of them. */
export interface DispositionInput {
  defaultReportedQty: number;
  managerInputQty: number;
  qtyDiff: number;
  inputTitle: string;
  type: DispositionType;
  showInputField: boolean;
}

/** In the order on the screen; a kind of which nothing was reported is left out. */
export type DispositionInputs = Partial<Record<DispositionType, DispositionInput>>;

const KINDS: readonly { type: DispositionType; inputTitle: string; key: keyof BatchAggregatedQc }[] = [
  { type: DAMAGE, inputTitle: INWARDING_TEXTS.DAMAGED_UNITS, key: 'damaged_quantity' },
  { type: EXPIRED, inputTitle: INWARDING_TEXTS.EXPIRED_UNITS, key: 'expired_quantity' },
  { type: EXCESS, inputTitle: INWARDING_TEXTS.EXCESS_UNITS, key: 'excess_quantity' },
];

export function initializeDispositionInputData(task: InwardingTask, batchId: string): DispositionInputs {
  const units = task.task_payload?.batch_aggregated_qc?.[batchId] ?? {};
  const inputs: DispositionInputs = {};
  for (const { type, inputTitle, key } of KINDS) {
    const reported = units[key] ?? 0;
    if (reported > 0) {
      inputs[type] = {
        defaultReportedQty: reported,
        managerInputQty: reported,
        qtyDiff: 0,
        inputTitle,
        type,
        showInputField: true,
      };
    }
  }
  return inputs;
}

export function changeInput(
  inputs: DispositionInputs,
  type: DispositionType,
  managerInputQty: number,
): DispositionInputs {
  const input = inputs[type];
  if (!input) return inputs;
  const qtyDiff = managerInputQty - input.defaultReportedQty;
  return { ...inputs, [type]: { ...input, managerInputQty, qtyDiff } };
}

/**
 * Call it when the manager leaves a field. Fewer damaged units than reported means more sound ones, which
 * replace the excess units. So the excess becomes 0 and its field is hidden, until the damage is back at the
 * reported number.
 */
export function dropExcessOnLessDamage(inputs: DispositionInputs, leftType: DispositionType) {
  const { [DAMAGE]: damage, [EXCESS]: excess } = inputs;
  if (leftType !== DAMAGE || !damage || !excess) return inputs;
  const isLess = damage.managerInputQty < damage.defaultReportedQty;
  const isDropped = !excess.showInputField;
  if (isLess === isDropped) return inputs;
  const { defaultReportedQty } = excess;
  return {
    ...inputs,
    [EXCESS]: {
      ...excess,
      managerInputQty: defaultReportedQty,
      qtyDiff: isLess ? -defaultReportedQty : 0,
      showInputField: !isLess,
    },
  };
}

/** What is wrong with the inputs, in words for the manager; empty when nothing is. */
export function findDispositionFault(inputs: DispositionInputs, limit: number): string {
  const { [DAMAGE]: damage, [EXPIRED]: expired } = inputs;
  const isUnchanged = Object.values(inputs).every(
    ({ managerInputQty, defaultReportedQty }) => managerInputQty === defaultReportedQty,
  );
  if (isUnchanged) return INWARDING_TEXTS.DISPOSITION_NOT_UPDATED;
  if (damage && damage.managerInputQty > damage.defaultReportedQty) {
    return `Damage units: ${damage.managerInputQty} cannot be more than reported damaged units: ${damage.defaultReportedQty}`;
  }
  if (expired && expired.managerInputQty > expired.defaultReportedQty) {
    return `Expired units: ${expired.managerInputQty} cannot be more than reported expired units: ${expired.defaultReportedQty}`;
  }
  // A reported number may be above a field's limit. It is allowed, as long as it isn't raised.
  const areAllowed = Object.values(inputs).every(
    ({ managerInputQty, defaultReportedQty }) => managerInputQty <= Math.max(limit, defaultReportedQty),
  );
  return areAllowed ? '' : INWARDING_TEXTS.DISPOSITION_NOT_UPDATED;
}

export function getReqBodyForDispositionData(
  task: InwardingTask,
  inputs: DispositionInputs,
  selectedBatchId: string,
): InwardingTaskCompletePayload {
  const results = extractRequestedBatches(task)
    .filter((batch) => batch.batch_id === selectedBatchId)
    .map(({ expiry_date }) => ({
      qc_result: {
        expired_quantity: inputs[EXPIRED]?.qtyDiff ?? 0,
        damaged_quantity: inputs[DAMAGE]?.qtyDiff ?? 0,
        excess_quantity: inputs[EXCESS]?.qtyDiff ?? 0,
      },
      putaway_result: {},
      batch: { batch_id: selectedBatchId, expiry_date },
    }));
  return getPartialTaskCompletePayload(task, [], results);
}

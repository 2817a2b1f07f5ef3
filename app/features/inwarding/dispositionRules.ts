import { BatchDateType } from '@/core/texts/skuVocabulary';
import {
  type DateOrTime,
  formatDate,
  getExpDateFromMfgDate,
  getMfgDateFromExpDate,
  isMinDateAllowed,
} from '@/core/utils/dateUtils';
import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import { getSkuImage, getSkuPrimaryLocation, NO_QC_UNITS } from './inwardingRules';
import type {
  BatchUiConfig,
  ExcessDateGroup,
  InwardingBatch,
  InwardingLocationEntry,
  InwardingQcResult,
  InwardingTask,
  LpnInwardingDetail,
  LpnQuantityMismatch,
  RequestedBatch,
  SuggestedLocation,
} from './types';

type Task = InwardingTask | null | undefined;

const receivedOf = (batch: InwardingBatch) => batch.qc_result.received_quantity ?? 0;

const withUnits = (
  batch: InwardingBatch,
  qcResult: Partial<InwardingQcResult>,
  atBin: number,
  atSafetyStock: number,
): InwardingBatch => ({
  ...batch,
  qc_result: { ...batch.qc_result, ...qcResult },
  putaway_result: {
    ...batch.putaway_result,
    quantity_at_bin: atBin,
    quantity_at_safety_stock: atSafetyStock,
  },
});

/** Books the units in the safety stock on the last batch, and those that aren't expected as excess. */
function addSafetyStock(batch: InwardingBatch, units: number, left: number): InwardingBatch {
  const { accepted_quantity, expired_quantity, excess_quantity } = batch.qc_result;
  const toSafetyStock = Math.min(units, left);
  const excess = excess_quantity + Math.max(0, units - left);
  const { quantity_at_bin } = batch.putaway_result;
  return batch.ui_config?.isExpired
    ? withUnits(
        batch,
        { expired_quantity: expired_quantity + toSafetyStock, excess_quantity: excess },
        quantity_at_bin,
        0,
      )
    : withUnits(
        batch,
        { accepted_quantity: accepted_quantity + toSafetyStock, excess_quantity: excess },
        quantity_at_bin,
        toSafetyStock,
      );
}

/**
 * Splits the counted units into accepted, expired and excess ones, by how many are still expected. The last
 * batches of the list get the excess. Damaged units don't count.
 */
export function calculateInwardingDisposition(
  batches: readonly InwardingBatch[],
  remainingQty: number,
  hasSafetyStock = false,
  safetyStockUnits = 0,
): { batches: InwardingBatch[]; remainingQtyLeft: number } {
  let left = remainingQty;
  const disposed = batches.map((batch) => {
    const taken = Math.min(receivedOf(batch), left);
    left -= taken;
    const accepted = batch.ui_config?.isExpired ? 0 : taken;
    const qcResult = {
      accepted_quantity: accepted,
      expired_quantity: taken - accepted,
      excess_quantity: receivedOf(batch) - taken,
    };
    return withUnits(batch, qcResult, accepted, 0);
  });
  const last = disposed.at(-1);
  if (!hasSafetyStock || !last) return { batches: disposed, remainingQtyLeft: left };
  return {
    batches: [...disposed.slice(0, -1), addSafetyStock(last, safetyStockUnits, left)],
    remainingQtyLeft: Math.max(0, left - safetyStockUnits),
  };
}

/** A batch that expires on the cut-off day is still accepted, and so is one without a date. */
export const isExpAllowed = (batch: InwardingBatch, cutoffDate: string): boolean =>
  !batch.batch.expiry_date || !cutoffDate || isMinDateAllowed(batch.batch.expiry_date, cutoffDate);

const dateTypeOf = (batch: InwardingBatch) => batch.ui_config?.date_type ?? BatchDateType.EXPIRY;
const shelfLifeOf = (batch: InwardingBatch) => batch.ui_config?.effectiveShelfLifeDays ?? 0;

/** What a pack of the batch says, as YYYY-MM-DD, if it expires on the given day. */
const toPrintedDate = (batch: InwardingBatch, expiryDate: string): string =>
  getMfgDateFromExpDate(expiryDate, dateTypeOf(batch), shelfLifeOf(batch));

const getShownDate = (batch: InwardingBatch): string => toPrintedDate(batch, batch.batch.expiry_date);

/** Where the open date picker starts. */
export function getInwardingDate(batch: InwardingBatch): Date | undefined {
  if (!batch.ui_config?.showDatePicker) return undefined;
  return batch.batch.expiry_date ? new Date(getShownDate(batch)) : new Date();
}

/** The first day that the date picker offers; none when the task sets no limit. */
export function getMinimumDate(batch: InwardingBatch): string | undefined {
  const earliestExpiry = batch.ui_config?.minAllowedExpDate;
  return earliestExpiry && toPrintedDate(batch, earliestExpiry);
}

export const getInwardingDateText = (batch: InwardingBatch): string | undefined =>
  batch.batch.expiry_date ? formatDate(getShownDate(batch), 'YYYY-MM-DD', 'DD/MM/YYYY') : undefined;

export const getInwardingExpDate = (pickedDate: DateOrTime, batch: InwardingBatch): string =>
  getExpDateFromMfgDate(pickedDate, dateTypeOf(batch), shelfLifeOf(batch));

/** Whether the batch is dated by its expiry; it says nothing of whether it has expired. */
export const isBatchExpired = (batch: InwardingBatch): boolean => dateTypeOf(batch) === BatchDateType.EXPIRY;
export const isBatchDateTypePackaging = (batch: InwardingBatch): boolean =>
  dateTypeOf(batch) === BatchDateType.PACKAGING;
export const getAlternateDateType = (batch: InwardingBatch): BatchDateType =>
  isBatchExpired(batch) ? BatchDateType.PACKAGING : BatchDateType.EXPIRY;

/** The place of the switch's thumb. */
export const getDateTypeToggleSwitchValue = (batch: InwardingBatch): number =>
  isBatchDateTypePackaging(batch) ? 20 : 4;

/** The batches of a location as its input begins with them. */
export const getCustomBatchesForLocation = (
  entries: readonly InwardingLocationEntry[],
  locationId: string,
): InwardingBatch[] =>
  entries
    .filter((entry) => entry.locationId === locationId)
    .flatMap((entry) =>
      entry.batches.map((batch) => {
        const isExpired = !isExpAllowed(batch, entry.inwardingCutoffDate);
        const uiConfig: BatchUiConfig = {
          date_type: entry.dateType,
          effectiveShelfLifeDays: entry.effectiveShelfLifeDays,
          // A batch that came without a date needs one, or the loader could not go on.
          isExpiryDateEditable: entry.isExpiryDateEditable || !batch.batch.expiry_date,
          minAllowedExpDate: entry.minAllowedExpDate,
          inwardingCutoffDate: entry.inwardingCutoffDate,
          isExpired,
          primaryFcOperationType: entry.primaryFcOperationType,
          showDamage: false,
          showDatePicker: false,
          hasReceivedInputTouched: false,
          hasDamagedInputTouched: false,
          isUnCollapsed: entry.batches.length > 1 || !batch.batch.expiry_date || isExpired,
        };
        return {
          ...batch,
          qc_result: { ...batch.qc_result, received_quantity: 0 },
          ui_config: uiConfig,
        };
      }),
    );

/** A further batch found on the packs. Its date can always be entered. */
export const createCustomBatch = (
  firstBatch: InwardingBatch,
  batchId = '',
  expiryDate = '',
): InwardingBatch => ({
  batch: { batch_id: batchId, expiry_date: expiryDate },
  qc_result: { ...NO_QC_UNITS, received_quantity: 0 },
  putaway_result: {
    location: { ...firstBatch.putaway_result.location },
    quantity_at_bin: 0,
    quantity_at_safety_stock: 0,
  },
  ui_config: firstBatch.ui_config && {
    ...firstBatch.ui_config,
    isExpiryDateEditable: true,
    showDatePicker: false,
    hasReceivedInputTouched: false,
    hasDamagedInputTouched: false,
    isExpired: expiryDate ? firstBatch.ui_config.isExpired : false,
  },
});

/** Whether the invoice names the batch. Without ids, a date may occur as often as the invoice lists it. */
function isOnInvoice(
  { batch }: InwardingBatch,
  batches: readonly InwardingBatch[],
  invoice: readonly RequestedBatch[],
): boolean {
  const isSame = ({ batch_id, expiry_date }: RequestedBatch) =>
    (batch_id ?? '') === batch.batch_id && expiry_date === batch.expiry_date;
  return batches.filter((other) => isSame(other.batch)).length <= invoice.filter(isSame).length;
}

const isOnlyOneOfItsDate = (batch: InwardingBatch, batches: readonly InwardingBatch[]): boolean =>
  batches.every((other) => other === batch || other.batch.expiry_date !== batch.batch.expiry_date);

/**
 * Whether the input is complete: each batch has a date, and each but the first has units. Two batches may
 * have the same date only if the invoice names both.
 */
export const checkBothExpiryWithQtyFilledAndSameExpiryCheck = (
  batches: readonly InwardingBatch[],
  invoice: readonly RequestedBatch[],
): boolean =>
  batches.every(
    (batch, index) =>
      !!batch.batch.expiry_date &&
      (index === 0 || receivedOf(batch) !== 0) &&
      (isOnInvoice(batch, batches, invoice) || isOnlyOneOfItsDate(batch, batches)),
  );

export const getShortage = (batches: readonly InwardingBatch[], remainingQty: number): number =>
  Math.max(0, remainingQty - sumOver(batches, receivedOf));

export const areAnyShortage = (batches: readonly InwardingBatch[], remainingQty: number): boolean =>
  getShortage(batches, remainingQty) > 0;

export const getLpnLevelDetails = (task: Task, lpnId: string): LpnInwardingDetail | undefined =>
  task?.task_payload?.lpn_inwarding_details?.find((detail) => detail.id === lpnId);

/** Units that the LPN still expects; none when the task doesn't list it. */
export function lpnRemainingQuantity(task: Task, lpnId = ''): number {
  const {
    expected_quantity = 0,
    damaged_quantity = 0,
    accepted_quantity = 0,
    expired_quantity = 0,
  } = withoutNulls(lpnId ? getLpnLevelDetails(task, lpnId) : undefined);
  return Math.max(0, expected_quantity - (damaged_quantity + accepted_quantity + expired_quantity));
}

/** Compares the units entered for an LPN with those that it still expects. Excess units don't count. */
export function isQuantityMismatchInLPNLevel(
  task: Task,
  lpnId = '',
  batches: readonly InwardingBatch[] = [],
): { quantityMismatch: LpnQuantityMismatch | null; isInvalid: boolean } {
  if (!task || !lpnId) return { quantityMismatch: null, isInvalid: false };
  const expectedQuantity = lpnRemainingQuantity(task, lpnId);
  const currentInwardQuantity = sumOver(
    batches,
    ({ qc_result }) => qc_result.accepted_quantity + qc_result.damaged_quantity + qc_result.expired_quantity,
  );
  return {
    quantityMismatch: { expectedQuantity, currentInwardQuantity },
    isInvalid: expectedQuantity !== currentInwardQuantity,
  };
}

export function findNextLocaion(
  entries: readonly InwardingLocationEntry[],
  currentLocationId: string,
  task: Task,
): SuggestedLocation | null {
  const visited = new Set([currentLocationId, ...entries.map((entry) => entry.locationId)]);
  return (
    task?.task_payload?.suggested_locations?.find(({ id, qr_code }) => qr_code && !visited.has(id)) ?? null
  );
}

/** Enters a finished location into the task's list. */
export const updateBatchesByLocation = (
  locationId: string,
  entries: readonly InwardingLocationEntry[],
  batches: readonly InwardingBatch[],
): InwardingLocationEntry[] =>
  entries.map((entry) =>
    entry.locationId === locationId
      ? {
          ...entry,
          batches: [...batches],
          isCompleted: true,
          unitsPlaced: sumOver(
            batches,
            ({ putaway_result }) => putaway_result.quantity_at_bin + putaway_result.quantity_at_safety_stock,
          ),
          unitsDamaged: sumOver(batches, ({ qc_result }) => qc_result.damaged_quantity),
        }
      : entry,
  );

const returnedOf = ({ qc_result }: InwardingBatch) => qc_result.excess_quantity + qc_result.expired_quantity;

export const isAnyExcessOrExpiredItemPresentBatches = (batches: readonly InwardingBatch[]): boolean =>
  batches.some((batch) => returnedOf(batch) > 0);

/** The units that go back to the vendor, by the date on their packs. */
export function combineBatchesAndCalculateExcessAndExpired(
  entries: readonly InwardingLocationEntry[],
  task: Task,
): ExcessDateGroup[] {
  const groups = new Map<string, ExcessDateGroup>();
  for (const batch of entries.flatMap((entry) => entry.batches)) {
    if (returnedOf(batch) === 0) continue;
    const { expiry_date: expiryDate } = batch.batch;
    const group = groups.get(expiryDate) ?? {
      date: expiryDate && getShownDate(batch),
      dateType: dateTypeOf(batch),
      qty: 0,
      imageId: getSkuImage(task),
    };
    groups.set(expiryDate, { ...group, qty: group.qty + returnedOf(batch) });
  }
  return [...groups.values()];
}

export const isExpDateEmpty = (batches: readonly InwardingBatch[]): boolean =>
  batches.some((batch) => batch.batch.expiry_date === '');

/** A 0 shows only after it was typed. */
const toInputText = (quantity: number, isTouched = false) =>
  quantity !== 0 || isTouched ? String(quantity) : '';

export const getReceivedInputText = (batch: InwardingBatch): string =>
  batch.ui_config ? toInputText(receivedOf(batch), batch.ui_config.hasReceivedInputTouched) : '';

export const getDamagedInputText = (batch: InwardingBatch): string =>
  batch.ui_config
    ? toInputText(batch.qc_result.damaged_quantity, batch.ui_config.hasDamagedInputTouched)
    : '';

export const shouldAddItemMappingForNewLocation = (task: Task): boolean =>
  !task?.is_item_already_mapped_to_new_location && !!getSkuPrimaryLocation(task)?.user_added;

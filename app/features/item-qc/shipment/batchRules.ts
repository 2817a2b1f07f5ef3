import { BatchDateType } from '@/core/texts/skuVocabulary';
import {
  getExpDateFromMfgDate,
  isDateExpiredUnsellable,
  validateItemQCInputDate,
} from '@/core/utils/dateUtils';
import { MAX_QTY_ALLOWED } from '@/core/utils/numberUtils';
import { isFreebieItem } from '@/core/utils/skuUtils';
import { sumOver } from '@/core/utils/sumOver';
import { getQcAggregate, getTaskItems, withTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { InputTypeKey, type InwardingType } from '@/task-service/tasks/taskVocabulary';
import { createBlankSkuItem, sortTaskWithEarlyExpiry } from '../qcDispositionRules';
import {
  getDeltaFromSKUInfoSafely,
  getEditableFields,
  getQcCounts,
  isDamagedQtyExceed,
  isDsdShipment,
  isInvoicePriceExceed,
  isMRPExceed,
  isSkuDataFieldsEmpty,
} from '../qcRules';
import type { QcForm, SkuMappingConfigEntry, SubBatchInput } from './types';

type Row = SkuMappingConfigEntry;

/** A typed number above the limit is invalid. Only the sum of several lines may be above it. */
const readUnits = (text: string) => (Number(text) <= MAX_QTY_ALLOWED ? Number(text) : Number.NaN);

/** The moment against which every date is checked. */
export const getTaskStart = (task: LoaderTask) => task.start_time || task.updated_at_time || Date.now();

const isExpired = (task: LoaderTask, batch: LoaderTaskItem) =>
  isDateExpiredUnsellable(getTaskStart(task), batch.expiry_date ?? '', batch.inwarding_cutoff || 0);

const toRow = (batch: LoaderTaskItem, position: number): Row => ({
  key: `${batch.batch_id}-${position}`,
  expDate: batch.expiry_date ?? '',
  isDateInvalid: !batch.expiry_date,
  isDateExpired: false,
  isMrpPending: false,
  isMrpMissing: false,
  showDamagedInput: getQcCounts(batch).damaged > 0,
  showMRPExceedError: false,
  showInvoicePriceExceedError: false,
  showDamagedExceedError: false,
  batches: [],
  unlocked: {
    date: !batch.expiry_date,
    mrp: !batch.price && !isFreebieItem(batch),
    cost: !batch.invoice_price && !isFreebieItem(batch),
  },
});

/**
 * How many damaged units the worker had entered for a batch of a checked item. The batch may name fewer:
 * where more units came than were billed or ordered, damaged ones were booked as excess.
 */
function getEnteredDamage(task: LoaderTask, batch: LoaderTaskItem): number {
  const { received, good_to_go, damaged, excess, excess_pr } = getQcCounts(batch);
  // All units of an expired batch go back, damaged or not. So its damaged units aren't counted apart.
  if (isExpired(task, batch)) return damaged;

  // Sound units that are too many are all counted as excess of the batch that expires first, which is the
  // last one of the sorted batches. So the excess units of any other batch that hasn't expired are damaged.
  const firstToExpire = sortTaskWithEarlyExpiry(task).at(-1);
  if (batch !== firstToExpire) return damaged + excess + excess_pr;

  // The excess of this last batch can be damaged units or sound ones. If the delivery had too few sound
  // units, all of them were accepted, so the rest is damaged. If it had enough, nobody can tell, and it makes
  // no difference: all that wasn't accepted is excess.
  const item = getQcAggregate(task);
  const areSoundUnitsShort = item.damaged + item.expired + item.missing > 0;
  return areSoundUnitsShort ? received - good_to_go : 0;
}

/** The form for an item. One that was checked before shows what the worker had entered. */
export function createForm(given: LoaderTask): QcForm {
  const task = withTaskItems(
    given,
    getTaskItems(given).map((batch) => ({
      ...batch,
      inventory_qc_meta: { ...getQcCounts(batch), damaged: getEnteredDamage(given, batch) },
    })),
  );
  const rows = getTaskItems(task).map((batch, position) => ({
    ...toRow(batch, position),
    isDateExpired: !batch.expiry_date || isExpired(task, batch),
  }));
  return { task, rows };
}

/** The form while the MRPs of all its batches are looked up. Without a date or a price type there is no lookup. */
export function awaitMrps({ task, rows }: QcForm): QcForm {
  const batches = getTaskItems(task);
  const isAwaited = (position: number) =>
    Boolean(batches[position]?.expiry_date && batches[position]?.sp_type);
  return { task, rows: rows.map((row, position) => ({ ...row, isMrpPending: isAwaited(position) })) };
}

interface Change {
  batch?: Partial<LoaderTaskItem>;
  row?: Partial<Row>;
}

/** Whether one of the typed values is not a number. */
const lacksNumber = (typed: object) => Object.values(typed).some(Number.isNaN);

const replaceAt = <Entry>(list: readonly Entry[], position: number, entry: Entry) =>
  list.map((held, at) => (at === position ? entry : held));

function changeBatch(form: QcForm, position: number, changeOf: (batch: LoaderTaskItem, row: Row) => Change) {
  const batches = getTaskItems(form.task);
  const batch = batches[position];
  const row = form.rows[position];
  if (!batch || !row) return form;
  const change = changeOf(batch, row);
  return {
    task: withTaskItems(form.task, replaceAt(batches, position, { ...batch, ...change.batch })),
    rows: replaceAt(form.rows, position, { ...row, ...change.row }),
  };
}

const hasShelfLife = (batch: LoaderTaskItem) => Boolean(batch.shelf_life_days);

/** Whether a batch is dated by its packaging but has no shelf life. Then its expiry can't be worked out. */
export const needsExpiryDate = (batch: LoaderTaskItem) =>
  batch.date_type === BatchDateType.PACKAGING && !hasShelfLife(batch);

/** Without a shelf life, the packaging date can't be shown. Then a known expiry date is shown instead. */
export const withKnownDates = (task: LoaderTask): LoaderTask =>
  withTaskItems(
    task,
    getTaskItems(task).map((batch) =>
      batch.expiry_date && needsExpiryDate(batch) ? { ...batch, date_type: BatchDateType.EXPIRY } : batch,
    ),
  );

/**
 * With `isStored`, checks the date that the batch has already. Otherwise enters a picked date, of the kind
 * that the batch's label shows. The MRP of a direct shipment depends on the date, so after a new date the
 * batch waits for its MRP. Without a price type, there is no lookup to wait for.
 */
export const onDsdShipmentScreenExpiryChange = (
  rows: Row[],
  task: LoaderTask,
  date: Date | string,
  isStored: boolean,
  position: number,
  typeOfInwarding?: InwardingType,
): QcForm =>
  changeBatch({ task, rows }, position, (batch, { unlocked }) => {
    if (!isStored && needsExpiryDate(batch)) {
      return { batch: { expiry_date: '' }, row: { expDate: '', isDateInvalid: true, isMrpPending: false } };
    }
    const shelfLife = batch.shelf_life_days || 0;
    const delta = getDeltaFromSKUInfoSafely(batch);
    const expiry = isStored
      ? String(date)
      : getExpDateFromMfgDate(date, batch.date_type ?? undefined, shelfLife, delta);
    // Without a shelf life, no date can be called wrong.
    const isDateInvalid =
      hasShelfLife(batch) &&
      !validateItemQCInputDate(getTaskStart(task), expiry, shelfLife, task.task_id, batch.sku_id, delta);
    return {
      batch: { expiry_date: expiry },
      row: {
        expDate: expiry,
        isDateInvalid,
        unlocked: { ...unlocked, date: unlocked.date || isDateInvalid },
        isDateExpired: isExpired(task, { ...batch, expiry_date: expiry }),
        ...(!isStored && { isMrpPending: isDsdShipment(typeOfInwarding) && Boolean(batch.sp_type) }),
      },
    };
  });

export const onDsdShipmentScreenOnDateChange = (
  { task, rows }: QcForm,
  position: number,
  picked: Date,
  typeOfInwarding?: InwardingType,
) => onDsdShipmentScreenExpiryChange(rows, task, picked, false, position, typeOfInwarding);

export const onExpriyTypeChange = (form: QcForm, position: number, dateType: BatchDateType) =>
  changeBatch(form, position, () => ({ batch: { date_type: dateType } }));

function withUnits(batch: LoaderTaskItem, units: { received?: number; damaged?: number }): Change {
  const counts = { ...getQcCounts(batch), ...units };
  return {
    batch: { inventory_qc_meta: counts },
    row: { showDamagedExceedError: isDamagedQtyExceed(counts.damaged, counts.received) },
  };
}

const lowestOf = (prices?: readonly number[] | null) => (prices?.length ? Math.min(...prices) : 0);

function withMrp(batch: LoaderTaskItem, price: number, tolerance: number): Change {
  const reference = lowestOf(batch.price_list) || batch.catalog_price || 0;
  return {
    batch: { price },
    row: {
      showMRPExceedError: price > 0 && isMRPExceed(price, reference, tolerance),
      showInvoicePriceExceedError: isInvoicePriceExceed(batch.invoice_price ?? 0, price, batch),
    },
  };
}

/** Enters a typed price or number of units. An MRP may lie up to `tolerance` percent from the known one. */
export function onDsdShipmentScreenTextInputChange(
  _skuId: string,
  position: number,
  input: InputTypeKey,
  text: string,
  task: LoaderTask,
  rows: Row[],
  tolerance: number,
): QcForm {
  const form = { task, rows };
  if (input === InputTypeKey.MRP)
    return changeBatch(form, position, (batch) => withMrp(batch, Number(text), tolerance));
  if (input === InputTypeKey.INVOICE_PRICE) {
    const price = Number(text);
    return changeBatch(form, position, (batch) => ({
      batch: { invoice_price: price },
      row: { showInvoicePriceExceedError: isInvoicePriceExceed(price, batch.price ?? 0, batch) },
    }));
  }
  const units =
    input === InputTypeKey.RECEIVED_QTY ? { received: readUnits(text) } : { damaged: readUnits(text) };
  const counted = changeBatch(form, position, (batch) => withUnits(batch, units));
  const expiry = getTaskItems(task)[position]?.expiry_date;
  return expiry
    ? onDsdShipmentScreenExpiryChange(counted.rows, counted.task, expiry, true, position)
    : counted;
}

/**
 * Enters the MRPs that a lookup has found, or the one that the worker chose among them. If none was found, he
 * has to enter the date again. If the task locks the date, he can repeat the lookup instead.
 */
export const onDsdShipmentScreenUpdateMrpForExpiry = (
  form: QcForm,
  position: number,
  prices: number[],
  chosen?: number,
): QcForm =>
  changeBatch(form, position, (batch, row) => {
    if (chosen === 0) return {};
    const price = chosen ?? lowestOf(prices);
    const isDateEditable = Boolean(getEditableFields(batch).is_expiry_date_editable);
    const hasNone = prices.length === 0;
    return {
      batch: { price, price_list: prices, ...(hasNone && isDateEditable && { expiry_date: '' }) },
      row: {
        isMrpMissing: hasNone && !isDateEditable,
        showMRPExceedError: false,
        // An invoice price that was too high for the MRP before may be right for this one.
        showInvoicePriceExceedError:
          row.showInvoicePriceExceedError && isInvoicePriceExceed(batch.invoice_price ?? 0, price, batch),
        isMrpPending: chosen !== undefined && row.isMrpPending,
      },
    };
  });

/**
 * Gives the MRPs that were looked up for a date to the batch that asked, if it still has that date. Other
 * batches that wait for MRPs of that date get them too, as a batch that is added during a lookup starts none.
 */
export const takeLookedUpMrps = (form: QcForm, key: string, expiry: string, prices: number[]): QcForm =>
  form.rows.reduce(
    (held, row, position) =>
      row.expDate === expiry && (row.key === key || row.isMrpPending)
        ? onDsdShipmentScreenUpdateMrpForExpiry(held, position, prices)
        : held,
    form,
  );

export function addSkuItemBatch(form: QcForm): QcForm {
  const batches = getTaskItems(form.task);
  const last = batches.at(-1);
  const lastRow = form.rows.at(-1);
  if (!last || !lastRow) return form;
  const added = createBlankSkuItem(last);
  const { isMrpPending, unlocked } = lastRow;
  return {
    task: withTaskItems(form.task, [...batches, added]),
    // The new batch's date can always be entered: a batch is added for packs that bear another date.
    rows: [
      ...form.rows,
      { ...toRow(added, batches.length), isMrpPending, unlocked: { ...unlocked, date: true } },
    ],
  };
}

export function onRemoveSkuBatch({ task, rows }: QcForm, position: number): QcForm {
  const isKept = (_entry: unknown, at: number) => at !== position;
  return { task: withTaskItems(task, getTaskItems(task).filter(isKept)), rows: rows.filter(isKept) };
}

export const onShowUnitsDamagedClick = (form: QcForm, position: number) =>
  changeBatch(form, position, () => ({ row: { showDamagedInput: true } }));

export const addToThisBatch = (form: QcForm, position: number) =>
  changeBatch(form, position, (_batch, { batches }) => ({
    row: { batches: [...batches, { received: 0, damaged: 0, showDamaged: false }] },
  }));

const changePart = (form: QcForm, position: number, part: number, change: Partial<SubBatchInput>) =>
  changeBatch(form, position, (_batch, { batches }) => ({
    row: { batches: batches.map((held, at) => (at === part ? { ...held, ...change } : held)) },
  }));

export const showDamagedInputWithinBatch = (form: QcForm, position: number, part: number) =>
  changePart(form, position, part, { showDamaged: true });

export const onInputChangeWithinBatch = (
  form: QcForm,
  position: number,
  part: number,
  text: string,
  isDamaged: boolean,
): QcForm =>
  changePart(form, position, part, isDamaged ? { damaged: readUnits(text) } : { received: readUnits(text) });

export const hasTooManyDamaged = ({ damaged, received }: SubBatchInput) =>
  isDamagedQtyExceed(damaged, received);

export const mergeSubBatches = (form: QcForm, position: number) =>
  changeBatch(form, position, (batch, { batches, showDamagedInput }) => {
    const parts = [getQcCounts(batch), ...batches];
    if (batches.some(hasTooManyDamaged) || parts.some(lacksNumber)) return {};
    const damaged = sumOver(parts, (part) => part.damaged);
    const merged = withUnits(batch, { received: sumOver(parts, (part) => part.received), damaged });
    return {
      ...merged,
      row: { ...merged.row, batches: [], showDamagedInput: showDamagedInput || damaged > 0 },
    };
  });

const hasPriceError = (row?: Row) => Boolean(row?.showMRPExceedError || row?.showInvoicePriceExceedError);

export const isAddBatchDisabled = (rows: readonly Row[]) => hasPriceError(rows.at(-1));

const hasError = (row: Row) =>
  hasPriceError(row) ||
  row.isDateInvalid ||
  row.showDamagedExceedError ||
  row.batches.some((part) => hasTooManyDamaged(part) || lacksNumber(part));

/** Whether every batch is filled in without an error, and has a date of its own. */
export function isFormComplete({ task, rows }: QcForm, isDsd: boolean): boolean {
  const batches = getTaskItems(task);
  return (
    batches.length > 0 &&
    !rows.some(hasError) &&
    new Set(batches.map(({ expiry_date }) => expiry_date)).size === batches.length &&
    !batches.some(
      (batch) =>
        isSkuDataFieldsEmpty(batch, isDsd) ||
        lacksNumber({ mrp: batch.price, cost: batch.invoice_price, ...getQcCounts(batch) }),
    )
  );
}

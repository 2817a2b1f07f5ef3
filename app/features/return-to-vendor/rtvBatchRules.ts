import { COLOR_TOKENS } from '@/components/theme/colors';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { EMPTY_STRING } from '@/core/texts/texts';
import { getDateTextInMonths, getMfgDateFromExpDate } from '@/core/utils/dateUtils';
import { format } from '@/core/utils/stringUtils';
import { getSkuShelfLifeDays } from './rtvRules';
import { RTV_TEXTS } from './texts';
import type { BatchDescription, RTVInputBatch, RTVTask } from './types';

const { INPUT_SCREEN } = RTV_TEXTS;

const getInitialDescription = (): BatchDescription => ({
  text_color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
  background: COLOR_TOKENS.BACKGROUND.SECONDARY_ALPHA,
  messages: [...INPUT_SCREEN.INTIAL_INPUT_DESCRIPTION],
  showInvalidquantity: false,
});

/** The batches of a task, ready for input. */
export const getBatchesFromTask = (task: RTVTask | null | undefined): RTVInputBatch[] =>
  (task?.task_payload?.batches ?? []).map((batch) => ({
    ...batch,
    ui_config: {
      date_type: BatchDateType.EXPIRY,
      hasReceivedInputTouched: false,
      effectiveShelfLifeDays: getSkuShelfLifeDays(task),
      description: getInitialDescription(),
    },
    qc_result: { received_quantity: 0 },
  }));

/** What is said below the input of a batch for which `units` were entered. */
export function getBatchDescription(batch: RTVInputBatch, units: number): BatchDescription {
  const requested = batch.requested_quantity;
  if (Number.isNaN(units)) return { ...getInitialDescription(), showInvalidquantity: true };
  if (units > requested) {
    return {
      text_color: COLOR_TOKENS.COMMS.NEGATIVE,
      background: COLOR_TOKENS.SECONDARY.RED_2,
      messages: [INPUT_SCREEN.INVALID_INPUT_DESCRIPTION],
      showInvalidquantity: true,
    };
  }
  if (units !== 0 && units === requested) return getInitialDescription();
  return {
    text_color: COLOR_TOKENS.COMMS.WARNING,
    background: COLOR_TOKENS.SECONDARY.YELLOW_2,
    messages: [
      units === 0
        ? INPUT_SCREEN.NO_ORDER_FOUND_DESCRIPTION
        : format(INPUT_SCREEN.PROGESS_INPUT_DESCRIPTION, units, requested),
    ],
    showInvalidquantity: false,
  };
}

/** Whether the batch's date is shown as an expiry date. */
export const isBatchExpired = (batch: RTVInputBatch) => batch.ui_config.date_type === BatchDateType.EXPIRY;

export const getAlternateDateType = (batch: RTVInputBatch) =>
  isBatchExpired(batch) ? BatchDateType.PACKAGING : BatchDateType.EXPIRY;

export function getDateText({ expiry_date, ui_config }: RTVInputBatch) {
  if (!expiry_date) return EMPTY_STRING;
  const { date_type, effectiveShelfLifeDays } = ui_config;
  const label =
    date_type === BatchDateType.EXPIRY ? INPUT_SCREEN.DATE_LABEL_EXPIRY : INPUT_SCREEN.DATE_LABEL_MANUFACTURE;
  const date = getMfgDateFromExpDate(expiry_date, date_type, effectiveShelfLifeDays);
  return format(INPUT_SCREEN.DATE_LABEL, label, getDateTextInMonths(date));
}

export function getReceivedInputText({ qc_result, ui_config }: RTVInputBatch) {
  const isEmpty = qc_result.received_quantity === 0 && !ui_config.hasReceivedInputTouched;
  return isEmpty ? EMPTY_STRING : String(qc_result.received_quantity);
}

export const isInvalidQuantity = (batch: RTVInputBatch) => batch.ui_config.description.showInvalidquantity;

export const getLabelColor = (batch: RTVInputBatch) =>
  isInvalidQuantity(batch) ? COLOR_TOKENS.COMMS.NEGATIVE : COLOR_TOKENS.PRIMARY.ORANGE_1;

export const checkBothExpiryAndQtyFilled = (batches: RTVInputBatch[]) =>
  batches.every((batch) => batch.expiry_date && batch.ui_config.hasReceivedInputTouched);

export const checkIfAnyBatchHasInvalidQuantity = (batches: RTVInputBatch[] = []) =>
  batches.some(isInvalidQuantity);

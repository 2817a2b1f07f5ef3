import { DateFormat, isMinDateAllowed } from '@/core/utils/dateUtils';
import dayjs from '@/core/utils/dayjs';
import { EQUIPMENT_TYPE, ItemDisplay, type PickerOrderItem, type PickingItem, SP_TYPE } from '@/orders/types';
import { IMEI_LENGTH } from './constants';
import { BarcodeInfoIdentifier, type ScannedLabel, type ScannedSku } from './types';

const LABEL_SEPARATOR = '_';
const DATE_SEPARATORS = /[.,\-_ /:;]+/;

function takeLabelApart(scannedText: string) {
  const [identifier = '', barcode = '', ...rest] = scannedText.split(LABEL_SEPARATOR);
  // One part is a date, three are a date written with underscores; a further part is the serial number.
  const hasSerialNumber = rest.length === 2 || rest.length === 4;
  const dateParts = hasSerialNumber ? rest.slice(0, -1) : rest;
  return {
    identifier,
    barcode,
    packagingDate: rest.length <= 4 ? dateParts.join(LABEL_SEPARATOR) : '',
    supplierSerialNumber: hasSerialNumber ? (rest.at(-1) ?? '') : '',
  };
}

/**
 * Reads identifier_barcode_date, optionally with the supplier's serial number at its end. Anything else is a
 * plain barcode.
 */
export function splitNewBarcodeFormat(scannedText: string): ScannedLabel {
  const { identifier, barcode, packagingDate, supplierSerialNumber } = takeLabelApart(scannedText);
  return packagingDate
    ? { identifier, userScannedBarcode: barcode, packagingDate, isNewBarcode: true, supplierSerialNumber }
    : {
        identifier: BarcodeInfoIdentifier.NONE,
        userScannedBarcode: scannedText,
        packagingDate: '',
        isNewBarcode: false,
        supplierSerialNumber,
      };
}

const toDigits = (group: string) => group.replace(/\D/g, '');
const toTwoDigits = (group: string) => toDigits(group.length === 1 ? `0${group}` : group);

function splitDate(date: string): string[] {
  const groups = date.split(DATE_SEPARATORS);
  return groups.length === 1 ? [date.slice(0, 2), date.slice(2, 4), date.slice(4, 8)] : groups;
}

/** The three groups of a printed date, day first or, on request, year first. Empty when it has no three. */
export function getDayMonthYear(
  date: string | null | undefined,
  order: string = DateFormat.DD_MM_YYYY,
): string[] {
  if (!date) return [];
  const isYearFirst = order === DateFormat.YYYY_MM_DD;
  const [day, month, year, ...rest] = splitDate(date);
  if (day === undefined || month === undefined || year === undefined || rest.length > 0) {
    return isYearFirst ? ['', '', ''] : [];
  }
  const groups = [toTwoDigits(day), toTwoDigits(month), toDigits(year)];
  return isYearFirst ? groups.reverse() : groups;
}

export function isValidDateString(
  date: string | null | undefined,
  pattern: string = DateFormat.DD_MM_YYYY,
): boolean {
  const dayFirst = getDayMonthYear(date).join('-');
  return pattern === DateFormat.DD_MM_YYYY && dayjs(dayFirst, pattern, true).isValid();
}

export const toIsoDate = (date: string) => getDayMonthYear(date, DateFormat.YYYY_MM_DD).join('-');

type Verdict = 'matched' | 'expired' | 'dropped';

/** Whether an item's label rules accept the label. The back end works out the earliest date of each rule. */
function judgeLabel({ allowedBarcodeFormatInfo: rules }: PickerOrderItem, label: ScannedLabel): Verdict {
  if (!rules) return 'matched';
  if (!label.isNewBarcode) return BarcodeInfoIdentifier.DEFAULT in rules ? 'matched' : 'dropped';
  const earliest = rules[label.identifier]?.minAllowedPackagingDate;
  if (!earliest) return 'dropped';
  // Checked first: `isMinDateAllowed` reads some texts as dates that are none, and engines differ in which.
  const isFresh =
    isValidDateString(earliest) && isMinDateAllowed(toIsoDate(label.packagingDate), toIsoDate(earliest));
  return isFresh ? 'matched' : 'expired';
}

const withSerialNumber = (item: PickingItem, { supplierSerialNumber }: ScannedLabel): PickingItem => ({
  ...item,
  supplierSerialNumber,
});

/** Whether a scanned label names one of the barcodes. An empty barcode never matches. */
function matchBarcodeList(scannedText: string, barcodes: readonly string[] | null | undefined) {
  const { userScannedBarcode } = splitNewBarcodeFormat(scannedText);
  return userScannedBarcode !== '' && (barcodes ?? []).includes(userScannedBarcode);
}

/** The SKU that the back end has found for the scanned unit, if it is the item's. */
export const findSku = ({ itemData }: PickingItem, skus: readonly ScannedSku[]) =>
  skus.find(({ id }) => id === itemData.itemIdORG);

/** Whether a scanned unit is the item's. If the back end has found SKUs for the unit, only they count. */
export const isUnitOf = (item: PickingItem, scannedText: string, skus: readonly ScannedSku[]) =>
  skus.length > 0 ? findSku(item, skus) !== undefined : matchBarcodeList(scannedText, item.itemData.barcode);

/** Notes which unit was scanned, if the back end has looked that up, as in an external pharmacy order. */
function withScannedUnit(item: PickingItem, sku: ScannedSku | undefined): PickingItem {
  const unit = sku?.isnToItemMapping;
  return unit ? { ...item, pickedBatches: [{ ...unit, pickedQty: 1 }] } : item;
}

interface ScanResult {
  result: PickingItem[];
  /** Only expired matches were found. */
  isExpired: boolean;
  isValidPackagingDate: boolean;
  expiredItems: PickingItem[];
}

/** Finds the lines of an order that a scanned text can stand for, whatever their state. */
export function barcodeScanHandler(
  scannedText: string,
  items: readonly PickingItem[],
  skus: readonly ScannedSku[] = [],
): ScanResult {
  const label = splitNewBarcodeFormat(scannedText);
  const hasWrongDate = label.packagingDate !== '' && !isValidDateString(label.packagingDate);
  if (!label.userScannedBarcode || hasWrongDate) {
    return { result: [], isExpired: false, isValidPackagingDate: false, expiredItems: [] };
  }

  const result: PickingItem[] = [];
  const expiredItems: PickingItem[] = [];
  for (const item of items) {
    if (!isUnitOf(item, scannedText, skus)) continue;
    const candidate = withScannedUnit(item, findSku(item, skus));
    const verdict = judgeLabel(item.itemData, label);
    if (verdict === 'matched') {
      const isDated = label.isNewBarcode && item.itemData.allowedBarcodeFormatInfo;
      result.push(isDated ? withSerialNumber(candidate, label) : candidate);
    } else if (verdict === 'expired') {
      const itemData = { ...item.itemData, expiryNudgeCount: 1 };
      expiredItems.push({ ...withSerialNumber(candidate, label), itemData });
    }
  }
  return {
    result,
    isExpired: expiredItems.length > 0 && result.length === 0,
    isValidPackagingDate: true,
    expiredItems,
  };
}

export function checkForMatchedBarcodeItems(
  scannedText: string,
  items: readonly PickingItem[],
  skus: readonly ScannedSku[] = [],
) {
  const { result: matchedBarcodeItems, ...rest } = barcodeScanHandler(scannedText, items, skus);
  return { matchedBarcodeItems, ...rest };
}

/** Leaves out matches that a manager's review hides. */
export function getValidMatchedBarcodeItems(items: readonly PickingItem[]) {
  const matchedItems = items.filter(({ itemData }) => itemData.display !== ItemDisplay.NONE);
  return { matchedItems, shouldNotProceedWithItemScanning: matchedItems.length < items.length };
}

export const isIMEIValid = (text: string) => text.length === IMEI_LENGTH && /^[0-9]+$/.test(text);

export const isItemEquipment = ({ itemData }: Pick<PickingItem, 'itemData'>) =>
  itemData.equipmentIdRequired ?? false;

export const isItemContainsIMEI = (item: Pick<PickingItem, 'itemData'>) =>
  isItemEquipment(item) && (item.itemData.equipmentIdTypes ?? []).includes(EQUIPMENT_TYPE.IMEI);

export const isFnVItem = ({ spType }: Pick<PickerOrderItem, 'spType'>) => spType === SP_TYPE.FNV;

/** Whether the picker is steered to the oldest batch. */
export const isFEFOBatchNudgeEnabled = (item: Pick<PickerOrderItem, 'spType' | 'nudgeType'>) =>
  item.nudgeType === undefined ? isFnVItem(item) : item.nudgeType !== null;

import { withoutNulls } from '@/core/utils/received';
import { sumOver } from '@/core/utils/sumOver';
import type { LocationBatch, PickerOrderItem, PickingItem } from '@/orders/types';
import { isValidDateString, splitNewBarcodeFormat, toIsoDate } from './labelRules';
import { getItemQty } from './pickingItemRules';
import { EItemPickFlow } from './types';

export interface BatchScan {
  shouldProceedToScan: boolean;
  validPackagingDate: boolean;
  processedItemData: PickerOrderItem;
}

const newestFirst = (batches: readonly LocationBatch[]) =>
  [...batches].sort((one, other) => (other.packagingDate ?? '').localeCompare(one.packagingDate ?? ''));

function withBatches(itemData: PickerOrderItem, quantities: LocationBatch[]): PickerOrderItem {
  const [first, ...others] = itemData.itemLocation ?? [];
  return first?.quantities ? { ...itemData, itemLocation: [{ ...first, quantities }, ...others] } : itemData;
}

/** Books one more unit on the batch of this date, or `allUnits` if they are given. */
function bookUnits(batches: readonly LocationBatch[], packagingDate: string, allUnits?: number) {
  const known = batches.find((batch) => batch.packagingDate === packagingDate);
  if (known) {
    const pickedQuantity = allUnits ?? (known.pickedQuantity ?? 0) + 1;
    return batches.map((batch) => (batch === known ? { ...batch, pickedQuantity } : batch));
  }
  const added: LocationBatch = {
    packagingDate,
    expiryDate: '',
    pickedQuantity: allUnits ?? 1,
    isNotPartOfOriginalBatch: true,
    isOldBarcode: packagingDate === '',
  };
  return [...batches, added];
}

/**
 * Books a scanned unit on the batch of its label's date. Older batches are to be sold first, so a unit newer
 * than every batch that the store lists for the place is refused the first `nudgeLimit` times.
 */
export function bookBatchScan(
  scannedText: string,
  itemData: PickerOrderItem,
  nudgeLimit = 0,
  flow: EItemPickFlow = EItemPickFlow.SCAN,
): BatchScan {
  const { packagingDate: printedDate } = splitNewBarcodeFormat(scannedText);
  if (printedDate && !isValidDateString(printedDate)) {
    return { shouldProceedToScan: false, validPackagingDate: false, processedItemData: itemData };
  }
  const packagingDate = printedDate && toIsoDate(printedDate);
  const listed = itemData.itemLocation?.[0]?.quantities ?? [];
  const batches = typeof itemData.maxPkgDate === 'string' ? listed : newestFirst(listed);
  const { maxPkgDate = batches[0]?.packagingDate ?? '', maxExpDate = batches[0]?.expiryDate ?? '' } =
    withoutNulls(itemData);
  const nudgeCount = itemData.nudgeCount ?? 0;
  const isRefused = maxPkgDate !== '' && packagingDate > maxPkgDate && nudgeCount < nudgeLimit;

  const scanned: PickerOrderItem = {
    ...itemData,
    maxPkgDate,
    maxExpDate,
    shouldProcessBatches: flow !== EItemPickFlow.ENTER_MANUALLY,
    nudgeCount: isRefused ? nudgeCount + 1 : nudgeCount,
  };
  const allUnits = flow === EItemPickFlow.VARIANT_POPUP ? getItemQty(itemData) : undefined;
  return {
    shouldProceedToScan: !isRefused,
    validPackagingDate: true,
    processedItemData: withBatches(
      scanned,
      isRefused ? batches : bookUnits(batches, packagingDate, allUnits),
    ),
  };
}

/**
 * The batches from which a line's units were picked. A broken combo may have left fewer `units` than were
 * booked: the newest count as put back.
 */
export function getKeptBatches(
  { itemLocation }: Pick<PickerOrderItem, 'itemLocation'>,
  units = Number.POSITIVE_INFINITY,
) {
  const batches = (itemLocation?.[0]?.quantities ?? []).map((batch) => ({ ...batch }));
  let surplus = sumOver(batches, (batch) => batch.pickedQuantity) - units;
  for (const batch of newestFirst(batches)) {
    if (surplus <= 0) break;
    const booked = batch.pickedQuantity ?? 0;
    batch.pickedQuantity = Math.max(booked - surplus, 0);
    surplus -= booked;
  }
  return batches.filter((batch) => batch.pickedQuantity);
}

/** Takes back what scans booked, and the batches that they added. */
export function undoFnVItemScan(itemData: PickerOrderItem): PickerOrderItem {
  const batches = (itemData.itemLocation?.[0]?.quantities ?? [])
    .filter((batch) => !batch.isNotPartOfOriginalBatch)
    .map((batch) => (batch.pickedQuantity ? { ...batch, pickedQuantity: 0 } : batch));
  return { ...withBatches(itemData, batches), nudgeCount: 0 };
}

/** Copies an item's batches, and what was noted about them, into the item at `index`. */
export const updateFefoInList = (
  items: readonly PickingItem[],
  { nudgeCount, maxExpDate, maxPkgDate, shouldProcessBatches, itemLocation }: PickerOrderItem,
  index: number,
): PickingItem[] =>
  items.map((item, place) =>
    place === index
      ? {
          ...item,
          itemData: {
            ...item.itemData,
            nudgeCount,
            maxExpDate,
            maxPkgDate,
            shouldProcessBatches,
            itemLocation,
          },
        }
      : item,
  );

/** Keeps the last entry for each value of the field, at the place of the first. */
export const removeDuplicatesFromList = <Entry>(list: readonly Entry[], key: keyof Entry): Entry[] => [
  ...new Map(list.map((entry) => [entry[key], entry])).values(),
];

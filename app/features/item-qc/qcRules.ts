import { BatchDateTypeShortText } from '@/core/texts/skuVocabulary';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { getKnownDateType, getMfgDateFromExpDateSlashFormat } from '@/core/utils/dateUtils';
import { roundOffTwoDecimal } from '@/core/utils/numberUtils';
import { withoutNulls } from '@/core/utils/received';
import { isFreebieItem } from '@/core/utils/skuUtils';
import type { JobMeta } from '@/task-service/jobs/jobTypes';
import type { ProcuredSkuDetails } from '@/task-service/racks/skuTypes';
import { getQcAggregate, getTaskItems, NO_UNITS } from '@/task-service/tasks/taskRecords';
import { aggregateOf, getReturnedItemsQty } from '@/task-service/tasks/taskRules';
import type {
  EditableFields,
  InventoryQcMeta,
  LoaderTask,
  LoaderTaskItem,
  TaskMetaQc,
} from '@/task-service/tasks/taskTypes';
import { InwardingType, JobType, PurchaseReturnStatus } from '@/task-service/tasks/taskVocabulary';
import type { QcTag, RedOrangeGreenSummary, SkuMinimap, TagWiseData, TagWiseItems } from './qcTypes';

export const isDsdShipment = (inwardingType?: InwardingType): boolean =>
  inwardingType === InwardingType.INWARDING_TYPE_DSD;

/** Whether a batch still lacks something that must be entered. */
export function isSkuDataFieldsEmpty(item: LoaderTaskItem, isDsd: boolean): boolean {
  if (!item.expiry_date || !getQcCounts(item).received) return true;
  if (isFreebieItem(item)) return false;
  return !item.price || (!isDsd && !item.invoice_price);
}

export const isDamagedQtyExceed = (damaged: number, received: number): boolean =>
  damaged > 0 && damaged > received;

export const isInvoicePriceExceed = (invoicePrice: number, mrp: number, item?: LoaderTaskItem): boolean =>
  !isFreebieItem(item) && invoicePrice > 0 && invoicePrice >= mrp;

export function getMrpPriceForEditScreen(item: LoaderTaskItem, mrp: number): string {
  if (isFreebieItem(item)) return String(mrp);
  return mrp ? String(roundOffTwoDecimal(mrp)) : '';
}

const ALL_EDITABLE: EditableFields = {
  is_expiry_date_editable: true,
  is_invoice_price_editable: true,
  is_mrp_editable: true,
};

export const getEditableFields = (item: LoaderTaskItem): EditableFields =>
  item.editable_fields ?? ALL_EDITABLE;

/** Extra days between packaging and expiry; 0 if the task gives no number. */
export const getDeltaFromSKUInfoSafely = (item?: LoaderTaskItem | null): number =>
  Number(item?.meta?.expiry_date_delta) || 0;

/** Which date a batch is shown with. */
export const getLabelType = ({ date_type, shelf_life_days }: LoaderTaskItem): string =>
  BatchDateTypeShortText[getKnownDateType(date_type, shelf_life_days)];

/** The date that a batch's label shows: that of its packaging or of its expiry. Empty while it is not known. */
export const getLabelDate = (item: LoaderTaskItem, pattern?: string): string =>
  getMfgDateFromExpDateSlashFormat(
    item.expiry_date,
    getKnownDateType(item.date_type, item.shelf_life_days),
    item.shelf_life_days || 0,
    getDeltaFromSKUInfoSafely(item),
    pattern,
  );

/** Units that the purchase order allows for this invoice. A number that is 0 may be left out. */
export const getProcuredSkuDetailsAvailableQty = (details: ProcuredSkuDetails): number =>
  (details.remaining_qty_po ?? 0) + (details.qty_inwarded_for_invoice ?? 0);

/** Units that are only excess go back with the delivery and need no purchase return. */
export const isPRRequired = (tasks: readonly LoaderTask[]): boolean =>
  tasks.some((task) => getReturnedItemsQty(task.task_info?.task_meta_qc) > 0);

export const isCompletedTask = (task: LoaderTask): boolean => getQcAggregate(task).received > 0;

export function getFilteredItemsByTag(tasks: readonly LoaderTask[]): TagWiseItems {
  const tagWiseData: TagWiseData = { damaged: [], expired: [], excess: [], missing: [], not_part_of_po: [] };
  const totalSkus: LoaderTaskItem[] = [];
  const tags: QcTag[] = ['expired', 'damaged', 'missing', 'not_part_of_po'];
  for (const item of tasks.flatMap(getTaskItems)) {
    for (const tag of tags) {
      if (getQtyByTitle(tag, item.inventory_qc_meta) > 0) {
        tagWiseData[tag].push(item);
        totalSkus.push(item);
      }
    }
  }
  return { tagWiseData, totalSkus };
}

const COUNT_OF_TAG: Readonly<Record<QcTag, keyof InventoryQcMeta>> = {
  damaged: 'damaged',
  expired: 'expired',
  excess: 'excess',
  missing: 'missing',
  not_part_of_po: 'excess_pr',
};

export const getQtyByTitle = (tag: QcTag, counts?: InventoryQcMeta | null): number =>
  counts?.[COUNT_OF_TAG[tag]] ?? 0;

/** The money total of all sections and the number of their lines. */
export function getInvoiceTotalForPrSummary(tagWiseData?: TagWiseData | null): [number, number] {
  const tags: QcTag[] = ['damaged', 'expired', 'excess', 'missing', 'not_part_of_po'];
  const lines = tags.flatMap((tag) =>
    (tagWiseData?.[tag] ?? []).map(
      (item) => (item.invoice_price ?? 0) * getQtyByTitle(tag, item.inventory_qc_meta),
    ),
  );
  return [lines.reduce((total, amount) => total + amount, 0), lines.length];
}

interface SummaryLine {
  data: LoaderTaskItem;
}

export const getInvoicePriceQuantityForPrSummary = ({ data }: SummaryLine, quantity: number): string =>
  `${SYMBOL_TEXTS.RUPEE}${((data.invoice_price ?? 0) * quantity).toFixed(2)}`;

export const getInvoicePriceForPrSummary = (line: SummaryLine): string =>
  getInvoicePriceQuantityForPrSummary(line, 1);

const toMinimap = (item: LoaderTaskItem, quantity = 0): SkuMinimap => ({
  name: item.name,
  skuId: item.sku_id,
  description: item.description ?? '',
  variant: item.variant ?? '',
  quantity: String(quantity),
  imgUrl: item.images?.[0] ?? '',
  manufacturingDate: getLabelDate(item),
  mrpType: getLabelType(item),
  isFreebieItem: isFreebieItem(item),
});

/** If any unit needs a purchase return, a manager reviews the whole task. Excess units go back either way. */
export function segregateRedOrangeGreen(task: LoaderTask): RedOrangeGreenSummary | null {
  const items = getTaskItems(task);
  const [first] = items;
  if (!first) return null;
  const needsReview = isPRRequired([task]);
  const linesOf = (unitsOf: (counts: InventoryQcMeta) => number) =>
    items.map((item) => ({ item, units: unitsOf(getQcCounts(item)) }));
  const accepted = linesOf((counts) => counts.good_to_go).filter(({ units }) => units > 0);
  const reviewed = linesOf(
    ({ missing, damaged, excess_pr, expired, good_to_go }) =>
      missing + damaged + excess_pr + expired + good_to_go,
  );
  const toLines = (lines: ReturnType<typeof linesOf>) =>
    lines.map(({ item, units }) => toMinimap(item, units));
  return {
    header: toMinimap(first, first.total_quantity ?? 0),
    placeItems: needsReview ? [] : toLines(accepted),
    returnItems: toLines(linesOf((counts) => counts.excess).filter(({ units }) => units > 0)),
    reviewItems: needsReview ? toLines(reviewed) : [],
  };
}

export const getQcCounts = (item: LoaderTaskItem): InventoryQcMeta => ({
  ...NO_UNITS,
  ...withoutNulls(item.inventory_qc_meta),
});

export const withQcAggregate = (task: LoaderTask, aggregate: InventoryQcMeta): LoaderTask => ({
  ...task,
  task_info: {
    ...task.task_info,
    task_meta_qc: { ...task.task_info?.task_meta_qc, inventory_qc_meta_aggregate: aggregate },
  },
});

export const isItemQCJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_INVENTORY_QC;

export const isGRNManagerJob = (jobType?: JobType) => jobType === JobType.JOB_TYPE_GRN;

export const getPRStatusRequested = () => PurchaseReturnStatus.PURCHASE_RETURN_STATUS_REQUESTED;

export const getPrReqiredFlag = (jobMeta?: JobMeta) => jobMeta?.finance_details?.is_pr_required;

export const getAcceptedItemsQty = (taskMetaQc?: TaskMetaQc | null): number =>
  aggregateOf(taskMetaQc).good_to_go ?? 0;

/** Whether an entered MRP lies outside the tolerance, in percent, around the reference. */
export function isMRPExceed(mrp: number, referenceMrp: number, tolerance: number): boolean {
  if (!(referenceMrp > 0 && tolerance > 0)) return false;
  const margin = (referenceMrp * tolerance) / 100;
  return mrp > referenceMrp + margin || mrp < referenceMrp - margin;
}

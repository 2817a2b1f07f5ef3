import { DateFormat, formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import { isLabelOf } from '@/task-service/racks/rackLocationRules';
import { getTrimReplenishmentTaskId } from '@/task-service/tasks/taskRules';
import { isPartiallyCompletedReplenishmentTask } from './replenishmentRules';
import {
  type BasicSkuDetails,
  EReplenishmentTaskState,
  type InventoryMovementBatch,
  type OngoingReplenishmentTask,
  type ReplenishmentUserActions,
} from './types';

const MIN_TYPED_LENGTH = 4;

const { SOURCE_LOCATION_SCANNED, SOURCE_ITEM_SCANNED, DESTINATION_LOCATION_SCANNED } =
  EReplenishmentTaskState;

/** Reads a stored task for the screens. Build a new one whenever the stored task changes. */
export class ReplenishmentTaskAdapter {
  private readonly batch: InventoryMovementBatch;
  private readonly progress: ReplenishmentUserActions;

  constructor(private readonly task: OngoingReplenishmentTask) {
    this.batch = task.task_payload?.requested_inventory_movement_batches?.[0] ?? {};
    this.progress = task.userActions;
  }

  get getSkuId() {
    return this.batch.sku_id ?? '';
  }

  get getProductName() {
    return this.batch.attributes?.product_name ?? '';
  }

  get getVariant() {
    return this.batch.attributes?.variant ?? '';
  }

  get getExpiryDate() {
    return this.batch.expiry_date ?? '';
  }

  get getBarcode() {
    return this.batch.attributes?.barcodes ?? [];
  }

  get getImage() {
    return this.batch.attributes?.image ?? '';
  }

  get getQuantity() {
    return this.batch.quantity ?? 0;
  }

  get getQuantityPicked() {
    return this.progress.quantity;
  }

  get getUserEnteredQty() {
    return this.progress.quantity;
  }

  get getSourceLocationID() {
    return this.batch.from_location?.id ?? '';
  }

  get getSourceLocationQrCode() {
    return this.batch.from_location?.qr_code ?? '';
  }

  get getDestinationLocationID() {
    return this.batch.to_location?.id ?? '';
  }

  get getDestinationLocationQrCode() {
    return this.batch.to_location?.qr_code ?? '';
  }

  get getBasicSkuDetails(): BasicSkuDetails {
    return {
      name: this.getProductName,
      image: this.getImage,
      variant: this.getVariant,
      expiryDate: this.getExpiryDate,
      barcodes: this.getBarcode,
    };
  }

  get isSourceLocationScanned() {
    return this.progress.state === SOURCE_LOCATION_SCANNED;
  }

  get isSourceScanningStates() {
    return this.progress.state === SOURCE_LOCATION_SCANNED || this.progress.state === SOURCE_ITEM_SCANNED;
  }

  get isSourceItemScanned() {
    return (
      this.progress.state === SOURCE_ITEM_SCANNED || this.progress.state === DESTINATION_LOCATION_SCANNED
    );
  }

  get isInventoryMoved() {
    return isPartiallyCompletedReplenishmentTask(this.task);
  }

  get getTaskStartTime() {
    const start = this.task.start_time;
    return start ? formatDateTimeToSpecificFormat(start, DateFormat.DAY_WITH_TIME) : '';
  }

  get scannedQtyText() {
    return `${this.getQuantityPicked} / ${this.getQuantity}`;
  }

  get getItemWithQty() {
    return `1 Item  •  ${this.getQuantity} Units`;
  }

  get getTaskId() {
    return this.task.task_id;
  }

  get getTrimTaskId() {
    return getTrimReplenishmentTaskId(this.task.task_id);
  }

  matchSourceQrCode(scanned: string) {
    return isLabelOf(this.getSourceLocationQrCode, scanned, [this.getDestinationLocationQrCode]);
  }

  matchDestinationQrCode(scanned: string) {
    return isLabelOf(this.getDestinationLocationQrCode, scanned, [this.getSourceLocationQrCode]);
  }

  /** The first SKU of the list when one of its barcodes contains the typed text. */
  matchUserInputTextWithBarcode<Sku extends Pick<BasicSkuDetails, 'barcodes'>>(input: string, list: Sku[]) {
    const typed = input.trim();
    const [sku] = list;
    return sku && typed.length >= MIN_TYPED_LENGTH && sku.barcodes.some((barcode) => barcode.includes(typed))
      ? [sku]
      : [];
  }

  validateUserInputQty(text: string) {
    return Number(text) > 0 && Number(text) <= this.getQuantity;
  }

  /** Compares numbers: "05" is 5 too, and needs no reason for a shortfall. */
  isEqualQty(text: string) {
    return this.validateUserInputQty(text) && Number(text) === this.getQuantity;
  }
}

/** The batch to move, as most events name it. */
export const batchOf = (task: ReplenishmentTaskAdapter) => ({
  expiryDate: task.getExpiryDate,
  skuId: task.getSkuId,
  qty: task.getQuantity,
});

import { UserRole } from '@/core/session/authTypes';
import { sumOver } from '@/core/utils/sumOver';
import { getDistinctItems, getOrderItems } from '@/orders/jobs/orderItemRules';
import { checkIsNoBillEnabled, getPackagingFlowType } from '@/orders/packaging/bagRules';
import type { PackagingUIType } from '@/orders/packaging/types';
import {
  type DeHandshake,
  JobTypePicker,
  type PickerOrderItem,
  type PickerOrderJob,
  type PickerStoreConfig,
} from '@/orders/types';
import { isTolvariaOrder } from './orderFlagRules';

const BILL_AGREED = 'DEAL';

/** What an order costs and which steps it still needs, for one worker's role and store. */
export class OrderFlagAdapter {
  constructor(
    readonly order: PickerOrderJob | null | undefined,
    readonly user: UserRole,
    readonly storeConfig?: PickerStoreConfig | null,
  ) {}

  private get metadata() {
    return this.order?.metadata;
  }

  private get lastHandshake(): DeHandshake | undefined {
    return this.order?.deHandshakes?.at(-1);
  }

  get orderItems(): PickerOrderItem[] {
    return getOrderItems<PickerOrderItem | null>(this.order).filter((item) => item !== null);
  }

  get itemCount(): number | undefined {
    return this.order ? getDistinctItems(this.orderItems).length : undefined;
  }

  get itemBill(): number {
    if (this.lastHandshake?.handshakeStatus === BILL_AGREED) {
      return Number(this.lastHandshake.response?.vendorBillAmount ?? 0);
    }
    return sumOver(getDistinctItems(this.orderItems), ({ quantity, storePrice }) =>
      storePrice && storePrice > 0 ? quantity * storePrice : 0,
    );
  }

  get orderBill(): number | undefined {
    return this.order ? this.itemBill + (this.packingCharges ?? 0) : undefined;
  }

  get packingCharges(): number | undefined {
    return this.order ? Number(this.metadata?.charges?.packagingCharge ?? 0) : undefined;
  }

  get showBillConfirm(): boolean {
    return this.order?.handshakeRequested ?? false;
  }

  get showEnterOTP(): boolean {
    return this.metadata?.otpRequired ?? false;
  }

  /** The order is packed through the packaging screens. */
  get packagingFlowEnabled(): boolean {
    return this.metadata?.smartPackagingEnabled ?? false;
  }

  get userPicker(): boolean {
    return this.user === UserRole.PICKER;
  }

  get reviewRequired(): boolean | undefined {
    return this.metadata?.vendorVerificationRequired ?? undefined;
  }

  get managerInterventionEnabled(): boolean {
    return this.storeConfig?.managerInterventionEnabled ?? false;
  }

  get vendorVerificationRequired(): boolean {
    return this.metadata?.vendorVerificationRequired ?? false;
  }

  get handoverSlotEnabled(): boolean {
    return isTolvariaOrder(this.order);
  }

  get showEdit(): boolean {
    return !!this.order?.pigeonHole?.pigeonHoleNumber;
  }

  get packagingUIType(): PackagingUIType | undefined {
    return this.order ? getPackagingFlowType(this.order) : undefined;
  }

  get noBillEnabled(): boolean {
    return checkIsNoBillEnabled(this.order);
  }

  private get billRequest() {
    return this.showBillConfirm ? this.lastHandshake?.request : undefined;
  }

  get billImages(): string[] {
    return this.billRequest?.billImages ?? [];
  }

  get locationMappingVersion() {
    return this.order?.locationMappingVersion;
  }

  get latestBillRequestId(): string {
    return this.billRequest?.requestId ?? '';
  }

  get isTolvariaOrder(): boolean {
    return isTolvariaOrder(this.order);
  }

  /** The store makes the order's bill. */
  get invoicing(): boolean {
    return this.isTolvariaOrder && !this.noBillEnabled;
  }

  get isCuravelleOrder(): boolean {
    return this.metadata?.jobType === JobTypePicker.CURAVELLE;
  }

  get isBulkOrder(): boolean {
    return this.metadata?.bulkOrder ?? false;
  }

  get isCuravelleOrBulkOrder(): boolean {
    return this.isCuravelleOrder || this.isBulkOrder;
  }

  /** The picker records the packaging by hand. */
  get isV1PackagingEnabled(): boolean {
    return this.invoicing && !this.packagingFlowEnabled && !this.showEdit && !this.isCuravelleOrBulkOrder;
  }
}

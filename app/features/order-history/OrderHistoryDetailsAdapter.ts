import type { UserRole } from '@/core/session/authTypes';
import { DateFormat, formatDateTimeToSpecificFormat } from '@/core/utils/dateUtils';
import { sumOver } from '@/core/utils/sumOver';
import { getHistoryOrderItems } from '@/orders/jobs/orderItemRules';
import { shouldShowReturnEligibleFlag } from '@/orders/jobs/orderJobRules';
import type { OrderHistoryEntry } from '@/orders/types';
import { ORDER_HISTORY_TEXTS } from './texts';

/** Reads a past order, or neutral values where there is none. */
export class OrderHistoryDetailsAdapter {
  private readonly order: OrderHistoryEntry | undefined;

  constructor(order?: OrderHistoryEntry) {
    this.order = order;
  }

  get items() {
    return getHistoryOrderItems(this.order);
  }

  get totalItems() {
    return this.items.length;
  }

  /** What the delivery executive agreed to, or else the price of the items. */
  get itemBill() {
    const agreement = this.order?.deHandshakes?.at(-1);
    if (agreement?.handshakeStatus === ORDER_HISTORY_TEXTS.DEAL) {
      return Number(agreement.response?.vendorBillAmount) || 0;
    }
    return sumOver(this.items, ({ quantity = 0, storePrice }) => quantity * Math.max(storePrice ?? 0, 0));
  }

  get packagingCharge() {
    return Number(this.order?.metadata?.charges?.packagingCharge) || 0;
  }

  get orderBill() {
    return this.itemBill + this.packagingCharge;
  }

  get attachments() {
    return this.order?.attachments ?? [];
  }

  get creationDate() {
    const time = this.order?.jobCreatedTime ?? this.order?.orderJobCreateTime;
    return time ? formatDateTimeToSpecificFormat(time, DateFormat.CREATE_ITEM) : '';
  }

  get vendorNo() {
    return this.order?.billNo ?? null;
  }

  isReturnEligible(role: UserRole) {
    return this.order !== undefined && shouldShowReturnEligibleFlag(this.order, role);
  }
}

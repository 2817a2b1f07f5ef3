import { Colors } from '@/components/theme/colors';
import { UserRole } from '@/core/session/authTypes';
import { OrderDataState, type PickerOrderJob } from '@/orders/types';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import type { OrderActionContent } from './types';

const { MARK_ORDER_FOR_DELIVERY, SCAN_HANDOVER } = ORDER_SUMMARY_TEXTS.BUTTON_TEXTS;

const DELIVERY_READY_STATES: readonly OrderDataState[] = [
  OrderDataState.BILL_CONFIRMATION_REQUESTED,
  OrderDataState.DELIVERY_READY,
  OrderDataState.UPCOMING,
];

export interface OrderSituation {
  currentOrder: PickerOrderJob | undefined;
  userRole: UserRole;
  packagingFlowEnabled: boolean;
  handoverSlotEnabled: boolean;
  vendorVerificationRequired: boolean;
  packagingConditionsSatisfied: boolean;
  showV1Packaging: boolean;
  isV1PackagingPicked: boolean;
}

type OnPress = () => void;

/** What an order's situation means for its next step, and the records that describe such a step. */
export class OrderActionAdapter {
  constructor(private readonly situation: OrderSituation) {}

  get isOrderPicked() {
    return this.situation.currentOrder?.state === OrderDataState.PICKED;
  }

  get isOrderDeliveryReady() {
    const { currentOrder } = this.situation;
    return currentOrder !== undefined && DELIVERY_READY_STATES.includes(currentOrder.state);
  }

  /** Whether the next step has to wait until the order is packed. */
  get pickingFlowDisabled() {
    const { showV1Packaging, isV1PackagingPicked, packagingFlowEnabled, packagingConditionsSatisfied } =
      this.situation;
    if (showV1Packaging && !isV1PackagingPicked) return true;
    return packagingFlowEnabled && this.isUserPicker && !packagingConditionsSatisfied;
  }

  get actionButtonColor() {
    return this.pickingFlowDisabled ? Colors.GRAY_80 : Colors.Orange;
  }

  get isUserManager() {
    return this.situation.userRole === UserRole.MANAGER;
  }

  get isUserPicker() {
    return this.situation.userRole === UserRole.PICKER;
  }

  get isServiceRecoveryOrder() {
    return this.situation.vendorVerificationRequired;
  }

  getGenericWarningAction(title: string): OrderActionContent {
    return { title, isWarning: true };
  }

  getGenericOrderAction(
    title: string,
    onPress: OnPress,
    defaultColor: string = this.actionButtonColor,
    disabled: boolean = this.pickingFlowDisabled,
    extra: Partial<OrderActionContent> = {},
  ): OrderActionContent {
    return { title, defaultColor, disabled, onPress, ...extra };
  }

  /** The next step once the bill is printed. It needs the last four characters of the bill's number. */
  billGenerationAction(typed: string, billNumber: string, onScan: OnPress, onMark: OnPress) {
    const isMatch = typed === billNumber.slice(-4).toLowerCase();
    if (isMatch && this.situation.handoverSlotEnabled) {
      return this.getGenericOrderAction(SCAN_HANDOVER, onScan);
    }
    const color = isMatch ? this.actionButtonColor : Colors.Orange;
    return this.getGenericOrderAction(MARK_ORDER_FOR_DELIVERY, onMark, color, !isMatch);
  }

  /** The next step when the bill can't be printed: the worker labels the order by hand and goes on. */
  BillGenerationFailedAction(onScan: OnPress, onMark: OnPress) {
    return this.situation.handoverSlotEnabled
      ? this.getGenericOrderAction(SCAN_HANDOVER, onScan, Colors.Orange, false)
      : this.getGenericOrderAction(MARK_ORDER_FOR_DELIVERY, onMark, Colors.Orange, false);
  }
}

import { Colors } from '@/components/theme/colors';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import { OrderActionAdapter, type OrderSituation } from './orderActionAdapter';
import type { OrderActionContent } from './types';

const { BUTTON_TEXTS, MANAGER_CANNOT_MARK_MFR, SERVICE_RECOVERY_MSG_PICKER } = ORDER_SUMMARY_TEXTS;

interface Progress extends OrderSituation {
  showEnterOTP: boolean;
  showBillConfirm: boolean;
  isOrderSentForReview: boolean;
  reviewRequired: boolean | undefined;
  managerInterventionEnabled: boolean;
  noBillEnabled: boolean;

  /** The bill was printed and its number is to be typed. */
  billGeneration: boolean;
  /** The number typed so far. */
  billGenerated: string;
  generatedBillNumber: string;
  billGenerationFailed: boolean;
  /** The bill was printed, and its number need not be typed. */
  billGenerationSuccess: boolean;
  backtoHome: boolean;
}

type Operations = Record<
  | 'onOtpEnter'
  | 'onConfirmBill'
  | 'markOrderForReview'
  | 'redirectToHandover'
  | 'markOrderForDelivery'
  | 'closeFailureScreenAndMarkDelivery'
  | 'goBackToHomeHandler'
  | 'printBill',
  () => void
>;

/** The next step of an order that waits for its delivery partner. */
function getReadyOrderAction(
  order: OrderActionAdapter,
  { showEnterOTP, showBillConfirm }: Progress,
  { onOtpEnter, onConfirmBill }: Operations,
) {
  if (!order.isOrderDeliveryReady) return undefined;
  const action = (title: string, onPress: () => void) =>
    order.getGenericOrderAction(title, onPress, Colors.Orange, false, { showEnterOTP, showBillConfirm });
  if (showEnterOTP) return action(BUTTON_TEXTS.OTP_TEXT, onOtpEnter);
  return showBillConfirm ? action(BUTTON_TEXTS.CONFIRM_BILL, onConfirmBill) : undefined;
}

/** The one next step that an order is offered. The first rule that applies decides. */
export function getOrderAction(now: Progress, operations: Operations): OrderActionContent | undefined {
  if (!now.currentOrder) return undefined;
  const order = new OrderActionAdapter(now);
  if (!order.isOrderPicked) return getReadyOrderAction(order, now, operations);

  if (order.isUserManager && !order.isServiceRecoveryOrder) {
    return order.getGenericWarningAction(MANAGER_CANNOT_MARK_MFR);
  }
  if (now.isOrderSentForReview) return order.getGenericWarningAction(SERVICE_RECOVERY_MSG_PICKER);
  if (order.isUserPicker && now.reviewRequired && now.managerInterventionEnabled) {
    return order.getGenericOrderAction(BUTTON_TEXTS.MARK_ORDER_FOR_REVIEW, operations.markOrderForReview);
  }

  const { redirectToHandover, markOrderForDelivery, closeFailureScreenAndMarkDelivery } = operations;
  if (now.billGeneration) {
    return order.billGenerationAction(
      now.billGenerated,
      now.generatedBillNumber,
      redirectToHandover,
      markOrderForDelivery,
    );
  }
  if (now.billGenerationFailed) {
    return order.BillGenerationFailedAction(redirectToHandover, closeFailureScreenAndMarkDelivery);
  }
  if (now.backtoHome) {
    return order.getGenericOrderAction(
      BUTTON_TEXTS.BACK_TO_HOME,
      operations.goBackToHomeHandler,
      Colors.Orange,
      false,
    );
  }

  if (!now.handoverSlotEnabled) {
    return order.getGenericOrderAction(BUTTON_TEXTS.MARK_ORDER_FOR_DELIVERY, markOrderForDelivery);
  }
  return now.noBillEnabled || now.billGenerationSuccess
    ? order.getGenericOrderAction(BUTTON_TEXTS.SCAN_HANDOVER, redirectToHandover)
    : order.getGenericOrderAction(BUTTON_TEXTS.PRINT_BILL, operations.printBill);
}

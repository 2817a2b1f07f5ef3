import { useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { useRequest } from '@/core/requests/useRequest';
import { format } from '@/core/utils/stringUtils';
import { VERIFY_OTP_TIMER } from '../constants';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import { DialogTypes } from '../types';
import { showFailure } from './summaryMessages';
import { type BillState, CLOSED_SHEET, type SetBottomSheet } from './types';
import type { OrderSummaryViewModel } from './useOrderSummaryViewModel';

interface SummaryControls {
  order: OrderSummaryViewModel;
  reload: () => Promise<void>;
  setBottomSheet: SetBottomSheet;
  onCloseBottomSheet: () => void;
}

/** Hands an order to its delivery partner: by the vendor's bill, or by the partner's OTP. */
export function useReadyOrderSummaryController({
  order,
  reload,
  setBottomSheet,
  onCloseBottomSheet,
}: SummaryControls) {
  const [billState, setBillState] = useState<BillState>({ billAmount: '', billNumber: '' });
  const open = (type: DialogTypes) => () => setBottomSheet({ type, attributes: { isVisible: true } });

  const settling = useRequest(async (live, vendorBillAmount: number, vendorBillNo: string) => {
    if (!order.currentOrder) return;
    let isRefused = false;
    await order.confirmBillAmount(
      { vendorBillAmount, vendorBillNo, requestId: order.latestBillRequestId },
      live(() => {
        setBottomSheet(CLOSED_SHEET);
        void reload();
      }),
      (message) => {
        isRefused = true;
        recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_BILL_ACTION_FAILURE });
        live(showFailure)(message);
      },
    );
    if (!isRefused) return;
    // The request may have worked all the same, or the partner has sent a new bill: the order tells.
    await reload();
    if (!order.isBillRequested()) live(setBottomSheet)(CLOSED_SHEET);
  });

  const [isPickedUp, setPickedUp] = useState(false);
  useScreenTimeout(order.goBackToHomeHandler, isPickedUp && VERIFY_OTP_TIMER);

  const { run: confirmPickup } = useRequest(async (live, otp: string) => {
    if (isPickedUp) return;
    Keyboard.dismiss();
    await order.verifyOtp(
      otp,
      live(({ data }) => {
        if (data?.verified !== true) {
          showFailure();
          return;
        }
        setPickedUp(true);
        onCloseBottomSheet();
        BottomSnackBar(format(ORDER_SUMMARY_TEXTS.ORDER_PICKED_UP_MESSAGE, order.currentOrderId));
      }),
      () => live(showFailure)(),
    );
  });

  return {
    billState,
    isSettlingBill: settling.isLoading,
    onChangeTextBill: (bill: Partial<BillState>) => setBillState((typed) => ({ ...typed, ...bill })),
    onOtpEnter: open(DialogTypes.VERIFY_OTP),
    onConfirmBill: open(DialogTypes.CONFIRM_BILL),
    onAddBill: open(DialogTypes.ADD_BILL),
    onConfirmBillAction() {
      const { billAmount, billNumber } = billState;
      if (!billAmount) return;
      const amount = Number(billAmount);
      // An amount of 0 would reject the bill.
      if (amount > 0) void settling.run(amount, billNumber);
      else showFailure();
    },
    onRejectBillAction: () => settling.run(0, ''),
    confirmPickup,
  };
}

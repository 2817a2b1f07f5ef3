import { useState } from 'react';
import { DialogTypes } from '../types';
import type { BillState, SetBottomSheet } from './types';

interface SummaryControls {
  setBottomSheet: SetBottomSheet;
  onCloseBottomSheet: () => void;
}

/** Hands an order to its delivery partner: by the vendor's bill, or by the partner's OTP. */
export function useReadyOrderSummaryController({ setBottomSheet }: SummaryControls) {
  const [billState, setBillState] = useState<BillState>({ billAmount: '', billNumber: '' });
  const open = (type: DialogTypes) => () => setBottomSheet({ type, attributes: { isVisible: true } });
  return {
    billState,
    onChangeTextBill: (change: Partial<BillState>) => setBillState((bill) => ({ ...bill, ...change })),
    onOtpEnter: open(DialogTypes.VERIFY_OTP),
    onConfirmBill: open(DialogTypes.CONFIRM_BILL),
    onAddBill: open(DialogTypes.ADD_BILL),
    // To come: the requests behind the dialogs.
    onConfirmBillAction: () => undefined,
    onRejectBillAction: () => undefined,
    confirmPickup: (_otp: string) => undefined,
  };
}

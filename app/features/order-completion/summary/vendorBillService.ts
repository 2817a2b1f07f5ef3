import { fillPath } from '@/core/network/address';
import { ADD_INVOICE, CONFIRM_BILL_AMOUNT, VERIFY_OTP } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { takeOffList } from '@/orders/jobs/activeOrderList';
import { deliverPickerAnswer, postTo } from '@/orders/pickerRequest';

// The vendor's bill number

export const addBillInvoice = (tid: string, orderJobId: string, vendorBillNo: string) =>
  sendRequest(postTo(fillPath(ADD_INVOICE, orderJobId), tid, { vendorBillNo }));

export const BillInvoice = (
  dispatch: AppDispatch,
  tid: string,
  orderJobId: string,
  { vendorBillNo }: { vendorBillNo: string },
  onSuccess: OnBody,
  onError?: OnError,
) =>
  deliverPickerAnswer(addBillInvoice(tid, orderJobId, vendorBillNo), {
    dispatch,
    onSuccess,
    onError,
    changesOrder: true,
  });

// What is settled with the delivery executive: the bill's amount, and the code for the pickup

export interface ConfirmBillBody {
  /** 0, with an empty number, rejects the bill. */
  vendorBillAmount: number;
  vendorBillNo: string;
  requestId?: string;
}

export const confirmBillAmount = (orderJobId: string, tid: string, body: ConfirmBillBody) =>
  sendRequest(postTo(fillPath(CONFIRM_BILL_AMOUNT, orderJobId), tid, body));

export const BillAmount = (
  dispatch: AppDispatch,
  tid: string,
  orderJobId: string,
  body: ConfirmBillBody,
  onSuccess: OnBody,
  onError?: OnError,
) =>
  deliverPickerAnswer(confirmBillAmount(orderJobId, tid, body), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
    changesOrder: true,
  });

export const verifyOTPForOrderAPI = (tid: string, orderJobId: string, otp: string) =>
  sendRequest<{ verified?: boolean | null }>(postTo(fillPath(VERIFY_OTP, orderJobId), tid, { otp }));

/** A success only says that the code was checked; `verified` of the data says with what result. */
export const VerifyOTP = (
  dispatch: AppDispatch,
  otp: string,
  orderJobId: string,
  tid: string,
  onSuccess: OnBody<{ verified?: boolean | null }>,
  onError?: OnError,
) =>
  deliverPickerAnswer(verifyOTPForOrderAPI(tid, orderJobId, otp), {
    dispatch,
    onSuccess(answer) {
      if (answer.data?.verified) dispatch(takeOffList(orderJobId));
      onSuccess(answer);
    },
    onError,
    showToast: true,
    changesOrder: true,
  });

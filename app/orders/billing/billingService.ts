import { FETCH_B2C_INVOICING } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import type { AppDispatch } from '@/core/store/store';
import type { B2CInvoice } from '@/features/order-completion/types';
import { deliverPickerAnswer, postTo } from '../pickerRequest';

/** Making an invoice can take the back end long, so this request has no timeout. */
export const getB2CInvoicePicker = (tid: string, orderId: string, extra: object = {}) =>
  sendRequest<B2CInvoice>({
    ...postTo(FETCH_B2C_INVOICING, tid, { orderId, ...extra }),
    disableTimeout: true,
  });

export const PrintBill = (
  dispatch: AppDispatch,
  tid: string,
  orderJobId: string,
  onSuccess: (invoice: B2CInvoice | undefined) => void,
  onError?: (message: string) => void,
  extra?: object,
) =>
  deliverPickerAnswer(getB2CInvoicePicker(tid, orderJobId, extra), {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data ?? undefined),
    onError: (message) => onError?.(message),
    showToast: true,
  });

import { useEffect, useRef, useState } from 'react';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import type { PackagingBag } from '@/orders/packaging/types';
import { OrderDataState } from '@/orders/types';
import { PRINT_BILL_RETRIES } from '../constants';
import { type B2CInvoice, InvoiceErrorType, PRINTER_EVENT } from '../types';
import { getCarryingAdvice } from './orderSummaryRules';
import { followPrints, printOrderBill } from './printOrderBill';
import { createSummaryEvents } from './summaryEvents';
import { showFailure } from './summaryMessages';
import type { OrderSummaryViewModel } from './useOrderSummaryViewModel';

/** `TO_CONFIRM`: the bill is printed, and its number is to be typed. Some bills are `DONE` without that. */
type BillStep = 'OPEN' | 'TO_CONFIRM' | 'DONE' | 'FAILED';

interface Bill {
  step: BillStep;
  number: string;
}

/** A printed bill stays printed, whatever becomes of further copies. */
const fail = (bill: Bill): Bill =>
  bill.step === 'TO_CONFIRM' || bill.step === 'DONE' ? bill : { ...bill, step: 'FAILED' };

type Order = Pick<
  OrderSummaryViewModel,
  'currentOrder' | 'currentOrderId' | 'orderItems' | 'printBillHandler'
>;

/** Prints the customer's bill and follows what becomes of it. */
export function useBillPrinting(
  { currentOrder, currentOrderId, orderItems, printBillHandler }: Order,
  bags: PackagingBag[],
) {
  const [{ step, number }, setBill] = useState<Bill>({ step: 'OPEN', number: '' });
  const retries = useRef(PRINT_BILL_RETRIES);
  const { logClick, logImpression } = createSummaryEvents(currentOrderId);
  // The order may have gone on from another screen.
  const isBillDue = currentOrder?.state === OrderDataState.PICKED;

  useEffect(
    () =>
      followPrints(currentOrderId, (outcome, { invoice_number, bill_confirmation_screen_disabled }) => {
        const step = bill_confirmation_screen_disabled ? 'DONE' : 'TO_CONFIRM';
        setBill(outcome === PRINTER_EVENT.Success ? { step, number: String(invoice_number || '') } : fail);
      }),
    [currentOrderId],
  );

  function print(invoice: B2CInvoice) {
    logImpression(ObjectNames.BILL_PRINT_MESSAGE, {
      Display_message: 'Please wait while we print the bill..',
    });
    logImpression(ObjectNames.PACKAGING_MATERIAL, { packagingmaterial: bags });
    if (!printOrderBill(currentOrderId, invoice, getCarryingAdvice(orderItems))) return;
    const sent = 'Print data successfully sent to native';
    logImpression(ObjectNames.THERMAL_PRINTING_SUCCESS, sent);
  }

  function onInvoiceFailure(message: string, retriesAtPress: number) {
    showFailure(message);
    if (message === InvoiceErrorType.TIMEOUT) {
      logImpression(ObjectNames.FAILED_TO_GET_INVOICE_API_TIMEOUT);
    }
    if (retriesAtPress > 0) {
      retries.current = retriesAtPress - 1;
      return;
    }
    setBill(fail);
    logClick(ObjectNames.BILL_PRINT_RETRIES_EXHAUST);
  }

  return {
    billGeneration: isBillDue && step === 'TO_CONFIRM',
    billGenerationFailed: isBillDue && step === 'FAILED',
    billGenerationSuccess: step === 'DONE',
    generatedBillNumber: number,

    /** The button stays enabled: the worker may press again before the invoice has come or is printed. */
    async printBill() {
      const retriesAtPress = retries.current;
      const onFailure = (message: string) => onInvoiceFailure(message, retriesAtPress);
      logClick(ObjectNames.FETCHING_INVOICE_DATA);
      try {
        // Printed here, since an error in the success callback would not reach the `catch`.
        const answer = await printBillHandler(() => undefined, onFailure);
        if (!answer) return;
        if (answer.data) print(answer.data);
        else onFailure('');
      } catch (error) {
        LoggerUtil.logErrorEvent(error);
        recordNREvent({ eventName: NR_EVENT_NAMES.ORDER_SUMMARY_PRINT_BILL_FAILURE });
        showFailure();
      }
    },
    /** Ends the wait for the bill's number. */
    closeBill: () => setBill((bill) => (bill.step === 'TO_CONFIRM' ? { ...bill, step: 'DONE' } : bill)),
  };
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NetworkModule, reportRequestError } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import type { Live } from '@/core/requests/useRequest';
import { printPdf } from '@/platform/printing';
import { GRN_PR_ERROR_TEXTS } from './invoiceStepperTexts';

/** Whether there is a document at the address; if not, the worker is told. It lies on any host: no app header goes along. */
export async function validateInvoicePrUrl(url: string, onError?: (error: unknown) => void) {
  try {
    const { status } = await NetworkModule.fetch({ host: '', url, method: HTTPMethod.GET });
    if (status === 200) return true;
    if (status < 200 || status > 299) onError?.(new Error(`Request failed with status code ${status}`));
  } catch (error) {
    reportRequestError(error);
    onError?.(error);
  }
  BottomSnackBar(GRN_PR_ERROR_TEXTS.INVALID_INVOICE_URL);
  return false;
}

interface PrintOutcomes {
  onPrinted: () => void;
  /** There is no document at the address. */
  onInvalid: () => void;
  onCheckError?: (error: unknown) => void;
}

/** Checks a purchase return's document and prints it. A print that fails is told, and may be tried again. */
export async function printPurchaseReturn(live: Live, url: string, outcomes: PrintOutcomes) {
  if (!(await validateInvoicePrUrl(url, outcomes.onCheckError))) return live(outcomes.onInvalid)();
  try {
    await printPdf(url);
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    return live(BottomSnackBar)(GRN_PR_ERROR_TEXTS.FAILED_TO_PRINT_PR);
  }
  live(outcomes.onPrinted)();
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { NetworkModule, reportRequestError } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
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

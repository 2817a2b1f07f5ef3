import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { isRequestFailed, NetworkModule, reportRequestError } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { GRN_PR_ERROR_TEXTS } from './invoiceStepperTexts';

/**
 * Whether there is a document at the address; if not, the worker is told. It lies on any host: no app header goes
 * along. `onRefused` runs when that host has denied the document, not when it is broken or gave no answer.
 */
export async function validateInvoicePrUrl(
  url: string,
  onError?: (error: unknown) => void,
  onRefused?: () => void,
) {
  try {
    const response = await NetworkModule.fetch({ host: '', url, method: HTTPMethod.GET });
    const { status } = response;
    if (status === 200) return true;
    if (!isRequestFailed(response)) onRefused?.();
    if (status < 200 || status > 299) onError?.(new Error(`Request failed with status code ${status}`));
  } catch (error) {
    reportRequestError(error);
    onError?.(error);
  }
  BottomSnackBar(GRN_PR_ERROR_TEXTS.INVALID_INVOICE_URL);
  return false;
}

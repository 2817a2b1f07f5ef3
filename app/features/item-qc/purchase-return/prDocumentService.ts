import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { isRequestFailed, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { GRN_PR_ERROR_TEXTS } from './invoiceStepperTexts';

/**
 * Whether there is a document at the address; if not, the worker is told. The host may be foreign, so no app
 * headers are sent. `onRefused` runs if the host denies the document, but not after a server error or without
 * an answer.
 */
export async function validateInvoicePrUrl(
  url: string,
  onError?: (error: unknown) => void,
  onRefused?: () => void,
) {
  const answer = await sendRequest({ host: '', url, method: HTTPMethod.GET });
  const { status, error } = answer;
  if (status === 200) return true;
  if (!isRequestFailed(answer)) onRefused?.();
  if (status < 200 || status > 299)
    onError?.(error ?? new Error(`Request failed with status code ${status}`));
  BottomSnackBar(GRN_PR_ERROR_TEXTS.INVALID_INVOICE_URL);
  return false;
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useRequest } from '@/core/requests/useRequest';
import { askFor } from '@/core/session/shiftNeeds';
import { printPdf } from '@/platform/printing';
import { GRN_PR_ERROR_TEXTS } from './invoiceStepperTexts';
import { validateInvoicePrUrl } from './prDocumentService';

interface PrintOutcomes {
  onPrinted: () => void;
  /** There is no document at the address, so the worker may go on without it. */
  onInvalid: () => void;
  /** The check did not pass, for whatever reason. */
  onCheckFailed: () => void;
  onCheckError?: (error: unknown) => void;
}

/** Checks a purchase return's document and prints it. A print that fails is told, and may be tried again. */
export function usePRPrint(
  url: string,
  { onPrinted, onInvalid, onCheckFailed, onCheckError }: PrintOutcomes,
) {
  const navigation = useNavigationWrapper();
  return useRequest(
    async (live) => {
      if (!(await validateInvoicePrUrl(url, onCheckError, live(onInvalid)))) return onCheckFailed();
      // The print dialog must not open over another screen.
      const isWanted = () => navigation.isFocused();
      try {
        if (!isWanted() || !(await printPdf(url, isWanted))) return;
        // `onPrinted` may need this configuration: it says whether the signed document is photographed.
        await askFor('podConfig');
        live(onPrinted)();
      } catch (error) {
        LoggerUtil.logErrorEvent(error);
        live(BottomSnackBar)(GRN_PR_ERROR_TEXTS.FAILED_TO_PRINT_PR);
      }
    },
    { subject: url },
  );
}

import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useRequest } from '@/core/requests/useRequest';
import { printPdf } from '@/platform/printing';
import { GRN_PR_ERROR_TEXTS } from './invoiceStepperTexts';
import { validateInvoicePrUrl } from './prDocumentService';

interface PrintOutcomes {
  onPrinted: () => void;
  /** There is no document at the address. */
  onInvalid: () => void;
  onCheckError?: (error: unknown) => void;
}

/** Checks a purchase return's document and prints it. A print that fails is told, and may be tried again. */
export function usePRPrint(url: string, { onPrinted, onInvalid, onCheckError }: PrintOutcomes) {
  const navigation = useNavigationWrapper();
  return useRequest(
    async (live) => {
      if (!(await validateInvoicePrUrl(url, onCheckError))) return live(onInvalid)();
      // The print dialog would open over another screen.
      if (!navigation.isFocused()) return;
      try {
        await printPdf(url);
      } catch (error) {
        LoggerUtil.logErrorEvent(error);
        return live(BottomSnackBar)(GRN_PR_ERROR_TEXTS.FAILED_TO_PRINT_PR);
      }
      live(onPrinted)();
    },
    { subject: url },
  );
}

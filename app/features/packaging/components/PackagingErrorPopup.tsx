import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { Defaults } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { getPackagingErrorMessage } from '../packagingPageRules';

const { ENTER_AGAIN, SCAN_AGAIN } = PACKAGING_TEXTS.TEXTS;

interface PackagingErrorPopupProps {
  show: boolean;
  onClose: () => void;
  /** Replaces the usual text about a wrong bag. */
  errorMessage?: string;
  showReusable: boolean;
  /** The code was typed, not scanned. */
  manualEnterEnabled: boolean;
  instrumentContext?: string;
  alertTitle?: string;
  customCTAText?: string;
}

/** Tells of a wrong bag. It stays until the caller clears `show`. */
export function PackagingErrorPopup({
  show,
  onClose,
  errorMessage,
  showReusable,
  manualEnterEnabled,
  instrumentContext = Defaults.CONTEXT,
  alertTitle,
  customCTAText,
}: PackagingErrorPopupProps) {
  const ctaText = manualEnterEnabled ? ENTER_AGAIN : SCAN_AGAIN;
  const { logClick } = createScreenEvents(
    ScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN,
    instrumentContext,
  );
  const close = () => {
    onClose();
    logClick(ObjectNames.ERROR_AKNOWLEDGEMENT, { errorMessage, ctaText });
  };
  return (
    <OKAlertModal
      ctaTxt={customCTAText || ctaText}
      description={errorMessage || getPackagingErrorMessage(manualEnterEnabled, showReusable)}
      isVisible={show}
      largeCard
      onCTAClick={close}
      onDismiss={close}
      titlePart1={alertTitle}
      type={ErrorType.WARNING_NEW}
    />
  );
}

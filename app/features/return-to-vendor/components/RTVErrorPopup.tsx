import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { INSTRUMENTATION } from '../analytics';
import { RTV_TEXTS } from '../texts';

interface RTVErrorPopupProps {
  show: boolean;
  errorMessage: string;
  ctaText?: string;
  onClose: () => void;
}

const ICON_SIZE = { height: 50, width: 50 };

/** Tells why something failed or was refused. The worker has to confirm it. */
export function RTVErrorPopup({ show, errorMessage, ctaText, onClose }: RTVErrorPopupProps) {
  const close = () => {
    onClose();
    createScreenEvents(Screens.RTV_JOB_DEAILS_SCREEEN, INSTRUMENTATION.ALERT_VIEWED).logClick(
      ObjectNames.RTV_ASSIGNMENT_ERROR_ACKNOWLEDMENT,
      { errorMessage, ctaText },
    );
  };
  return (
    <OKAlertModal
      ctaTxt={ctaText || RTV_TEXTS.JOB_DETAILS_SCREEN.CTA_ACKNOWLEDGE}
      iconSize={ICON_SIZE}
      isVisible={show}
      noOfLines={3}
      onCTAClick={close}
      onDismiss={close}
      titlePart1={errorMessage}
      type={ErrorType.WARNING_NEW}
    />
  );
}

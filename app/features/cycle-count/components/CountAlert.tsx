import type { ReactNode } from 'react';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { cycleCountStyles } from '../alertStyles';
import { MODAL_CTA } from '../texts';

interface CountAlertProps {
  /** The alert shows as long as this isn't empty. */
  title: string;
  content?: ReactNode;
  button?: string;
  onClose: () => void;
  /** Called for the back key, which does nothing without it. */
  onDismiss?: () => void;
}

/** A warning with one button. It is shown as long as it has a `title`. */
export const CountAlert = ({
  title,
  content,
  button = MODAL_CTA.OKAY_GOT_IT,
  onClose,
  onDismiss,
}: CountAlertProps) => (
  <OKAlertModal
    buttonTextStyle={cycleCountStyles.modalButtonText}
    cardStyle={cycleCountStyles.modalCard}
    content={content}
    ctaTxt={button}
    customButtonStyle={cycleCountStyles.modalButton}
    isVisible={title !== ''}
    // No limit: the title may be a long message of the back end. The card scrolls.
    noOfLines={0}
    onCTAClick={onClose}
    onDismiss={onDismiss}
    titlePart1={title}
    titleStyle={cycleCountStyles.modalTitle}
    type={ErrorType.WARNING}
  />
);

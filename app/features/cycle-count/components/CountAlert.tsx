import type { ReactNode } from 'react';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { cycleCountStyles } from '../alertStyles';
import { MODAL_CTA } from '../texts';

interface CountAlertProps {
  /** It shows as long as there is one. */
  title: string;
  content?: ReactNode;
  button?: string;
  onClose: () => void;
  /** The back key, which does nothing otherwise. */
  onDismiss?: () => void;
}

/** Tells why something can't be done. */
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
    // The back end's own words, as long as they are; the card scrolls.
    noOfLines={0}
    onCTAClick={onClose}
    onDismiss={onDismiss}
    titlePart1={title}
    titleStyle={cycleCountStyles.modalTitle}
    type={ErrorType.WARNING}
  />
);

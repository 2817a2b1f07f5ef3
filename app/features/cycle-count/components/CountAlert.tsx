import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { cycleCountStyles } from '../alertStyles';
import { MODAL_CTA } from '../texts';

interface CountAlertProps {
  /** It shows as long as there is one. */
  title: string;
  button?: string;
  onClose: () => void;
}

/** Tells why something can't be done. Only its button closes it. */
export const CountAlert = ({ title, button = MODAL_CTA.OKAY_GOT_IT, onClose }: CountAlertProps) => (
  <OKAlertModal
    buttonTextStyle={cycleCountStyles.modalButtonText}
    cardStyle={cycleCountStyles.modalCard}
    ctaTxt={button}
    customButtonStyle={cycleCountStyles.modalButton}
    isVisible={title !== ''}
    onCTAClick={onClose}
    titlePart1={title}
    titleStyle={cycleCountStyles.modalTitle}
    type={ErrorType.WARNING}
  />
);

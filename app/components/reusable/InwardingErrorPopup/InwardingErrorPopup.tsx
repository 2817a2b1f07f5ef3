import type { StyleProp, TextStyle } from 'react-native';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { ErrorModal } from '../ErrorModal';

export interface InwardingErrorPopupProps {
  show: boolean;
  errorMessage?: string;
  ctaText?: string;
  /** The button and the device's back key. */
  onClose?: () => void;
  titleStyle?: StyleProp<TextStyle>;
  noOfLines?: number;
}

export const InwardingErrorPopup = ({
  ctaText = BUTTON_TEXTS.SCAN_ANOTHER_ITEM,
  ...props
}: InwardingErrorPopupProps) => <ErrorModal {...props} ctaText={ctaText} />;

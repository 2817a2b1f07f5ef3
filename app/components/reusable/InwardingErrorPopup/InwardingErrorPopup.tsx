import type { StyleProp, TextStyle } from 'react-native';
import { INWARDING_TEXTS } from '@/features/inwarding/texts';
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
  ctaText = INWARDING_TEXTS.SCAN_ANOTHER_ITEM,
  ...props
}: InwardingErrorPopupProps) => <ErrorModal {...props} ctaText={ctaText} />;

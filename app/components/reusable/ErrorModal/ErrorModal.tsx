import type { StyleProp, TextStyle } from 'react-native';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal/OKAlertModal';
import { styles } from './ErrorModal.styles';

export interface ErrorModalProps {
  show?: boolean;
  errorMessage?: string;
  errorDescription?: string;
  ctaText?: string;
  /** The button and the device's back key. */
  onClose?: () => void;
  errorType?: ErrorType;
  noOfLines?: number;
  titleStyle?: StyleProp<TextStyle>;
}

export function ErrorModal({
  show = false,
  errorMessage,
  errorDescription = '',
  ctaText,
  onClose,
  errorType = ErrorType.WARNING,
  noOfLines = 3,
  titleStyle,
}: ErrorModalProps) {
  return (
    <OKAlertModal
      bodyStyles={styles.body}
      buttonTextStyle={styles.buttonText}
      cardStyle={styles.card}
      containerStyles={styles.dimmed}
      ctaTxt={ctaText}
      customButtonContainerStyle={styles.buttonContainer}
      customButtonStyle={styles.button}
      description={errorDescription}
      descriptionTxtStyle={styles.description}
      iconSize={{ width: 50, height: 50 }}
      isVisible={show}
      noOfLines={noOfLines}
      onCTAClick={onClose}
      onDismiss={onClose}
      titlePart1={errorMessage}
      titleStyle={[styles.title, titleStyle]}
      type={errorType}
    />
  );
}

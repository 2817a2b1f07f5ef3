import { StyleSheet } from 'react-native';
import { ErrorType as AlertType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import type { OKAlertModalProps } from '@/components/reusable/OKAlertModal/OKAlertModal';
import { Colors } from '@/components/theme/colors';

export const ErrorType = { WARNING: 0, ERROR: 1, OTHERS: 2 } as const;
export type ErrorType = (typeof ErrorType)[keyof typeof ErrorType];

const ALERT_TYPES = {
  [ErrorType.WARNING]: AlertType.WARNING,
  [ErrorType.ERROR]: AlertType.ERROR,
  [ErrorType.OTHERS]: AlertType.OTHERS,
};

export interface PutAwayAlertModalProps
  extends Pick<
    OKAlertModalProps,
    | 'isVisible'
    | 'isCloseBtnVisible'
    | 'titlePart1'
    | 'titlePart2'
    | 'titlePart3'
    | 'description'
    | 'descriptionKeyVal'
    | 'ctaTxt'
    | 'onCTAClick'
    | 'onDismiss'
  > {
  type: ErrorType;
}

/** Tells what went wrong in a put-away, such as the scan of a wrong item. */
export const PutAwayAlertModal = ({ type, ...alert }: PutAwayAlertModalProps) => (
  <OKAlertModal
    {...alert}
    cardStyle={styles.card}
    containerStyles={styles.backdrop}
    customButtonContainerStyle={styles.button}
    type={ALERT_TYPES[type]}
  />
);

const styles = StyleSheet.create({
  backdrop: { backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND },
  card: { width: 300 },
  button: { width: 190 },
});

import { StyleSheet } from 'react-native';
import { GenericHalfCard } from '@/components/reusable/HalfCard';
import { ButtonText } from '@/components/reusable/ReusableButton/ReusableButton';
import { getCtaForConfirmation } from './getCtaForConfirmation';

interface ConfirmActionSheetProps {
  onClose: () => void;
  onConfirm: () => void;
  isConfirmationForUndo?: boolean;
  isLoading?: boolean;
}

export function ConfirmActionSheet({
  onClose,
  onConfirm,
  isConfirmationForUndo = false,
  isLoading = false,
}: ConfirmActionSheetProps) {
  const { title, description, confirmText, cancelText } = getCtaForConfirmation(isConfirmationForUndo);
  return (
    <GenericHalfCard
      buttonText={ButtonText.BT_3}
      firstCta={{ title: cancelText, onPress: onClose }}
      secondCta={{ title: confirmText, onPress: onConfirm, isLoading }}
      subTitle={description}
      subTitleStyle={styles.description}
      title={title}
    />
  );
}

const styles = StyleSheet.create({ description: { marginBottom: 48 } });

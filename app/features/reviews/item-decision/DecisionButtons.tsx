import { View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { TEXTS } from '@/core/texts/texts';
import { styles } from './itemDecision.styles';

interface Props {
  confirmText: string;
  onReject: () => void;
  onConfirm: () => void;
  isRejecting: boolean;
  isConfirming: boolean;
  isConfirmDisabled?: boolean;
}

/** One decision at a time: while one is sent, neither button takes a press. */
export function DecisionButtons({ isRejecting, isConfirming, ...props }: Props) {
  const isBusy = isRejecting || isConfirming;
  return (
    <View style={styles.buttons}>
      <Button
        defaultColor={COLOR_TOKENS.SECONDARY.RED_1}
        disabled={isBusy}
        isLoading={isRejecting}
        onPress={props.onReject}
        style={styles.button}
        title={TEXTS.ITEM_REVIEWS_FLOW.REJECT_REVIEW}
      />
      <Button
        defaultColor={Colors.Orange}
        disabled={isBusy || props.isConfirmDisabled}
        isLoading={isConfirming}
        onPress={props.onConfirm}
        style={styles.button}
        title={props.confirmText}
      />
    </View>
  );
}

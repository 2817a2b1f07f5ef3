import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import type { ReusableButtonProps } from '@/components/reusable/ReusableButton/ReusableButton';
import { COLOR_TOKENS } from '@/components/theme/colors';

const { ORANGE_1, ORANGE_2, ORANGE_4 } = COLOR_TOKENS.PRIMARY;

type FooterButton = Omit<ReusableButtonProps, 'customStyles'>;

export interface ConfirmFooterProps
  extends Pick<ReusableButtonProps, 'buttonText' | 'enableShadow' | 'textSize'> {
  back: FooterButton;
  /** Takes no press while it is loading. */
  confirm: FooterButton;
  /** Greys the confirming button out. */
  cannotConfirm?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A pale button that goes back beside a solid one that confirms. */
export const ConfirmFooter = ({ back, confirm, cannotConfirm, style, ...look }: ConfirmFooterProps) => (
  <View style={[styles.row, style]}>
    <ReusableButton
      backgroundColor={ORANGE_2}
      borderColor={ORANGE_4}
      customStyles={styles.button}
      titleColor={ORANGE_1}
      {...look}
      {...back}
    />
    <ReusableButton
      customStyles={styles.button}
      disable={confirm.isLoading}
      {...look}
      {...confirm}
      {...greyedOut(cannotConfirm)}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
});

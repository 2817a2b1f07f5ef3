import { StyleSheet } from 'react-native';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import type { ReusableButtonProps } from '@/components/reusable/ReusableButton/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { LineIcon } from '@/components/theme/icons';

const { ACCENT_BUTTON } = Colors.ORANGE_PALETTE;

const LOOKS = {
  primary: { backgroundColor: ACCENT_BUTTON },
  secondary: { backgroundColor: Colors.GRAY_20, borderColor: Colors.GRAY_20, titleColor: Colors.Orange },
  print: {
    backgroundColor: COLOR_TOKENS.TEXTS.LOW_EMPHASIS,
    borderColor: ACCENT_BUTTON,
    leftLabelIcon: (
      <LineIcon
        color={Colors.WHITE}
        height={20}
        path="M7 9V3h10v6M7 17H3V9h18v8h-4M7 14h10v7H7z"
        width={20}
      />
    ),
  },
  pending: { backgroundColor: Colors.GRAY_80, borderColor: Colors.GRAY_80, titleColor: Colors.WHITE },
} satisfies Record<string, ReusableButtonProps>;

interface PRButtonProps
  extends Pick<ReusableButtonProps, 'title' | 'onPress' | 'isLoading' | 'disable' | 'testId'> {
  look?: 'primary' | 'secondary' | 'print';
}

/** A button is grey and takes no press while its request runs. */
function useButton({ look = 'primary', disable, ...button }: PRButtonProps): ReusableButtonProps {
  return {
    ...button,
    ...LOOKS[button.isLoading ? 'pending' : look],
    disable: disable || button.isLoading,
    textSize: Fonts.Size.Large,
  };
}

export const PRButton = ({ isGreyedOut, ...button }: PRButtonProps & { isGreyedOut?: boolean }) => (
  <ReusableButton {...useButton(button)} {...greyedOut(isGreyedOut)} customStyles={styles.button} />
);

/** After a failed generation: another try, or going on without the purchase return. */
export const RetryButtons = ({ retry, goOn }: { retry: PRButtonProps; goOn: PRButtonProps }) => (
  <ConfirmFooter back={useButton({ ...retry, look: 'secondary' })} confirm={useButton(goOn)} />
);

const styles = StyleSheet.create({ button: { minHeight: 56, paddingHorizontal: 12, paddingVertical: 4 } });

import { StyleSheet } from 'react-native';
import { Button, type ButtonProps } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';

interface FooterButtonProps extends Pick<ButtonProps, 'onPress' | 'disabled' | 'isLoading' | 'testId'> {
  title: string;
  color?: string;
}

/** The one button at the lower edge of a screen, as wide as the screen. */
export const FooterButton = ({ color = Colors.Orange, ...button }: FooterButtonProps) => (
  <Button {...button} defaultColor={color} disabledColor={Colors.GRAY_80} style={styles.button} />
);

const styles = StyleSheet.create({
  button: { borderRadius: 0, minHeight: 56, width: '100%' },
});

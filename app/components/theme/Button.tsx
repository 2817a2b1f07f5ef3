import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from './colors';
import { Fonts } from './fonts';
import { useClearOfToast } from './toastPlace';

export interface ButtonProps {
  title?: string;
  onPress?: () => void;
  disabled?: boolean;
  /** Adds a spinner. The button still takes presses. */
  isLoading?: boolean;
  defaultColor?: string;
  disabledColor?: string;
  loaderColor?: string;
  buttonFontSize?: number;
  leftIcon?: ReactNode;
  rightIcon?: ReactNode;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testId?: string;
}

/** The older button. New screens take `ReusableButton`. */
export function Button({
  title,
  onPress,
  disabled = false,
  isLoading = false,
  defaultColor = Colors.BUTTON_BLUE,
  disabledColor = '#7a7a7a',
  loaderColor = Colors.WHITE,
  buttonFontSize = Fonts.Size.Normal,
  leftIcon,
  rightIcon,
  children,
  style,
  buttonStyle,
  textStyle,
  testId,
}: ButtonProps) {
  const clearOfToast = useClearOfToast();
  return (
    <TouchableOpacity
      accessibilityRole="button"
      aria-busy={isLoading}
      activeOpacity={0.6}
      disabled={disabled}
      onPress={onPress}
      ref={clearOfToast}
      style={[styles.bar, { backgroundColor: disabled ? disabledColor : defaultColor }, style]}
      testID={testId}
    >
      {leftIcon && <View style={[styles.icon, styles.leftIcon]}>{leftIcon}</View>}
      <View style={[styles.centre, buttonStyle]}>
        <Text style={[styles.title, { fontSize: buttonFontSize }, textStyle]} testID="buttonText">
          {title}
        </Text>
        {children}
        {isLoading && (
          <ActivityIndicator color={loaderColor} size="small" style={styles.loader} testID="buttonLoader" />
        )}
      </View>
      {rightIcon && <View style={[styles.icon, styles.rightIcon]}>{rightIcon}</View>}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  bar: { alignItems: 'center', borderRadius: 4, justifyContent: 'center' },
  centre: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'center',
    maxWidth: '100%',
    paddingHorizontal: 12,
  },
  title: {
    color: Colors.WHITE,
    flexShrink: 1,
    fontFamily: Fonts.Bold,
    marginVertical: 14,
    textAlign: 'center',
  },
  loader: { marginLeft: 10 },
  icon: { bottom: 0, justifyContent: 'center', position: 'absolute', top: 0 },
  leftIcon: { left: 16 },
  rightIcon: { right: 16 },
});

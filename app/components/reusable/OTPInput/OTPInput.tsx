import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  type KeyboardTypeOptions,
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export interface OTPInputProps {
  code: string;
  /** Without it typing changes nothing: the caller has a keypad of its own. */
  setCode?: (code: string) => void;
  isError?: boolean;
  /** The number of boxes. */
  maximumLength: number;
  keyboardType?: KeyboardTypeOptions;
  setFocussed?: () => void;
  otpInputStyle?: StyleProp<ViewStyle>;
  /** Style of the box for the next digit. */
  focusedInputStyle?: StyleProp<ViewStyle>;
  otpContainerStyle?: StyleProp<ViewStyle>;
  otpTextStyle?: StyleProp<TextStyle>;
  showSoftInputOnFocus?: boolean;
  autoFocus?: boolean;
  /** Takes the focus away when it turns true. */
  isBlur?: boolean;
}

/** A code field with a box for each digit. */
export function OTPInput({
  code,
  setCode,
  isError = false,
  maximumLength,
  keyboardType,
  setFocussed,
  otpInputStyle,
  focusedInputStyle = styles.focusedBox,
  otpContainerStyle,
  otpTextStyle,
  showSoftInputOnFocus = true,
  autoFocus = false,
  isBlur = false,
}: OTPInputProps) {
  const field = useRef<TextInput>(null);
  const [isFocused, setFocused] = useState(false);

  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => field.current?.blur());
    return () => subscription.remove();
  }, []);
  useEffect(() => {
    if (isBlur) field.current?.blur();
  }, [isBlur]);

  function focus() {
    setFocussed?.();
    field.current?.focus();
  }

  const focusedBox = isFocused ? Math.min(code.length, maximumLength - 1) : -1;
  return (
    <View style={otpContainerStyle} testID="testOtpInputContainer">
      {/* Below the boxes, so that they take the taps: on Android a text field ignores `pointerEvents`. */}
      <TextInput
        accessibilityLabel="OTP"
        autoComplete="sms-otp"
        autoFocus={autoFocus}
        caretHidden
        keyboardType={keyboardType}
        maxLength={maximumLength}
        onBlur={() => setFocused(false)}
        onChangeText={setCode}
        onFocus={() => setFocused(true)}
        ref={field}
        showSoftInputOnFocus={showSoftInputOnFocus}
        style={styles.field}
        testID="tstOTPCode"
        textContentType="oneTimeCode"
        value={code}
      />
      <Pressable accessible={false} onPress={focus} style={styles.boxes} testID="testOtpContainer">
        {Array.from({ length: maximumLength }, (_, index) => (
          <View
            accessibilityLabel="otp-input-box"
            key={index}
            style={[
              styles.box,
              otpInputStyle,
              index === focusedBox && focusedInputStyle,
              isError && styles.wrongBox,
            ]}
          >
            <Text style={[styles.digit, isError && styles.wrongDigit, otpTextStyle]}>
              {code[index] ?? ''}
            </Text>
          </View>
        ))}
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  boxes: { flexDirection: 'row', gap: 4, justifyContent: 'space-between' },
  box: {
    alignItems: 'center',
    backgroundColor: Colors.OTP_BOX_BG,
    borderColor: Colors.OTP_BOX_BORDER,
    borderRadius: 5,
    borderWidth: 1,
    flexShrink: 1,
    justifyContent: 'center',
    minHeight: 54,
    width: 50,
  },
  focusedBox: { borderColor: Colors.WHITE },
  wrongBox: { borderColor: Colors.VALIDATION_ERROR },
  digit: { color: Colors.GREY_F5, fontFamily: Fonts.Bold, fontSize: Fonts.Size.SIZE_24, textAlign: 'center' },
  wrongDigit: { color: Colors.VALIDATION_ERROR },
  // Not 0: Android never offers the code from an SMS to a field that is fully transparent.
  field: { ...StyleSheet.absoluteFill, opacity: 0.01 },
});

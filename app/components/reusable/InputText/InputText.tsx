import {
  type KeyboardTypeOptions,
  type StyleProp,
  StyleSheet,
  Text,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useLateFocus } from '@/components/reusable/useLateFocus';
import { type NumberRules, useNumberField } from '@/components/reusable/useNumberField';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { validateText } from '@/core/utils/stringUtils';

const FOCUS_DELAY_IN_MS = 200;

export interface InputTextProps extends NumberRules {
  val?: string;
  setVal: (text: string) => void;
  /** Shown before the text, such as the rupee sign. */
  symbol?: string;
  placeholderHint?: string;
  errorVal?: string;
  /** Whether the field can be edited: only false makes it read-only. */
  isDisabled?: boolean;
  keyboardType?: KeyboardTypeOptions;
  autoFocus?: boolean;
  isSecureText?: boolean;
  /** Focuses the field shortly after this turns true. */
  enableDelayAutoFocus?: boolean;
  showSoftInputOnFocus?: boolean;
  setFocussed?: () => void;
  styles?: StyleProp<ViewStyle>;
  inputStyles?: StyleProp<TextStyle>;
  testId?: string;
}

/** The older text field. New screens take `InputField`. */
export function InputText({
  val,
  setVal,
  decimals,
  limit,
  symbol,
  placeholderHint,
  errorVal,
  isDisabled: isEditable = true,
  keyboardType,
  autoFocus,
  isSecureText = false,
  enableDelayAutoFocus = false,
  showSoftInputOnFocus,
  setFocussed,
  styles: boxStyle,
  inputStyles,
  testId = 'InputTextComponentInputField',
}: InputTextProps) {
  const { field, noteFocus } = useLateFocus(enableDelayAutoFocus, FOCUS_DELAY_IN_MS);
  const { text, onType, isRefused } = useNumberField({
    value: validateText(val),
    onChange: setVal,
    decimals,
    limit,
  });

  const error = validateText(errorVal);
  return (
    <View>
      <View
        style={[
          styles.box,
          !isEditable && styles.readOnly,
          (isRefused || error !== '') && styles.wrong,
          boxStyle,
        ]}
      >
        <Text style={styles.symbol}>{symbol}</Text>
        <TextInput
          accessibilityLabel={placeholderHint}
          autoCapitalize="none"
          autoCorrect={false}
          autoFocus={autoFocus}
          editable={isEditable}
          keyboardType={keyboardType}
          onChangeText={onType}
          onFocus={() => {
            noteFocus();
            setFocussed?.();
          }}
          placeholder={placeholderHint}
          placeholderTextColor={Colors.INPUT_PLACEHOLDER_TEXT_COLOR}
          ref={field}
          secureTextEntry={isSecureText}
          showSoftInputOnFocus={showSoftInputOnFocus}
          style={[styles.input, isRefused && styles.refused, inputStyles]}
          testID={testId}
          underlineColorAndroid="transparent"
          value={text}
        />
      </View>
      {error !== '' && (
        <Text accessibilityRole="alert" style={styles.error}>
          {error}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderColor: Colors.LIGHT_GREY_TEXT,
    borderRadius: 4,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 48,
  },
  readOnly: { backgroundColor: Colors.GRAY_20 },
  wrong: { borderColor: Colors.RED },
  symbol: { ...typographyStyles.largeTextMedium, color: Colors.DARK_GREY_TITLE, paddingHorizontal: 5 },
  input: {
    ...typographyStyles.largeTextMedium,
    alignSelf: 'stretch',
    color: Colors.INPUT_TEXT_COLOR,
    flex: 1,
    minWidth: 0,
    // A browser would draw a ring that the handheld doesn't.
    outlineStyle: 'solid',
    outlineWidth: 0,
    paddingHorizontal: 2,
    paddingVertical: 0,
  },
  refused: { color: Colors.RED },
  error: { ...typographyStyles.smallTextRegular, color: Colors.RED, marginTop: 4 },
});

import { type ReactNode, useState } from 'react';
import {
  Animated,
  type KeyboardTypeOptions,
  Text,
  TextInput,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
} from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { useLateFocus } from '@/components/reusable/useLateFocus';
import { type NumberRules, useNumberField } from '@/components/reusable/useNumberField';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { CloseIcon } from '@/components/theme/icons';
import { styles } from './InputField.styles';
import { type CustomInputDescription, InputFieldDescription } from './InputFieldDescription';
import { useMove } from './useMove';

export type { CustomInputDescription };

const FOCUS_DELAY_IN_MS = 50;
const TEST_ID = TEST_IDS.INPUT_FIELD;
const { SLATE_15, SLATE_ALPHA_30, SLATE_ALPHA_60 } = COLOR_TOKENS.DISABLED;
const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;
const { NEGATIVE } = COLOR_TOKENS.COMMS;

export interface InputFieldProps extends NumberRules {
  /** The caller keeps the text. */
  value?: string;
  label?: string;
  onChange?: (text: string) => void;
  onClear?: () => void;
  onFocus?: () => void;
  onBlur?: () => void;
  /** Focuses the field when it turns true. */
  showFocus?: boolean;
  disabled?: boolean;
  keyboardType?: KeyboardTypeOptions;
  textInputMaxLength?: number;
  isSecureText?: boolean;
  hideLabelOnFocus?: boolean;
  inputDescription?: string;
  customInputDescription?: CustomInputDescription;
  forceShowInputDescription?: boolean;
  inputColor?: string;
  blurInputColor?: string;
  labelActiveColor?: string;
  labelColor?: string;
  customClearIcon?: ReactNode;
  testId?: string;
}

/** A text field whose label moves up onto its border while the field has the focus or a text. */
export function InputField(props: InputFieldProps) {
  const { label, disabled = false, hideLabelOnFocus = false, customClearIcon } = props;
  const { text, onType, forget, isRefused } = useNumberField(props);
  const { field, isFocused, onFocus, onBlur } = useFocus(props);
  const isRaised = isFocused || Boolean(text);
  const labelPosition = useMove(isRaised, hideLabelOnFocus);
  const colors = fieldColors(props, isFocused, isRefused);
  const [noteHeight, setNoteHeight] = useState(0);

  return (
    <View style={styles.main} testID={TEST_ID.MAIN}>
      <View style={[styles.field, { borderColor: colors.border }]}>
        <TextInput
          accessibilityLabel={label}
          autoCapitalize="none"
          autoCorrect={false}
          editable={!disabled}
          keyboardType={props.keyboardType}
          maxLength={props.textInputMaxLength}
          onBlur={onBlur}
          onChangeText={onType}
          onFocus={onFocus}
          ref={field}
          secureTextEntry={props.isSecureText}
          // A page scrolls until the focused input is in sight. This one reaches down over the note, so the
          // note comes into sight, too.
          style={[styles.input, { color: colors.text, marginBottom: -noteHeight, paddingBottom: noteHeight }]}
          testID={props.testId || TEST_ID.INPUT}
          underlineColorAndroid="transparent"
          value={text}
        />
        {isFocused && Boolean(text) && !disabled && (
          <TouchableOpacity
            accessibilityLabel="Clear"
            accessibilityRole="button"
            onPress={() => {
              forget();
              props.onClear?.();
            }}
            style={customClearIcon ? styles.customClear : styles.clear}
            testID={TEST_ID.CLEAR}
          >
            {customClearIcon ?? (
              <View style={styles.clearDisc}>
                <CloseIcon height={8} width={8} />
              </View>
            )}
          </TouchableOpacity>
        )}
        {Boolean(label) && (
          <Animated.View style={[styles.labelPlace, labelMotion(labelPosition, hideLabelOnFocus)]}>
            <TouchableWithoutFeedback
              accessible={false}
              disabled={disabled}
              onPress={() => field.current?.focus()}
              testID={TEST_ID.FOCUS}
            >
              <View>
                <Text numberOfLines={1} style={[styles.label, { color: colors.label }]}>
                  {label}
                </Text>
              </View>
            </TouchableWithoutFeedback>
          </Animated.View>
        )}
      </View>
      <View onLayout={({ nativeEvent }) => setNoteHeight(nativeEvent.layout.height)}>
        <InputFieldDescription {...props} isFocused={isFocused} isRaised={isRaised} />
      </View>
    </View>
  );
}

const labelMotion = (position: Animated.Value, isHiddenAbove: boolean) => ({
  transform: [
    { translateY: position.interpolate({ inputRange: [0, 1], outputRange: [20, -12] }) },
    { scale: position.interpolate({ inputRange: [0, 1], outputRange: [1, isHiddenAbove ? 0 : 0.75] }) },
  ],
});

function fieldColors(props: InputFieldProps, isFocused: boolean, isRefused: boolean) {
  if (props.disabled) return { border: SLATE_15, text: SLATE_ALPHA_30, label: SLATE_ALPHA_30 };
  if (isRefused) return { border: NEGATIVE, text: NEGATIVE, label: NEGATIVE };
  const text = COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS;
  return isFocused
    ? { border: props.inputColor || ORANGE_1, text, label: props.labelActiveColor || ORANGE_1 }
    : { border: props.blurInputColor || SLATE_15, text, label: props.labelColor || SLATE_ALPHA_60 };
}

function useFocus({ showFocus = false, onFocus, onBlur }: InputFieldProps) {
  const { field, noteFocus } = useLateFocus(showFocus, FOCUS_DELAY_IN_MS);
  const [isFocused, setFocused] = useState(false);
  return {
    field,
    isFocused,
    onFocus() {
      noteFocus();
      setFocused(true);
      onFocus?.();
    },
    onBlur() {
      setFocused(false);
      onBlur?.();
    },
  };
}

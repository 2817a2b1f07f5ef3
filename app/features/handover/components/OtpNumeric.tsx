import { memo, useEffect, useRef, useState } from 'react';
import {
  type ColorValue,
  Keyboard,
  Pressable,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { TEXTS } from '@/core/texts/texts';

interface Props {
  /** How many boxes there are, for one digit each. */
  columnCount: number;
  boxColor?: ColorValue;
  boxStyle?: Pick<ViewStyle, 'height' | 'width'>;
  /** Gets the digits of all boxes; an empty box adds nothing. */
  onChange?: (text: string) => void;
  /** Nothing can be typed into the boxes. */
  disable?: boolean;
  /** Called when boxes with `disable` are tapped. */
  disableTouchCallback?: () => void;
  /** For long codes: narrow boxes, large digits. */
  allowLenthyInput?: boolean;
  textInputStyle?: StyleProp<TextStyle>;
}

/** Boxes for a short code, typed in one run. */
export const OtpNumeric = memo(function OtpNumeric({
  columnCount,
  boxColor = Colors.GHOST_WHITE_GREY,
  boxStyle,
  onChange,
  disable = false,
  disableTouchCallback,
  allowLenthyInput = false,
  textInputStyle,
}: Props) {
  const [digits, setDigits] = useState<string[]>(() => Array(columnCount).fill(''));
  const fields = useRef<(TextInput | null)[]>([]);
  const code = digits.join('');

  useEffect(() => {
    if (!disable) fields.current[0]?.focus();
  }, [disable]);
  useEffect(() => onChange?.(code), [code, onChange]);
  useEffect(() => {
    if (code.length === columnCount) Keyboard.dismiss();
  }, [code, columnCount]);

  const type = (text: string, index: number) => {
    if (text !== '' && !/\d/.test(text)) return;
    setDigits((before) => before.map((digit, at) => (at === index ? text : digit)));
    if (text !== '') fields.current[Math.min(index + 1, columnCount - 1)]?.focus();
  };

  const boxes = digits.map((digit, index) => (
    <View
      key={index}
      style={[
        styles.box,
        allowLenthyInput && styles.narrowBox,
        { backgroundColor: boxColor },
        boxStyle && { height: boxStyle.height, width: boxStyle.width },
      ]}
    >
      <TextInput
        accessibilityLabel={`Digit ${index + 1}`}
        editable={!disable}
        keyboardType="number-pad"
        maxLength={1}
        onChangeText={(text) => type(text, index)}
        ref={(field) => {
          fields.current[index] = field;
        }}
        selectTextOnFocus
        style={[styles.digit, allowLenthyInput && styles.largeDigit, textInputStyle]}
        testID={TEST_IDS.INPUT_FIELD.OTP_INPUT_FIELD}
        underlineColorAndroid="transparent"
        value={digit}
      />
    </View>
  ));

  if (!disable) return <View style={styles.row}>{boxes}</View>;
  return (
    <Pressable
      accessibilityLabel={TEXTS.HANDOVER_FLOW.ENTER_MANUALLY}
      accessibilityRole="button"
      onPress={disableTouchCallback}
    >
      <View aria-hidden style={[styles.row, styles.shown]}>
        {boxes}
      </View>
    </Pressable>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, justifyContent: 'center', paddingHorizontal: 16 },
  shown: { pointerEvents: 'none' },
  box: {
    alignItems: 'center',
    borderRadius: 5,
    flexShrink: 1,
    height: 40,
    justifyContent: 'flex-end',
    paddingBottom: 8,
    width: 55,
  },
  narrowBox: { paddingBottom: 6 },
  digit: {
    borderBottomColor: Colors.Orange,
    borderBottomWidth: 2,
    color: Colors['BLACK-100'],
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.X,
    lineHeight: 24,
    minWidth: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
    padding: 0,
    textAlign: 'center',
    textAlignVertical: 'bottom',
    width: '41.67%',
  },
  largeDigit: { fontSize: Fonts.Size.XXXL, width: '70%' },
});

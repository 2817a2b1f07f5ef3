import { type StyleProp, StyleSheet, TextInput, type TextStyle, TouchableOpacity, View } from 'react-native';
import { useNumberField } from '@/components/reusable/useNumberField';
import { Colors } from '@/components/theme/colors';
import { type IconComponent, MinusIcon, PlusIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { takesRepeats } from '@/platform/strayPress';

export interface QuantityInputProps {
  value: number | string;
  /** Gets the typed quantity, also one above the limit, and "NaN" for what is no whole number. */
  onChange: (text: string) => void;
  /** What is above it shows as refused. */
  limit?: number;
  /** Gets the value one below or above, whatever the limit. Without it there are no buttons. */
  onChangeByButton?: (text: string, maxQty: number | undefined, isIncrement: boolean) => void;
  maxQty?: number;
  isEditable?: boolean;
  disableBtn?: boolean;
  iconHeight?: number;
  textAlign?: TextStyle['textAlign'];
  textInputStyle?: StyleProp<TextStyle>;
  extraInputStyle?: StyleProp<TextStyle>;
}

export function QuantityInput({
  value,
  onChange,
  limit,
  onChangeByButton,
  maxQty,
  isEditable = true,
  disableBtn = false,
  iconHeight = 35,
  textAlign = 'center',
  textInputStyle,
  extraInputStyle,
}: QuantityInputProps) {
  const { text, onType, isRefused } = useNumberField({ value: String(value), onChange, decimals: 0, limit });
  const renderStep = (step: 1 | -1, Icon: IconComponent, label: string, testId: string) =>
    onChangeByButton && (
      <TouchableOpacity
        accessibilityLabel={label}
        accessibilityRole="button"
        accessibilityState={{ disabled: disableBtn }}
        disabled={disableBtn}
        onPress={() => onChangeByButton(String(Number(value) + step), maxQty, step > 0)}
        style={[styles.button, disableBtn && styles.disabled]}
        testID={testId}
      >
        <View style={[styles.disc, { borderRadius: iconHeight / 2, height: iconHeight, width: iconHeight }]}>
          <Icon color={Colors.BRAND_SUCCESS} height={iconHeight * 0.6} width={iconHeight * 0.6} />
        </View>
      </TouchableOpacity>
    );

  return (
    <View ref={takesRepeats} style={styles.row}>
      {renderStep(-1, MinusIcon, 'One less', 'minusBtnQtyInput')}
      <TextInput
        accessibilityLabel="Quantity"
        editable={isEditable}
        keyboardType="numeric"
        onChangeText={onType}
        style={[styles.input, { textAlign }, textInputStyle, extraInputStyle, isRefused && styles.refused]}
        testID="qtyInputTextVal"
        underlineColorAndroid="transparent"
        value={text}
      />
      {renderStep(1, PlusIcon, 'One more', 'plusBtnQtyInput')}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 30,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    minHeight: 56,
  },
  button: { alignItems: 'center', justifyContent: 'center', minHeight: 56, minWidth: 56 },
  disabled: { opacity: 0.35 },
  disc: { alignItems: 'center', backgroundColor: Colors.GREEN_30, justifyContent: 'center' },
  input: {
    ...typographyStyles.XXXLTextBold,
    color: Colors.BRAND_SUCCESS,
    flexShrink: 1,
    minWidth: 80,
    outlineColor: 'transparent',
    paddingHorizontal: 8,
    paddingVertical: 8,
  },
  refused: { color: Colors.RED },
});

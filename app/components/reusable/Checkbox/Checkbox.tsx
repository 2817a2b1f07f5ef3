import { type ComponentType, useEffect, useState } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { TickIcon } from '@/components/theme/icons';
import { body3Regular } from '@/components/theme/typography';

const SIZE = { height: 20, width: 20 };

export interface CheckboxProps {
  checkBoxText?: string;
  getCheckboxState?: (isChecked: boolean) => void;
  /** Ticks the box when it turns true; turning false changes nothing. */
  isDefaultChecked?: boolean;
  CheckIcon?: ComponentType<{ height?: number; width?: number }>;
  testId?: string;
  wrapperStyle?: StyleProp<ViewStyle>;
  uncheckedViewStyle?: StyleProp<ViewStyle>;
  checkBoxTextStyle?: StyleProp<TextStyle>;
}

const TickedBox = () => (
  <View style={styles.ticked}>
    <TickIcon color={Colors.WHITE} height={16} width={16} />
  </View>
);

export function Checkbox({
  checkBoxText,
  getCheckboxState,
  isDefaultChecked = false,
  CheckIcon = TickedBox,
  testId = TEST_IDS.CHECKBOX_CLICK,
  wrapperStyle,
  uncheckedViewStyle,
  checkBoxTextStyle,
}: CheckboxProps) {
  const [isChecked, setChecked] = useState(isDefaultChecked);
  useEffect(() => {
    if (isDefaultChecked) setChecked(true);
  }, [isDefaultChecked]);

  const toggle = () => {
    setChecked(!isChecked);
    getCheckboxState?.(!isChecked);
  };
  return (
    <View style={[styles.row, wrapperStyle]}>
      <TouchableOpacity
        accessibilityLabel={checkBoxText}
        accessibilityRole="checkbox"
        aria-checked={isChecked}
        onPress={toggle}
        style={styles.touchArea}
        testID={testId}
      >
        {isChecked ? <CheckIcon {...SIZE} /> : <View style={[styles.box, uncheckedViewStyle]} />}
      </TouchableOpacity>
      <Text style={[styles.text, checkBoxTextStyle]}>{checkBoxText}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row' },
  // Larger than the box, without taking more room.
  touchArea: { margin: -14, padding: 14 },
  box: {
    ...SIZE,
    borderColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_15,
    borderRadius: 4,
    borderWidth: 1.5,
  },
  ticked: {
    ...SIZE,
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
    borderRadius: 4,
    justifyContent: 'center',
  },
  text: { ...body3Regular(undefined, Colors.MID_GREY), flexShrink: 1, lineHeight: 18, marginLeft: 10 },
});

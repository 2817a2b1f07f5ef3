import { type StyleProp, StyleSheet, Text, type TextStyle, TouchableOpacity, View } from 'react-native';
import { RadioMark } from '@/components/reusable/RadioMark';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

export interface RadioButtonProps {
  isSelected?: boolean;
  title?: string;
  onChange?: () => void;
  textStyle?: StyleProp<TextStyle>;
}

export const RadioButton = ({ isSelected = false, title, onChange, textStyle }: RadioButtonProps) => (
  <View style={styles.row} testID={TEST_IDS.RADIO_BTN.RADIO_BTN}>
    <TouchableOpacity
      accessibilityLabel={title}
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected }}
      onPress={onChange}
      style={styles.touchArea}
      testID={TEST_IDS.RADIO_BTN.RADIO_BTN_ON_CHANGE}
    >
      <RadioMark color={Colors.Orange} isSelected={isSelected} style={styles.ring} />
      <Text style={[styles.title, textStyle]}>{title}</Text>
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  row: { width: '100%' },
  // The room between two rows is touch area too, so that a gloved thumb finds it.
  touchArea: { alignItems: 'center', flexDirection: 'row', minHeight: 40, paddingVertical: 6 },
  ring: { borderColor: Colors.SILVER, height: 18, width: 18 },
  title: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Regular),
    flexShrink: 1,
    marginLeft: 15,
  },
});

import type { ReactNode } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { RadioMark } from '@/components/reusable/RadioMark';
import { Colors } from '@/components/theme/colors';
import { styles } from './OptionCard.styles';

export enum ITheme {
  LIGHT = 'light',
  DARK = 'dark',
}

export interface OptionCardProps {
  id: string;
  onSelected: (id: string) => void;
  optionTxt?: string;
  /** Shown in place of the text. */
  customTextView?: ReactNode;
  isSelected?: boolean;
  theme?: ITheme;
  containerStyles?: StyleProp<ViewStyle>;
  cardTitleWrapper?: StyleProp<ViewStyle>;
  optionSelectBoxStyles?: StyleProp<ViewStyle>;
  cardTitleText?: StyleProp<TextStyle>;
}

/** One row of a single-choice list. */
export function OptionCard({
  id,
  onSelected,
  optionTxt,
  customTextView,
  isSelected = false,
  theme = ITheme.DARK,
  containerStyles,
  cardTitleWrapper,
  optionSelectBoxStyles,
  cardTitleText,
}: OptionCardProps) {
  const isLight = theme === ITheme.LIGHT;
  return (
    <TouchableOpacity
      accessibilityLabel={optionTxt}
      accessibilityRole="radio"
      aria-checked={isSelected}
      onPress={() => onSelected(id)}
      style={[
        isLight ? styles.lightCard : styles.darkCard,
        !isLight && isSelected && styles.selectedCard,
        containerStyles,
      ]}
      testID={`tstOptionCard${id}`}
    >
      <View style={[styles.row, !isLight && styles.darkRow, cardTitleWrapper]}>
        <RadioMark
          color={Colors.GREEN_10}
          isSelected={isSelected}
          restColor={Colors.GREY_9}
          style={optionSelectBoxStyles}
        />
        {customTextView ?? (
          <Text style={[styles.text, isLight && styles.lightText, cardTitleText]} testID="tstOptionTxt">
            {optionTxt}
          </Text>
        )}
      </View>
    </TouchableOpacity>
  );
}

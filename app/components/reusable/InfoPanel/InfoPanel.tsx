import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import type { IconComponent } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';

export interface InfoPanelProps {
  InfoIcon: IconComponent;
  description?: string;
  iconSize?: number;
  customWrapperStyle?: StyleProp<ViewStyle>;
  customTextStyle?: StyleProp<TextStyle>;
  customIconStyle?: StyleProp<ViewStyle>;
}

export const InfoPanel = ({
  InfoIcon,
  description,
  iconSize = 16,
  customWrapperStyle,
  customTextStyle,
  customIconStyle,
}: InfoPanelProps) => (
  <View style={[styles.panel, customWrapperStyle]}>
    <View style={customIconStyle}>
      <InfoIcon color={COLOR_TOKENS.SECONDARY.YELLOW_3} height={iconSize} width={iconSize} />
    </View>
    <Text style={[styles.text, customTextStyle]}>{description}</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.SECONDARY.YELLOW_2,
    borderColor: COLOR_TOKENS.SECONDARY.YELLOW_3,
    borderRadius: 16,
    borderWidth: 1,
    flexDirection: 'row',
    padding: 12,
  },
  text: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, COLOR_TOKENS.SECONDARY.YELLOW_3, FontFamily.Gilroy.Medium),
    flex: 1,
    lineHeight: 18,
    marginLeft: 12,
  },
});

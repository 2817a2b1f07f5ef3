import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

interface ItemLocationInfoCardProps {
  text: string;
  subText: string;
  rightCustomUI?: ReactNode;
  onCardPress?: () => void;
  wrapperStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
  subTextStyles?: StyleProp<TextStyle>;
}

export function ItemLocationInfoCard({
  text,
  subText,
  rightCustomUI,
  onCardPress,
  wrapperStyles,
  textStyles,
  subTextStyles,
}: ItemLocationInfoCardProps) {
  const content = (
    <>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[styles.text, textStyles]}>
          {text}
        </Text>
        <Text style={[styles.subText, subTextStyles]}>{subText}</Text>
      </View>
      {rightCustomUI}
    </>
  );
  const style = [styles.card, wrapperStyles];
  if (!onCardPress) return <View style={style}>{content}</View>;
  return (
    <TouchableOpacity accessibilityRole="button" activeOpacity={0.9} onPress={onCardPress} style={style}>
      {content}
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.12)',
    flexDirection: 'row',
    gap: 12,
    padding: 16,
  },
  texts: { flex: 1, gap: 4 },
  text: bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.GREY_6, FontFamily.Gilroy.Regular),
  subText: bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
});

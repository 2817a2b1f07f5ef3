import { StyleSheet, Text } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

export const NothingFound = ({ text }: { text: string }) => <Text style={styles.text}>{text}</Text>;

const styles = StyleSheet.create({
  text: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 22,
    marginTop: 48,
    paddingHorizontal: 32,
    textAlign: 'center',
  },
});

import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { SuccessMark } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';

interface TwoLinerInfoWithTickCardProps {
  titleTxt: string;
  placeholder1?: string;
  placeholder2?: string;
  fullWidthCard?: boolean;
  isDarkMode?: boolean;
}

/** What has just been done, and with which locations. */
export function TwoLinerInfoWithTickCard({
  titleTxt,
  placeholder1,
  placeholder2,
  fullWidthCard = false,
  isDarkMode = false,
}: TwoLinerInfoWithTickCardProps) {
  const text = [styles.text, isDarkMode && styles.darkText];
  return (
    <View
      accessibilityLiveRegion="polite"
      style={[styles.card, !fullWidthCard && styles.inset, isDarkMode && styles.dark]}
      testID="lastActionCard"
    >
      <SuccessMark height={32} width={32} />
      <View style={styles.lines}>
        <Text style={text}>{titleTxt}</Text>
        {Boolean(placeholder1) && (
          <Text style={[text, styles.bold]}>
            {placeholder1}
            {Boolean(placeholder2) && <Text style={styles.arrow}>{'  ➔  '}</Text>}
            {placeholder2}
          </Text>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', backgroundColor: Colors.WHITE, flexDirection: 'row', padding: 16 },
  inset: { borderRadius: 8, marginHorizontal: 16 },
  dark: { backgroundColor: Colors.CARD_DARK_COLOR },
  lines: { flex: 1, marginLeft: 12 },
  text: {
    ...typographyStyles.normalTextMedium,
    color: Colors.BLACK,
    fontFamily: Fonts.Regular,
    lineHeight: 20,
  },
  darkText: { color: Colors.WHITE },
  bold: { fontFamily: Fonts.Bold },
  arrow: { color: Colors.Orange },
});

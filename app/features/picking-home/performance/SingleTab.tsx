import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';

/** Names the one period that is shown. */
export const SingleTab = ({ title }: { title: string }) => (
  <View style={styles.tab}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.underline} />
  </View>
);

const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;

const styles = StyleSheet.create({
  tab: {
    alignItems: 'center',
    borderBottomColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderBottomWidth: 1,
    marginBottom: 2,
    marginTop: 16,
  },
  title: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, ORANGE_1), lineHeight: 20, marginBottom: 8 },
  // Half above and half below the line.
  underline: { backgroundColor: ORANGE_1, borderRadius: 2, height: 4, marginBottom: -2.5, width: 100 },
});

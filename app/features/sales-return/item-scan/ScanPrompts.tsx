import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Colors } from '@/components/theme/colors';
import { QrCodeSymbol } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { ResourceURL } from '@/core/texts/resources';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';

/** Tells the worker to scan. Shown until an item was taken back. */
export const ScanIndicator = () => (
  <View style={styles.indicator} testID={SALES_RETURN_TEST_IDS.SCAN_INDICATOR}>
    <CachedImage resizeMode="contain" style={styles.picture} url={ResourceURL.SCAN_INDICATOR_PLACEHOLDER} />
    <Text accessibilityRole="header" style={styles.title}>
      {TEXTS.SCAN_INDICATOR_TEXT}
    </Text>
    <Text style={styles.subtitle}>{TEXTS.SCAN_INDICATOR_SUBTEXT}</Text>
  </View>
);

export const ScanIndicatorNudge = () => (
  <View style={styles.nudge} testID={SALES_RETURN_TEST_IDS.SHOW_QR_SCANNER_LABEL}>
    <View style={styles.nudgeTexts}>
      <Text style={styles.nudgeSubtitle}>{TEXTS.QR_CODE_NUDGE_TEXT.SUBTITLE}</Text>
      <Text style={styles.nudgeTitle}>{TEXTS.QR_CODE_NUDGE_TEXT.TITLE}</Text>
    </View>
    <QrCodeSymbol height={40} width={40} />
  </View>
);

const styles = StyleSheet.create({
  indicator: { alignItems: 'center', flex: 1, justifyContent: 'center', padding: 24 },
  picture: { height: 180, width: 220 },
  title: { ...typographyStyles.XLTextBold, color: Colors.WHITE, marginTop: 24, textAlign: 'center' },
  subtitle: {
    ...typographyStyles.normalTextMedium,
    color: Colors.WHITE,
    lineHeight: 20,
    marginTop: 8,
    textAlign: 'center',
  },
  nudge: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    paddingHorizontal: 16,
    paddingVertical: 10,
  },
  nudgeTexts: { flexShrink: 1 },
  nudgeSubtitle: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY },
  nudgeTitle: {
    ...typographyStyles.largeTextSemiBold,
    ...typographyStyles.XLTextBold,
    color: Colors.DarkBlue,
  },
});

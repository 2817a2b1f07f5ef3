import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { QrCodeSymbol } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { TEST_IDS } from '../testIds';

const { HAVE_MORE_BAGS_TO_SCAN, SCAN_BAG_QR_CODE } = PACKAGING_TEXTS.TEXTS;

export const ScanMoreBagsCard = () => (
  <View style={styles.strip} testID={TEST_IDS.SCAN_MORE_BAGS_CARD}>
    <View style={styles.texts}>
      <Text style={styles.question}>{HAVE_MORE_BAGS_TO_SCAN}</Text>
      <Text style={styles.title}>{SCAN_BAG_QR_CODE}</Text>
    </View>
    <QrCodeSymbol height={32} width={32} />
  </View>
);

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flexDirection: 'row',
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  texts: { flex: 1 },
  question: { ...typographyStyles.smallTextMedium, color: Colors.TEXT_GREY },
  title: { ...typographyStyles.titleLarge, color: Colors.DarkBlue, marginTop: 2 },
});

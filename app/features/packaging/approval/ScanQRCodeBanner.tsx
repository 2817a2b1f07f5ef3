import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { ScanAgainIcon } from '../components/icons';
import { TEST_IDS } from '../testIds';

/** Its button gives the focus back to the scanner's field, for when scans have no effect. */
export const ScanQRCodeBanner = ({ refreshScanInput }: { refreshScanInput: () => void }) => (
  <View style={styles.strip} testID={TEST_IDS.SCAN_QR_CODE_BANNER}>
    <Text style={styles.title}>{PACKAGING_TEXTS.TEXTS.SCAN_BAG_QR_CODE}</Text>
    <TouchableOpacity
      accessibilityLabel="Restart scanner"
      accessibilityRole="button"
      onPress={refreshScanInput}
      style={styles.button}
    >
      <ScanAgainIcon color={Colors.Orange} height={28} width={28} />
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  strip: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingLeft: 16,
    paddingRight: 4,
  },
  title: { ...typographyStyles.titleLarge, color: Colors.DarkBlue },
  button: { alignItems: 'center', height: 52, justifyContent: 'center', width: 52 },
});

import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { ScanArrowDrawing, ScanBagDrawing } from './drawings';

const { SCAN_BAG_QR_CODE, SCAN_COMPOSTABLE_BAG_QR_CODE } = PACKAGING_TEXTS.TEXTS;

/** Stands in the place of the bags while none is scanned. */
export const ScanBag = ({ isApprovalFlowEnabled = false }) => (
  <View style={styles.view}>
    <View>
      <ScanBagDrawing />
      {!isApprovalFlowEnabled && (
        <View style={styles.arrow}>
          <ScanArrowDrawing />
        </View>
      )}
    </View>
    <Text style={styles.title}>
      {isApprovalFlowEnabled ? SCAN_COMPOSTABLE_BAG_QR_CODE : SCAN_BAG_QR_CODE}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  view: { alignItems: 'center', flex: 1, justifyContent: 'center', padding: 24 },
  arrow: { position: 'absolute', right: -56, top: 48 },
  title: { ...typographyStyles.XTextBold, color: Colors.WHITE, marginTop: 24, textAlign: 'center' },
});

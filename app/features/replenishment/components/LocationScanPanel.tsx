import { StyleSheet, View } from 'react-native';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { QrCodeSymbol } from '@/components/theme/illustrations';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';

/** Names the location whose label is to be scanned now. */
export const LocationScanPanel = ({ locationId }: { locationId: string }) => (
  <View style={styles.panel}>
    <StaticCarousel
      mainHeading={locationId}
      mainHeadingStyle={styles.location}
      subTitle={REPLENISHMENT_FLOW_TEXTS.PRESS_SCAN_BUTTON_TO_SCAN_QR_CODE}
      svgImage={
        <View style={styles.label}>
          <QrCodeSymbol height={72} width={72} />
        </View>
      }
      title={REPLENISHMENT_FLOW_TEXTS.SCAN_LOCATION_QR_CODE}
    />
    <View style={styles.scanIndicator} />
  </View>
);

const styles = StyleSheet.create({
  panel: { flex: 1 },
  label: { backgroundColor: Colors.WHITE, borderRadius: 16, padding: 20 },
  location: { letterSpacing: 4 },
  // Lies beside the device's scan button.
  scanIndicator: {
    backgroundColor: Colors.WHITE,
    borderBottomLeftRadius: 8,
    borderTopLeftRadius: 8,
    height: 72,
    position: 'absolute',
    right: 0,
    top: '20%',
    width: 12,
  },
});

import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { QrCodeSymbol } from '@/components/theme/illustrations';
import { ScreenTitleNames } from '@/core/navigation/screenNames';
import { LookupSpinner } from '@/task-service/components/LookupSpinner';
import { CountAlert } from '../components/CountAlert';
import { CYCLE_COUNT_TEXTS } from '../texts';
import { useScanLocationController } from './useScanLocationController';

/** The worker proves that he stands at the location that is to be counted. */
export function ScanLocation() {
  const scan = useScanLocationController();
  return (
    <View style={styles.screen}>
      {scan.shouldAllowScanning && <HiddenInput onScanned={scan.onLocationQRScanned} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={scan.close}
        title={ScreenTitleNames.SCAN_LOCATION}
      />
      <StaticCarousel
        footerComponent={<LookupSpinner isShown={scan.isCheckingLocation} />}
        mainHeading={scan.rLocationId}
        mainHeadingStyle={styles.location}
        subTitle={CYCLE_COUNT_TEXTS.SCAN_LOCATION_SUBTITLE}
        svgImage={
          <View style={styles.label}>
            <QrCodeSymbol height={72} width={72} />
          </View>
        }
        title={CYCLE_COUNT_TEXTS.SCAN_LOCATION_TITLE}
      />
      <CountAlert onClose={scan.handleCloseModal} title={scan.errorMsg} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  label: { backgroundColor: Colors.WHITE, borderRadius: 16, padding: 20 },
  location: { letterSpacing: 4 },
});

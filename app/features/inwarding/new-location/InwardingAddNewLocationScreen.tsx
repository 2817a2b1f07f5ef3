import { StyleSheet, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ErrorModal } from '@/components/reusable/ErrorModal';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { INWARDING_TEXTS } from '../texts';
import { AddNewLocationHalfCard } from './AddNewLocationHalfCard';
import { useInwardingAddNewLocationScreenController } from './useInwardingAddNewLocationScreenController';

/** Here a loader scans another location than the suggested one for the item in hand. */
export function InwardingAddNewLocationScreen() {
  const scan = useInwardingAddNewLocationScreenController();
  return (
    <View style={styles.screen}>
      {scan.enableScan && <HiddenInputWithoutDebounce onScanned={scan.onQrCodeScanned} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={scan.onBackPress}
        title={INWARDING_TEXTS.SCAN_NEW_LOCATION}
      />
      <StaticCarousel
        subTitle={INWARDING_TEXTS.PRESS_THE_SCAN_BTN}
        svgImage={<ScanIllustration />}
        title={INWARDING_TEXTS.SCAN_LOCATION_QR}
      />
      {scan.isLookingUp && <BusyOverlay />}
      <AddNewLocationHalfCard
        locationId={scan.showConfirmPopup?.locationId ?? ''}
        onClose={scan.closeConfirmPopup}
        onSubmit={scan.confirmAddNewLocation}
        show={scan.showConfirmPopup !== null}
      />
      <ErrorModal
        ctaText={INWARDING_TEXTS.OKAY_GOT_IT}
        errorDescription={scan.errorMessage}
        errorMessage={scan.errorMessageTitle}
        noOfLines={0}
        onClose={scan.closeErrorPopup}
        show={scan.showErrorPopup !== null}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
});

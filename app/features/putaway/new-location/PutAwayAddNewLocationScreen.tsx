import { StyleSheet, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { ScreenNames } from '@/core/navigation/screenNames';
import { withForegroundCheck } from '@/core/navigation/withForegroundCheck';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { getTaskStatus } from '@/task-service/tasks/ongoingTaskService';
import { ErrorType, PutAwayAlertModal } from '../components/PutAwayAlertModal';
import { TypedBarcode } from '../components/TypedBarcode';
import { useAddNewLocationController } from './useAddNewLocationController';

const { PUTAWAY_FLOW, PUTAWAY_ADD_LOCATION_FLOW } = TEXTS;

/** Here a loader scans another bin than the suggested one for the first item of the put-away in hand. */
function AddNewLocation() {
  const { isScanning, isChecking, scan, scanError, dismissError, leave } = useAddNewLocationController();
  return (
    <View style={styles.screen}>
      {isScanning && <HiddenInput onScanned={scan} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={leave}
        title={PUTAWAY_ADD_LOCATION_FLOW.SCAN_NEW_LOCATION}
      />
      <TypedBarcode onSubmit={scan} />
      <StaticCarousel
        subTitle={PUTAWAY_ADD_LOCATION_FLOW.SCAN_NEW_LOCATION_SUBTITLE}
        svgImage={<ScanIllustration />}
        title={PUTAWAY_ADD_LOCATION_FLOW.SCAN_NEW_LOCATION_TITLE}
      />
      {isChecking && <BusyOverlay />}
      <PutAwayAlertModal
        ctaTxt={scanError?.ctaText || BUTTON_TEXTS.SCAN_AGAIN}
        description={scanError?.errMsg}
        isCloseBtnVisible
        isVisible={scanError !== null}
        onCTAClick={dismissError}
        onDismiss={dismissError}
        titlePart1={scanError?.errTitle || PUTAWAY_FLOW.UNKNOWN_LOCATION_SCANNED}
        type={ErrorType.WARNING}
      />
    </View>
  );
}

export const PutAwayAddNewLocationScreen = withForegroundCheck(
  ScreenNames.PUTAWAY_ADD_NEW_LOCATION,
  AddNewLocation,
  getTaskStatus,
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
});

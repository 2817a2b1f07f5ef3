import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { HiddenInputWithoutDebounce } from '@/components/reusable/HiddenInput';
import { StaticCarousel } from '@/components/reusable/StaticCarousel';
import { Colors } from '@/components/theme/colors';
import { ScanIllustration } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { ItemAlreadyPlaced, ItemPlacedIcon } from '@/task-service/components/ItemAlreadyPlaced';
import { HANDOVER_SLOT_TEXTS } from '../texts';
import { MFRBottomSheet } from './MFRBottomSheet';
import { ScanOptions } from './ScanOptions';
import {
  IPigeonHoleScanPopupType,
  usePiegonHoleScanningScreenController,
} from './usePiegonHoleScanningScreenController';

/** Here the worker scans a pigeon hole for a picked order, and marks the order ready for delivery. */
export function PigeonHoleScanScreen() {
  const { showPopup, toggleScanIssuePopup, ...slot } = usePiegonHoleScanningScreenController();
  const { type, value } = showPopup;
  return (
    <View style={styles.screen}>
      {slot.isFocused && <HiddenInputWithoutDebounce onScanned={slot.onScan} />}
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={
          <TouchableOpacity
            accessibilityRole="button"
            onPress={() => toggleScanIssuePopup(true)}
            style={styles.issues}
          >
            <Text style={styles.issuesText}>{BUTTON_TEXTS.SCANNING_ISSUES}</Text>
          </TouchableOpacity>
        }
        action2Type={ActionType.CHILDREN}
        onAction1={slot.onBack}
        title={HANDOVER_SLOT_TEXTS.PLACE_ITEMS}
      />
      <StaticCarousel
        subTitle={HANDOVER_SLOT_TEXTS.SCAN_THE_QRCODE_OF_VACANT}
        svgImage={<ScanIllustration />}
        title={HANDOVER_SLOT_TEXTS.SCAN_QR_CODE}
      />
      {type === IPigeonHoleScanPopupType.OPTIONS && (
        <ScanOptions openManualEntry={slot.openManualEntry} toggleScanIssuePopup={toggleScanIssuePopup} />
      )}
      {type === IPigeonHoleScanPopupType.ERROR && (
        <ItemAlreadyPlaced
          iconType={ItemPlacedIcon.RED_CROSS}
          isVisible
          onClose={() => slot.toggleErrorPopup(false)}
          showWithoutItem
          text={HANDOVER_SLOT_TEXTS.INVALID_QR_CODE_SCANNED}
        />
      )}
      <MFRBottomSheet
        btnText={
          slot.isOrderCancelled ? HANDOVER_SLOT_TEXTS.GO_BACK : HANDOVER_SLOT_TEXTS.MARK_READY_FOR_DELIVERY
        }
        loading={slot.loading}
        onClose={() => slot.toggleSuccessPopup('')}
        onSubmit={() => slot.onMFR(value)}
        pigeonHoleNumber={value}
        show={type === IPigeonHoleScanPopupType.SUCCESS}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  issues: { justifyContent: 'center', minHeight: 48 },
  issuesText: { ...typographyStyles.smallTextBold, color: Colors.Orange },
});

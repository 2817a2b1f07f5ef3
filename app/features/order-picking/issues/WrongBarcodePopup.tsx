import { memo } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Popup } from '@/components/reusable/Popup';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { ErrorMark } from '@/components/theme/illustrations';
import { headerH4Font, typographyStyles } from '@/components/theme/typography';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { WRONG_BARCODE_TEXTS } from '../texts';

interface WrongBarcodePopupProps {
  isVisible: boolean;
  onClose: () => void;
  handleBarcodeIssue: () => void;
  hideReportCTA?: boolean;
  errorMessage?: string;
  errorMessageDesc?: string;
}

/**
 * Says that a scan wasn't taken: it fits no line of the order, its label has an impossible date, or its unit
 * was scanned before.
 */
export const WrongBarcodePopup = memo(function WrongBarcodePopup({
  isVisible,
  onClose,
  handleBarcodeIssue,
  hideReportCTA = false,
  errorMessage,
  errorMessageDesc,
}: WrongBarcodePopupProps) {
  return (
    <Popup extraStyles={styles.card} isVisible={isVisible} onClose={onClose}>
      <ErrorMark />
      <Text accessibilityRole="header" style={styles.title}>
        {errorMessage || WRONG_BARCODE_TEXTS.ITEM_NOT_PART_OF_ORDER}
      </Text>
      <Text style={styles.description}>
        {errorMessageDesc || WRONG_BARCODE_TEXTS.PLEASE_SCAN_CORRECT_ITEM}
      </Text>
      {!hideReportCTA && (
        <ReusableButton
          customStyles={styles.button}
          onPress={handleBarcodeIssue}
          testId={ORDER_PICKING_TEST_IDS.REPORT_BARCODE_ISSUE.REPORT_BARCODE_ISSUE_CTA}
          title={WRONG_BARCODE_TEXTS.REPORT_BARCODE_ISSUE}
        />
      )}
    </Popup>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'center', paddingBottom: 20, paddingHorizontal: 20, paddingTop: 32 },
  title: { ...headerH4Font(), marginTop: 16, textAlign: 'center' },
  description: {
    ...typographyStyles.normalTextMedium,
    color: Colors.TEXT_GREY,
    lineHeight: 20,
    marginTop: 8,
    textAlign: 'center',
  },
  button: { alignSelf: 'stretch', marginTop: 24 },
});

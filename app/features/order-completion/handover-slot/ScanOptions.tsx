import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { RadioButton } from '@/components/reusable/RadioButton';
import { HANDOVER_SLOT_TEXTS } from '../texts';

interface ScanOptionsProps {
  toggleScanIssuePopup: (isOpen: boolean) => void;
  openManualEntry: (reason: string) => void;
}

/** Asks why a pigeon hole can't be scanned. Only then may its number be typed. */
export function ScanOptions({ toggleScanIssuePopup, openManualEntry }: ScanOptionsProps) {
  const [reason, setReason] = useState('');
  return (
    <BottomConfirmationPrompt
      containerStyles={styles.prompt}
      customRadioOptions={
        <View accessibilityRole="radiogroup" style={styles.reasons}>
          {HANDOVER_SLOT_TEXTS.SCAN_ISSUE_OPTIONS.map((option) => (
            <RadioButton
              isSelected={option === reason}
              key={option}
              onChange={() => setReason(option)}
              title={option}
            />
          ))}
        </View>
      }
      goBackButtonTitle={HANDOVER_SLOT_TEXTS.GO_BACK}
      onClose={() => toggleScanIssuePopup(false)}
      onConfirm={() => reason && openManualEntry(reason)}
      submitButtonTitle={HANDOVER_SLOT_TEXTS.ENTER_MANUALLY}
    />
  );
}

const styles = StyleSheet.create({
  prompt: { height: 'auto' },
  reasons: { paddingBottom: 20, paddingHorizontal: 20 },
});

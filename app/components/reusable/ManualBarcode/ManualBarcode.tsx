import { useState } from 'react';
import { type KeyboardTypeOptions, StyleSheet, View } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { HalfCard } from '../HalfCard';
import { InputField } from '../InputField';

const MANUAL_BARCODE = {
  TITLE: 'Enter a barcode manually',
  SUB_TITLE: 'Please double check the barcode',
  INPUT_LABEL: 'Enter Barcode',
  CTA_TEXT: 'Confirm',
};

interface ManualBarcodeProps {
  /** Called with false to close the sheet. */
  updateManualQRModal: (isOpen: boolean) => void;
  onConfirmHandler: (text: string) => void;
  title?: string;
  hideSubtitle?: boolean;
  inputLabel?: string;
  keyboardType?: KeyboardTypeOptions;
  hideRightCloseCTA?: boolean;
  customCTAText?: string;
  /** Keeps the single button off while the field is empty. */
  needsText?: boolean;
  /** Confirms with the second button; the first then only closes. */
  showSecondaryCTA?: boolean;
  customSecondaryCTAText?: string;
  primaryCTATextColor?: string;
  primaryCTABackgroundColor?: string;
}

/** A sheet in which the worker types a code. Mount it anew each time it opens, so that the field is empty. */
export function ManualBarcode({
  updateManualQRModal,
  onConfirmHandler,
  title = MANUAL_BARCODE.TITLE,
  hideSubtitle = false,
  inputLabel = MANUAL_BARCODE.INPUT_LABEL,
  keyboardType,
  hideRightCloseCTA = false,
  customCTAText = MANUAL_BARCODE.CTA_TEXT,
  needsText = false,
  showSecondaryCTA = false,
  customSecondaryCTAText = '',
  primaryCTATextColor = Colors.WHITE,
  primaryCTABackgroundColor = COLOR_TOKENS.PRIMARY.ORANGE_1,
}: ManualBarcodeProps) {
  const [text, setText] = useState('');
  const close = () => updateManualQRModal(false);
  const confirm = () => {
    close();
    onConfirmHandler(text);
  };
  return (
    <HalfCard
      firstCta={{
        title: customCTAText,
        onPress: showSecondaryCTA ? close : confirm,
        isDisabled: needsText && text === '',
        textColor: primaryCTATextColor,
        backgroundColor: primaryCTABackgroundColor,
      }}
      onHalfCardHideHandler={close}
      onRightCloseCTAClick={close}
      secondCta={
        showSecondaryCTA
          ? { title: customSecondaryCTAText, onPress: confirm, isDisabled: text === '' }
          : undefined
      }
      showRightCloseCTA={!hideRightCloseCTA}
      subTitle={hideSubtitle ? undefined : MANUAL_BARCODE.SUB_TITLE}
      title={title}
    >
      <View style={styles.field}>
        <InputField
          keyboardType={keyboardType}
          label={inputLabel}
          onChange={setText}
          onClear={() => setText('')}
          showFocus
          value={text}
        />
      </View>
    </HalfCard>
  );
}

const styles = StyleSheet.create({ field: { marginTop: 16, paddingHorizontal: 16 } });

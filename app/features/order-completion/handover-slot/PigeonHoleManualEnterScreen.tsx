import { StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { InputText } from '@/components/reusable/InputText';
import { OTPInput } from '@/components/reusable/OTPInput';
import { SHUFFLE_KEYBOARD_HEIGHT, ShuffleKeyboard } from '@/components/reusable/ShuffleKeyboard';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PIGEON_HOLE_OTP_MAX_LENGTH } from '../handoverSlotRules';
import { HANDOVER_SLOT_TEST_IDS } from '../testIds';
import { HANDOVER_SLOT_TEXTS } from '../texts';
import { DigitCode } from './DigitCode';
import { usePigeonHoleManualEnterScreenController } from './usePigeonHoleManualEnterScreenController';

interface PigeonHoleManualEnterScreenProps {
  /** Shown in place of a random code. */
  randomOtp?: string;
  disableShuffle?: boolean;
}

/** Only the app's own keypad types the number. Text from elsewhere, such as a scan, is ignored. */
const ignoreText = () => {};

/**
 * Here the worker types the number of a pigeon hole that can't be scanned. The page first asks him to copy a
 * code: a wrong one stops him, but an incomplete one doesn't.
 */
export function PigeonHoleManualEnterScreen({ randomOtp, disableShuffle }: PigeonHoleManualEnterScreenProps) {
  const entry = usePigeonHoleManualEnterScreenController(randomOtp);
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={entry.onBack}
        title={HANDOVER_SLOT_TEXTS.PLACE_ITEMS}
      />
      <View
        style={[
          styles.form,
          entry.showKeyboard && styles.aboveKeypad,
          entry.isPigeonHoleFocussed && styles.atNumber,
        ]}
      >
        <View style={styles.fields}>
          <DigitCode codeToDisplay={entry.randomotp} />
          <Text style={styles.label}>{HANDOVER_SLOT_TEXTS.ENTER_FOUR_DIGIT_CODE}</Text>
          <OTPInput
            autoFocus
            code={entry.otp}
            isBlur={!entry.isOTPFocussed}
            maximumLength={PIGEON_HOLE_OTP_MAX_LENGTH}
            setFocussed={entry.handleOTPFocussed}
            showSoftInputOnFocus={false}
          />
          {entry.canShowError && (
            <Text
              accessibilityRole="alert"
              style={styles.error}
              testID={HANDOVER_SLOT_TEST_IDS.WRONG_OTP_ENTERED_ERROR}
            >
              {HANDOVER_SLOT_TEXTS.OTP_ERROR}
            </Text>
          )}
          <Text style={styles.label}>{HANDOVER_SLOT_TEXTS.ENTER_PIGEON_HOLE_NUMBER}</Text>
          <InputText
            inputStyles={styles.number}
            setFocussed={entry.handlePigeonHoleFocussed}
            setVal={ignoreText}
            showSoftInputOnFocus={false}
            styles={entry.isPigeonHoleFocussed && styles.focusedField}
            val={entry.pigeonHoleNumber}
          />
        </View>
      </View>
      <ShuffleKeyboard
        disableShuffle={disableShuffle}
        dismissKeyboard={!entry.showKeyboard}
        onBackPress={entry.handleBackPress}
        onKeyPress={entry.handleKeyPress}
        onSubmit={entry.handleSubmit}
      />
      {!entry.showKeyboard && (
        <Button
          defaultColor={Colors.Orange}
          disabled={!entry.enablePlaceButton}
          onPress={entry.handlePlace}
          style={styles.button}
          testId={HANDOVER_SLOT_TEST_IDS.PLACE_BTN}
          title={HANDOVER_SLOT_TEXTS.PLACE_CTA}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  form: { flex: 1, overflow: 'hidden' },
  aboveKeypad: { marginBottom: SHUFFLE_KEYBOARD_HEIGHT },
  // A small display can't show both fields above the keypad: the number stays in sight, the code is cut off.
  atNumber: { justifyContent: 'flex-end' },
  fields: { flexGrow: 1, paddingHorizontal: 24, paddingVertical: 12 },
  label: { ...typographyStyles.whiteTextNormal, marginBottom: 12, marginTop: 24 },
  error: { ...typographyStyles.normalTextBold, color: Colors.VALIDATION_ERROR, marginTop: 4 },
  number: { ...typographyStyles.XLTextBold, color: Colors.DarkBlue },
  focusedField: { borderColor: Colors.Orange, borderWidth: 2 },
  button: { borderRadius: 0 },
});

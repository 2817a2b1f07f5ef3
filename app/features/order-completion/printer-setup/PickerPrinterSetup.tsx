import { StyleSheet, Text, View } from 'react-native';
import { InputText } from '@/components/reusable/InputText';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { PRINTER_SETUP_TEST_IDS as TEST_IDS } from '../testIds';
import { PRINTER_SETUP_TEXTS as TEXTS } from '../texts';
import { usePrinterSetupController } from './usePrinterSetupController';

/** Asks for a password, and opens the thermal printer's own setup. */
export function PickerPrinterSetup() {
  const { password, error, close, onChange, confirm } = usePrinterSetupController();
  return (
    <View style={styles.screen}>
      <CloseButton
        color={Colors['BLACK-100']}
        onPress={close}
        size={24}
        style={styles.close}
        testID={TEST_IDS.CLOSE}
      />
      <Text accessibilityRole="header" style={styles.title}>
        {TEXTS.PRINTER_SETUP}
      </Text>
      <InputText
        autoFocus
        errorVal={error}
        isSecureText
        placeholderHint={TEXTS.ENTER_PASSWORD}
        setVal={onChange}
        val={password}
      />
      <Button
        defaultColor={Colors.Orange}
        disabled={password === ''}
        disabledColor={Colors.SILVER}
        onPress={confirm}
        style={styles.confirm}
        testId={TEST_IDS.CONFIRM}
        title={TEXTS.CONFIRM}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1, padding: 16 },
  close: { alignItems: 'center', height: 48, justifyContent: 'center', marginLeft: -12, width: 48 },
  title: { ...typographyStyles.size24TextBold, color: Colors['BLACK-100'], marginBottom: 24, marginTop: 16 },
  confirm: { marginTop: 24 },
});

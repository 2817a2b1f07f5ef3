import { useState } from 'react';
import { Text, View } from 'react-native';
import { OTPInput } from '@/components/reusable/OTPInput';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ORDER_SUMMARY_TEST_IDS as TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import type { DialogActions } from '../types';
import { styles } from './dialogs.styles';

const { BUTTON_TEXTS, ENTER_OTP, OTP_ENTER_NOTE } = ORDER_SUMMARY_TEXTS;
const OTP_LENGTH = 4;

/** Here the worker enters the OTP that the delivery partner tells him. */
export function OTPEnterContainer({ confirmPickup }: Pick<DialogActions, 'confirmPickup'>) {
  const [otp, setOtp] = useState('');
  return (
    <View style={styles.dialog} testID={TEST_IDS.OTP_ENTER_CONTAINER}>
      <Text accessibilityRole="header" style={styles.title}>
        {ENTER_OTP}
      </Text>
      <OTPInput
        code={otp}
        focusedInputStyle={styles.focusedOtpBox}
        keyboardType="number-pad"
        maximumLength={OTP_LENGTH}
        otpInputStyle={styles.otpBox}
        otpTextStyle={styles.otpDigit}
        setCode={setOtp}
      />
      <Text style={styles.note}>{OTP_ENTER_NOTE}</Text>
      <Button
        defaultColor={Colors.Orange}
        onPress={() => confirmPickup(otp)}
        title={BUTTON_TEXTS.CONFIRM_PICKUP}
      />
    </View>
  );
}

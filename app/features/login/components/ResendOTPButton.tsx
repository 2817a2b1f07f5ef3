import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { getSecondsUntil } from '@/components/reusable/ProgressBarTimer/countdownRules';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { useInterval } from '@/core/utils/timerHooks';
import { RESEND_OTP_COUNTDOWN_TIMER } from '../constants';
import { RESEND_TEXTS } from '../texts';

interface ResendOTPButtonProps {
  onPress: () => void;
  resend_in_sec?: number;
}

/** Asks for another OTP, but only some time after the last one. */
export function ResendOTPButton({ onPress, resend_in_sec = 30 }: ResendOTPButtonProps) {
  const [sentAt, setSentAt] = useState(Date.now);
  const [count, setCount] = useState(resend_in_sec);
  const isWaiting = count > 0;
  useInterval(
    () => setCount(getSecondsUntil(sentAt + resend_in_sec * 1000)),
    isWaiting && RESEND_OTP_COUNTDOWN_TIMER,
  );

  return (
    <Button
      buttonStyle={styles.content}
      defaultColor="transparent"
      disabled={isWaiting}
      disabledColor="transparent"
      onPress={() => {
        onPress();
        setSentAt(Date.now());
        setCount(resend_in_sec);
      }}
      style={styles.button}
      testId="tstResendOTPBtn"
      textStyle={[styles.text, !isWaiting && styles.underlined]}
      title={isWaiting ? `${RESEND_TEXTS.RESEND_IN} ${count}s` : RESEND_TEXTS.RESEND_OTP}
    />
  );
}

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-start', marginLeft: 16, marginTop: 16 },
  content: { paddingHorizontal: 0 },
  text: { color: Colors.Orange, marginVertical: 8 },
  underlined: { textDecorationLine: 'underline' },
});

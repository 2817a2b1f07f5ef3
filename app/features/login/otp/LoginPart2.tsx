import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { OTPInput } from '@/components/reusable/OTPInput';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { ErrorLine } from '../components/ErrorLine';
import { LoginPageHeader } from '../components/LoginPageHeader';
import { loginStyles } from '../components/loginStyles';
import { ResendOTPButton } from '../components/ResendOTPButton';
import { ToastWithIcon } from '../components/ToastWithIcon';
import { MAX_OTP_LENGTH } from '../constants';
import { TEXTS } from '../texts';
import { UseLoginScreen2Controller } from './UseLoginScreen2Controller';

/** The second step of the login: the OTP that was sent to the worker's phone. */
export function LoginPart2() {
  const login = UseLoginScreen2Controller();
  return (
    <View style={loginStyles.screen}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <LoginPageHeader onBackBtnPress={login.onBackBtnPress} />
        <Text accessibilityRole="header" style={loginStyles.title}>
          {TEXTS.ENTER_OTP}
        </Text>
        <Text style={loginStyles.subtitle}>
          {TEXTS.OTP_SENT_ON}
          <Text style={styles.phoneNumber} testID="testLoginPhoneNumber">
            {login.phoneNumber}
          </Text>
        </Text>
        <OTPInput
          code={login.otp}
          isError={login.errorMsg !== ''}
          keyboardType="numeric"
          maximumLength={MAX_OTP_LENGTH}
          otpContainerStyle={styles.otp}
          setCode={login.handleOtpChange}
        />
        <ErrorLine message={login.errorMsg} />
        <ResendOTPButton onPress={login.onResendOtp} />
      </ScrollView>
      <View style={loginStyles.footer}>
        <Button
          defaultColor={Colors.ORANGE_PRIMARY}
          disabled={login.isContinueBtnDisabled}
          isLoading={login.isLoading}
          onPress={login.onContinueClick}
          title={TEXTS.CONTINUE_CTA}
        />
      </View>
      <ToastWithIcon
        customContainerStyles={styles.toast}
        msg={login.toast.msg}
        resetToast={login.setToast}
        showIcon={login.toast.showIcon}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  phoneNumber: { color: Colors.WHITE, fontFamily: Fonts.Bold },
  otp: { marginHorizontal: 16, marginTop: 24 },
  toast: { bottom: 5, position: 'absolute', zIndex: 1 },
});

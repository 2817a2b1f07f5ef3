import { useState } from 'react';
import { Pressable, ScrollView, Text, TextInput, View } from 'react-native';
import { BarcodeEnterModal } from '@/components/reusable/BarcodeEnterModal';
import { HeldForm } from '@/components/reusable/HeldForm';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { APP_ENV, Constants, setEnvName } from '@/core/config/constants';
import { LoginPageHeader } from '../components/LoginPageHeader';
import { loginStyles } from '../components/loginStyles';
import { MAX_PHONE_NUMBER_LENGTH } from '../constants';
import { withForceUpdate } from '../force-update/withForceUpdate';
import { TEXTS } from '../texts';
import { styles } from './LoginPart1.styles';
import { RoadblockPopup } from './RoadblockPopup';
import { UseLoginScreen1Controller } from './UseLoginScreen1Controller';

/** The first step of the login: the worker's phone number. */
export function SendOtpScreen() {
  const login = UseLoginScreen1Controller();
  const { roadblockModal, setIsModalOpen } = login;
  const [isFocused, setFocused] = useState(false);
  if (roadblockModal.visible) {
    return (
      <RoadblockPopup
        noOfCoursePending={roadblockModal.noOfCoursePending}
        onPress={login.closeRoadblockPopup}
      />
    );
  }
  return (
    <View style={loginStyles.screen}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <LoginPageHeader />
        <Text accessibilityRole="header" style={loginStyles.title}>
          {TEXTS.GET_STARTED}
        </Text>
        <Text style={loginStyles.subtitle}>{TEXTS.ENTER_REGISTERED_MOBILE_NO}</Text>
        <HeldForm isSending={login.isLoading}>
          <TextInput
            accessibilityLabel={TEXTS.MOBILE_NUMBER}
            autoCapitalize="none"
            autoCorrect={false}
            keyboardType="numeric"
            maxLength={MAX_PHONE_NUMBER_LENGTH}
            onBlur={() => setFocused(false)}
            onChangeText={login.handleTextChange}
            onFocus={() => setFocused(true)}
            placeholder={TEXTS.MOBILE_NUMBER}
            placeholderTextColor={Colors.LIGHT_GREY_TEXT}
            style={[styles.input, isFocused && styles.focusedInput]}
            value={login.phoneNumber}
          />
        </HeldForm>
        {login.errorMsg !== '' && (
          <Text accessibilityRole="alert" style={styles.error} testID="testLoginPart1Error">
            {login.errorMsg}
          </Text>
        )}
        <Button
          defaultColor={Colors.ORANGE_PRIMARY}
          disabled={login.isContinueBtnDisabled}
          isLoading={login.isLoading}
          onPress={login.onContinueClick}
          style={[loginStyles.button, styles.continue]}
          title={TEXTS.CONTINUE_CTA}
        />
        <Pressable
          accessible={false}
          disabled={Constants.getAppEnv() === APP_ENV.PROD}
          onLongPress={() => setIsModalOpen(true)}
          style={styles.version}
        >
          <Text style={styles.versionText} testID="testAppVersionText">
            {`VERSION ${login.appVersion} `}
            <Text style={styles.buildType}>{login.buildType}</Text>
          </Text>
        </Pressable>
      </ScrollView>
      <BarcodeEnterModal
        isVisible={login.isModalOpen}
        onClose={() => setIsModalOpen(false)}
        onSubmit={(name) => {
          setEnvName(name);
          setIsModalOpen(false);
        }}
        title={TEXTS.ENTER_ENV_NAME}
      />
    </View>
  );
}

export const LoginPart1 = withForceUpdate(SendOtpScreen);

import { useState } from 'react';
import { ActivityIndicator, StatusBar, StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { ManualBarcode } from '@/components/reusable/ManualBarcode';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { RefreshIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import { DeHandshakeContainer } from './DeHandshakeContainer';
import { DeOTPModalContent } from './DeOTPModalContent';
import { KeyIcon } from './icons';
import { useDeHandshakeController } from './useDeHandshakeController';
import { useDeOtps } from './useDeOtps';

const { ORANGE_1, ORANGE_2 } = COLOR_TOKENS.PRIMARY;

const SalesReturnRefresh = ({ isLoading }: { isLoading: boolean }) => (
  <View style={styles.generate}>
    <Text style={styles.generateText}>{TEXTS.GENERATE_OTP}</Text>
    {isLoading ? (
      <ActivityIndicator color={ORANGE_1} size={16} />
    ) : (
      <KeyIcon color={ORANGE_1} height={16} width={16} />
    )}
  </View>
);

/** Orders that come back to the store, and the OTPs for the delivery executives who bring them. */
export function DeHandshakeScreen() {
  const returns = useDeHandshakeController();
  const otps = useDeOtps();
  const [isIdSheetOpen, setIdSheetOpen] = useState(false);
  const { isCurrentJobOtpAvailable: hasOtp, otpState } = otps;
  return (
    <View style={styles.screen} testID={SALES_RETURN_TEST_IDS.MAIN_SCREEN}>
      <StatusBar backgroundColor={Colors.DarkBlue} barStyle="light-content" />
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<SalesReturnRefresh isLoading={otps.isLoading} />}
        action2Type={returns.isUserManagerRole ? ActionType.CHILDREN : ActionType.NONE}
        attachedTitleIcon={{
          icon: <RefreshIcon height={20} width={20} />,
          label: 'Refresh',
          onPress: returns.fetchSalesReturnDataHandler,
        }}
        onAction1={returns.onBackPress}
        onAction2={() => setIdSheetOpen(true)}
        title={TEXTS.RETURN_ORDER_HEADER}
      />
      {isIdSheetOpen ? (
        <ManualBarcode
          customCTAText={TEXTS.GO_BACK}
          customSecondaryCTAText={TEXTS.GENERATE_OTP}
          hideRightCloseCTA
          hideSubtitle
          inputLabel={TEXTS.ENTER_DE_ID}
          keyboardType="number-pad"
          onConfirmHandler={otps.generateOTPHandler}
          primaryCTABackgroundColor={ORANGE_2}
          primaryCTATextColor={ORANGE_1}
          showSecondaryCTA
          title={TEXTS.ENTER_DE_ID}
          updateManualQRModal={setIdSheetOpen}
        />
      ) : (
        <DeHandshakeContainer
          checkAndPerformSalesReturn={returns.checkAndPerformSalesReturn}
          errorMsg={returns.errorMsg}
          fetchSalesReturnDataHandler={returns.fetchSalesReturnDataHandler}
          isError={returns.isError}
          isLoading={returns.isLoading}
          isRecording={returns.isRecording}
          isUserManagerRole={returns.isUserManagerRole}
          pickingJobs={returns.pickingJobs}
          salesReturnInwardingJobs={returns.salesReturnInwardingJobs}
          savedJob={returns.savedJob}
          selected={returns.selected}
          setSelected={returns.setSelected}
        />
      )}
      <OKAlertModal
        content={
          <DeOTPModalContent
            activeIndex={otpState.currentOrderIndexShown}
            deHandhakeJobs={otpState.deActiveJobs}
            deId={otpState.deId}
            errorMsg={otpState.errorMsg}
            isError={otpState.isError}
          />
        }
        ctaTxt={hasOtp ? TEXTS.COMPLETE_HANDSHAKE : TEXTS.OKAY_GOT_IT}
        hideIcon={hasOtp}
        isVisible={otps.isOtpShown}
        largeCard
        onCTAClick={otps.moveNextOrder}
        onDismiss={otps.moveNextOrder}
        titlePart1={hasOtp ? TEXTS.OTP_IS_GENERATED : ''}
        type={ErrorType.WARNING_NEW}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  generate: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  generateText: { ...typographyStyles.normalTextBold, color: ORANGE_1 },
});

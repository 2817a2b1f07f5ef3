import { StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { ErrorType, OKAlertModal } from '@/components/reusable/OKAlertModal';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { OtpNumeric } from '../components/OtpNumeric';
import { PendingView, ScanCamera } from '../components/ScanCamera';
import { DeIdentifier } from '../handoverRules';
import { DeScanningViewState, useDEScanningController } from './useDEScanningController';

const { DE_QR_CODE, DE_QR_SCANNING, ENTER_PICKUP_OTP, HAVE_SCANNING_ISSUE, OKAY, SCAN_AGAIN } =
  TEXTS.HANDOVER_FLOW;

/** Identifies the delivery executive who has come for orders. */
export function DEScanningScreen() {
  const { viewState, isManualEntry, error, ...lookup } = useDEScanningController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={lookup.close}
        title={isManualEntry ? DE_QR_CODE : DE_QR_SCANNING}
      />
      {isManualEntry ? (
        !error && (
          <ManualEntry
            canConfirm={lookup.canConfirm}
            confirm={lookup.confirm}
            isConfirming={lookup.isConfirming}
            setTypedText={lookup.setTypedText}
          />
        )
      ) : (
        <>
          <View style={styles.camera}>
            {viewState === DeScanningViewState.CAMERA_OPEN && (
              <ScanCamera disableTorch onBarcodeScan={lookup.scan} />
            )}
            {viewState === DeScanningViewState.LOADING && <Loader containerStyle={styles.loader} />}
            {viewState === DeScanningViewState.SCAN_COMPLETE && <PendingView />}
          </View>
          <View style={styles.panel}>
            <Prompt />
            <OtpNumeric
              allowLenthyInput
              boxColor={Colors.WHITE}
              columnCount={DeIdentifier.DE_ID_LENGTH}
              disable
              disableTouchCallback={lookup.openManualEntry}
            />
          </View>
        </>
      )}
      <OKAlertModal
        ctaTxt={error?.isTaken ? OKAY : SCAN_AGAIN}
        description={error?.texts.DESCRIPTION}
        isCloseBtnVisible
        isVisible={error !== null}
        largeCard
        onCTAClick={lookup.closeError}
        onDismiss={lookup.closeError}
        titlePart1={error?.texts.TITLE}
        type={ErrorType.ERROR}
      />
    </View>
  );
}

const Prompt = ({ isWhite = false }: { isWhite?: boolean }) => (
  <Text style={[styles.prompt, isWhite && styles.whitePrompt]}>
    {HAVE_SCANNING_ISSUE}
    <Text style={[styles.strongPrompt, isWhite && styles.whitePrompt]}>{ENTER_PICKUP_OTP}</Text>
  </Text>
);

type EntryProps = Pick<
  ReturnType<typeof useDEScanningController>,
  'setTypedText' | 'canConfirm' | 'isConfirming' | 'confirm'
>;

const ManualEntry = ({ setTypedText, canConfirm, isConfirming, confirm }: EntryProps) => (
  <>
    <View style={styles.entry}>
      <Prompt isWhite />
      <OtpNumeric
        allowLenthyInput
        boxColor="transparent"
        columnCount={DeIdentifier.DE_ID_LENGTH}
        onChange={setTypedText}
        textInputStyle={styles.whiteDigit}
      />
    </View>
    <Button
      defaultColor={Colors.Orange}
      disabled={!canConfirm}
      disabledColor={Colors.LIGHT_GREY_TEXT}
      isLoading={isConfirming}
      onPress={confirm}
      style={styles.confirm}
      title={BUTTON_TEXTS.CONFIRM}
    />
  </>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DARK_SHARE_GREY_BLUE, flex: 1 },
  camera: { flex: 1 },
  loader: { backgroundColor: Colors.DARK_SHARE_GREY_BLUE },
  panel: { backgroundColor: Colors.WHITE, gap: 12, paddingVertical: 16 },
  prompt: { ...typographyStyles.normalTextMedium, color: Colors.TEXT_GREY, paddingHorizontal: 16 },
  strongPrompt: { color: Colors.DARK_GREY_TITLE, fontFamily: Fonts.Bold },
  whitePrompt: { color: Colors.WHITE, textAlign: 'center' },
  entry: { flex: 1, gap: 24, justifyContent: 'center' },
  whiteDigit: { color: Colors.WHITE },
  confirm: { borderRadius: 0, height: 56 },
});

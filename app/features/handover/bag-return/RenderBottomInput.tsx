import { Pressable, StyleSheet, Text, View } from 'react-native';
import { InputText } from '@/components/reusable/InputText';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { CameraType } from '../scanRules';

const { ENTER_BAG_QR_CODE, HAVE_SCANNING_ISSUE } = TEXTS.HANDOVER_FLOW;

interface Props {
  qrCodeText: string;
  setQrCodeText: (text: string) => void;
  btnLoading: boolean;
  isManualEnterModeOpen: boolean;
  setCameraState: (state: CameraType) => void;
  onBarcodeScan: (text: string) => void;
}

/** The field in which a bag's code is typed. A tap opens it. */
export function RenderBottomInput({
  qrCodeText,
  setQrCodeText,
  btnLoading,
  isManualEnterModeOpen,
  setCameraState,
  onBarcodeScan,
}: Props) {
  const field = (
    <InputText
      enableDelayAutoFocus={isManualEnterModeOpen}
      isDisabled={isManualEnterModeOpen}
      placeholderHint={`${ENTER_BAG_QR_CODE} here`}
      setVal={setQrCodeText}
      styles={styles.field}
      val={qrCodeText}
    />
  );
  return (
    <View style={styles.panel}>
      <Text style={styles.question}>
        {HAVE_SCANNING_ISSUE} <Text style={styles.invitation}>{ENTER_BAG_QR_CODE}</Text>
      </Text>
      {isManualEnterModeOpen ? (
        <>
          {field}
          <Button
            defaultColor={Colors.Orange}
            isLoading={btnLoading}
            onPress={() => onBarcodeScan(qrCodeText)}
            style={styles.confirm}
            title={BUTTON_TEXTS.CONFIRM}
          />
        </>
      ) : (
        <Pressable
          accessibilityLabel={ENTER_BAG_QR_CODE}
          accessibilityRole="button"
          onPress={() => setCameraState(CameraType.ENTER_MANUAL_VIEW)}
        >
          <View style={styles.closed}>{field}</View>
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: {
    backgroundColor: Colors.WHITE,
    gap: 12,
    paddingBottom: 25,
    paddingHorizontal: 16,
    paddingTop: 20,
  },
  question: typographyStyles.lightGreyTextNormal,
  invitation: typographyStyles.titleLarge,
  closed: { pointerEvents: 'none' },
  field: { borderColor: Colors.GREY_C, minHeight: 45 },
  confirm: { borderRadius: 0 },
});

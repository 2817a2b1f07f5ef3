import { StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { SuccessMark } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { isNumberNonZero } from '@/core/utils/numberUtils';
import { format } from '@/core/utils/stringUtils';
import { AlertWindow } from '../components/AlertWindow';
import { OtpNumeric } from '../components/OtpNumeric';
import { ScanCamera } from '../components/ScanCamera';
import { shortOrderNumber } from '../handoverRules';
import { CameraType, getHeaderTitle } from '../scanRules';
import { HANDOVER_TEST_IDS } from '../testIds';
import { useOrderScanController } from './useOrderScanController';
import { WrongScanAlert } from './WrongScanAlert';

const {
  BAGS,
  ENTER_LAST_FIVE_DIGITS,
  ENTER_LAST_FOUR_DIGITS,
  ENTER_MANUALLY,
  HAVE_SCANNING_ISSUE,
  ORDER_NO,
  ORDER_SCAN_SUCCESS,
  PEGEION_NUMBER,
} = TEXTS.HANDOVER_FLOW;

const MARK_SIZE = 56;

type Controller = ReturnType<typeof useOrderScanController>;

/** Proves that the order in hand is the one to be handed over: by its bill, or by one of its bags. */
export function OrderScanScreen() {
  const { view, isNoBill, ...scan } = useOrderScanController();
  const isManualEntry = view === CameraType.ENTER_MANUAL_VIEW;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.CLOSE}
        onAction1={scan.close}
        subTitle={format(PEGEION_NUMBER, scan.pigeonHoleSlot)}
        subTitleCustomeStyle={styles.subTitle}
        title={getHeaderTitle(view, isNoBill)}
      />
      <View style={styles.camera}>
        {view === CameraType.CAMERA_OPEN && <ScanCamera onBarcodeScan={scan.scan} />}
        {view === CameraType.LOADING && <Loader containerStyle={styles.loader} />}
        {view === CameraType.SCAN_SUCCESS && <ScanSuccess bags={scan.bags} orderJobId={scan.orderJobId} />}
        {isManualEntry && (
          <View style={styles.entry}>
            <Text style={styles.prompt}>{isNoBill ? ENTER_LAST_FOUR_DIGITS : ENTER_LAST_FIVE_DIGITS}</Text>
            <OtpNumeric boxStyle={styles.box} columnCount={scan.codeLength} onChange={scan.setTypedText} />
          </View>
        )}
      </View>
      {isManualEntry && (
        <Button
          buttonFontSize={Fonts.Size.Large}
          defaultColor={Colors.Orange}
          disabled={!scan.canConfirm}
          disabledColor={Colors.LIGHT_GREY_TEXT}
          isLoading={scan.isLoading}
          onPress={scan.confirm}
          style={styles.confirm}
          title={BUTTON_TEXTS.CONFIRM}
        />
      )}
      {!isManualEntry && view !== CameraType.SCAN_SUCCESS && (
        <View style={styles.bar}>
          <Text style={styles.question}>{HAVE_SCANNING_ISSUE}</Text>
          <Button
            buttonFontSize={Fonts.Size.Large}
            buttonStyle={styles.manualCaption}
            defaultColor={Colors.WHITE}
            onPress={scan.openManualEntry}
            style={styles.manual}
            textStyle={styles.manualText}
            title={ENTER_MANUALLY}
          />
        </View>
      )}
      <WrongScanAlert
        bagQrCodes={scan.bagQrCodes}
        fault={scan.fault}
        handleModalClose={scan.handleModalClose}
        orderJobId={scan.orderJobId}
        pigeonHoleSlot={scan.pigeonHoleSlot}
        isNoBill={isNoBill}
        isVisible={view === CameraType.SCAN_ERROR}
      />
    </View>
  );
}

const ScanSuccess = ({ orderJobId, bags }: Pick<Controller, 'orderJobId' | 'bags'>) => (
  <View style={styles.success}>
    <AlertWindow
      customElement={
        <View style={styles.order}>
          <Text style={styles.orderText}>{`${ORDER_NO}${shortOrderNumber(orderJobId)}`}</Text>
          {isNumberNonZero(bags) !== null && <Text style={styles.orderText}>{`${BAGS}${bags}`}</Text>}
        </View>
      }
      height={55}
      icon={
        <View testID={HANDOVER_TEST_IDS.SCAN_SUCCESS_ICON}>
          <SuccessMark height={MARK_SIZE} width={MARK_SIZE} />
        </View>
      }
      message={ORDER_SCAN_SUCCESS}
      width={80}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  subTitle: { fontFamily: Fonts.Medium, fontSize: Fonts.Size.Small },
  camera: { backgroundColor: Colors.DARK_SHARE_GREY_BLUE, flex: 1 },
  loader: { backgroundColor: Colors.DARK_SHARE_GREY_BLUE },
  entry: { flex: 1, justifyContent: 'center' },
  prompt: {
    ...typographyStyles.boldWhiteTitle,
    fontSize: Fonts.Size.X,
    marginBottom: 15,
    textAlign: 'center',
  },
  box: { height: 50, width: 70 },
  confirm: { borderRadius: 0, height: 57 },
  bar: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    paddingVertical: 8,
  },
  question: { ...typographyStyles.titleLargeLight, fontFamily: Fonts.Light },
  manual: { borderColor: Colors.Orange, borderWidth: 1 },
  manualCaption: { width: 150 },
  manualText: { color: Colors.Orange },
  success: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  order: {
    borderColor: Colors.BORDER_GREY_LIGHT,
    borderWidth: 1,
    marginTop: 20,
    paddingHorizontal: 10,
    paddingVertical: 30,
    width: '80%',
  },
  orderText: { ...typographyStyles.titleLarge, lineHeight: 24 },
});

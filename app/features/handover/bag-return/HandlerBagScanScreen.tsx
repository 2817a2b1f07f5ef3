import { StyleSheet, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { TorchOffIcon, TorchOnIcon } from '@/components/theme/icons';
import { ErrorMark } from '@/components/theme/illustrations';
import { TEXTS } from '@/core/texts/texts';
import { AlertWindow } from '../components/AlertWindow';
import { ScanCamera } from '../components/ScanCamera';
import { CameraType } from '../scanRules';
import { HANDOVER_TEST_IDS } from '../testIds';
import { BagScanSuccess } from './BagScanSuccess';
import { RenderBottomInput } from './RenderBottomInput';
import { useBagReturnController } from './useBagReturnController';

const { BAG_RETURNED, SCAN_AGAIN, SCAN_QR_CODE_ON_BAG } = TEXTS.HANDOVER_FLOW;
const MARK_SIZE = 56;

/** Takes one reusable bag back. */
export function HandlerBagScanScreen() {
  const { view, isTorchOff, ...bag } = useBagReturnController();
  const isReturned = view === CameraType.SCAN_SUCCESS;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.CLOSE}
        action2CustomUI={isTorchOff ? <TorchOffIcon /> : <TorchOnIcon />}
        action2Type={isReturned ? ActionType.NONE : ActionType.CHILDREN}
        onAction1={bag.close}
        onAction2={bag.toggleFlashLight}
        title={isReturned ? BAG_RETURNED : SCAN_QR_CODE_ON_BAG}
      />
      <View style={styles.camera}>
        {view === CameraType.CAMERA_OPEN && <ScanCamera disableTorch={isTorchOff} onBarcodeScan={bag.scan} />}
        {view === CameraType.LOADING && <Loader containerStyle={styles.loader} />}
        {view === CameraType.SCAN_ERROR && (
          <View style={styles.error}>
            <AlertWindow
              customElement={
                <Button
                  defaultColor={Colors.BLUE_PICKER_BORDER}
                  onPress={bag.scanAgain}
                  style={styles.again}
                  title={SCAN_AGAIN}
                />
              }
              height={45}
              icon={
                <View testID={HANDOVER_TEST_IDS.BAG_ERROR_ICON}>
                  <ErrorMark height={MARK_SIZE} width={MARK_SIZE} />
                </View>
              }
              message={bag.errorMessage}
              width={80}
            />
          </View>
        )}
      </View>
      <RenderBottomInput {...bag.input} />
      {isReturned && <BagScanSuccess onBack={bag.close} />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  camera: { backgroundColor: Colors.DARK_SHARE_GREY_BLUE, flex: 1 },
  loader: { backgroundColor: Colors.DARK_SHARE_GREY_BLUE },
  error: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  again: { marginTop: 24, width: 130 },
});

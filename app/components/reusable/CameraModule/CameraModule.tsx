import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';
import { ShutterIcon } from '@/components/theme/icons';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, Keys, ObjectNames } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { useRequest } from '@/core/requests/useRequest';
import type { LoggedInUser } from '@/core/session/authTypes';
import { CameraView, type PhotoOptions, type TakePhoto } from '@/platform/CameraView';
import { TEST_IDS } from '../testIds';
import { type CaptureCallback, handleImageCapture } from './photoUtils';

const RATIONALE = {
  title: 'Permission to use camera',
  message: 'We need your permission to use your camera',
  buttonPositive: 'Ok',
  buttonNegative: 'Cancel',
};

const SCAN_PAUSE_IN_MS = 1000;

/** One pause for every camera: a code that is still in the picture must not reach the next screen at once. */
let lastScanAt = Number.NEGATIVE_INFINITY;

function deliverScan(codes: string[], onBarcodeScan: (text: string) => void) {
  const [text] = codes;
  if (!text || performance.now() - lastScanAt < SCAN_PAUSE_IN_MS) return;
  lastScanAt = performance.now();
  onBarcodeScan(text);
}

export interface CameraModuleProps {
  /** Gets the text of the first code in the picture, at most once a second. */
  onBarcodeScan?: (text: string) => void;
  /** Without it the torch is lit while the camera is open. */
  disableTorch?: boolean;
  allowImageCapture?: boolean;
  getCapturedImageUri?: CaptureCallback;
  cameraOptions?: Partial<PhotoOptions>;
  /** Hides the capture button after a tap, until a failed capture brings it back. */
  enableThrottle?: boolean;
  user?: LoggedInUser | null;
  loadingScreen?: ReactNode;
  cameraPermissionDenyScreen?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
  /** Lies over the live picture of a camera that takes no photos. */
  children?: ReactNode;
}

export function CameraModule({
  onBarcodeScan,
  disableTorch = false,
  allowImageCapture,
  getCapturedImageUri,
  cameraOptions,
  enableThrottle = false,
  user,
  loadingScreen,
  cameraPermissionDenyScreen,
  containerStyle,
  children,
}: CameraModuleProps) {
  const [isButtonShown, setButtonShown] = useState(true);

  const { run: capture } = useRequest(async (live, takePhoto: TakePhoto) => {
    if (enableThrottle) setButtonShown(false);
    const onCaptured = getCapturedImageUri && live(getCapturedImageUri);
    const { hasError } = await handleImageCapture(takePhoto, cameraOptions, onCaptured, user);
    if (hasError) setButtonShown(true);
    recordGTMEvent({ [Keys.OBJECT_NAME]: ObjectNames.CLICK_PHOTO, [Keys.EVENT]: EventNames.CLICK }, user);
  });

  const reportMountError = (error: Error) => {
    const data = reportText({ err: error.message, allowImageCapture: allowImageCapture ?? '-' });
    const eventName = ObjectNames.CAMERA_MOUNT_ERROR;
    LoggerUtil.logErrorEvent('CAMERA_MOUNT_ERROR');
    recordNREvent({ eventName, data });
    recordGTMEvent(
      { [Keys.OBJECT_NAME]: eventName, [Keys.OBJECT_VALUE]: data, [Keys.EVENT]: EventNames.IMPRESSION },
      user,
    );
  };

  return (
    <CameraView
      isTorchOn={!disableTorch}
      onCodes={onBarcodeScan && ((codes) => deliverScan(codes, onBarcodeScan))}
      onMountError={reportMountError}
      rationale={RATIONALE}
      style={containerStyle}
      testID={TEST_IDS.CAMERA_VIEW}
    >
      {({ status, takePhoto }) => {
        if (status === 'NOT_AUTHORIZED') return cameraPermissionDenyScreen;
        if (status !== 'READY') return loadingScreen;
        if (!allowImageCapture) return children;
        if (!isButtonShown) return null;
        return (
          <TouchableOpacity
            accessibilityLabel="Take photo"
            accessibilityRole="button"
            onPress={() => capture(takePhoto)}
            style={styles.capture}
            testID={TEST_IDS.CAMERA_BTN}
          >
            <ShutterIcon />
          </TouchableOpacity>
        );
      }}
    </CameraView>
  );
}

const styles = StyleSheet.create({
  capture: { alignSelf: 'center', bottom: 24, padding: 8, position: 'absolute' },
});

import { memo, useState } from 'react';
import { TouchableOpacity, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { TorchOffIcon, TorchOnIcon, ViewfinderIcon } from '@/components/theme/icons';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { Image } from '@/platform/Image';
import { CameraModule } from '../CameraModule';
import type { CameraModuleProps } from '../CameraModule/CameraModule';
import type { CaptureCallback } from '../CameraModule/photoUtils';
import { CameraPermissionDenyView } from '../CameraPermissionDenyView';
import { ActionType, HeaderBarCustom2 } from '../HeaderBarCustom2';
import { InwardingErrorPopup } from '../InwardingErrorPopup';
import type { ErrorType } from '../OKAlertModal/OKAlertModal';
import { CAMERA_TEST_IDS, styles } from './CameraWithPreview.styles';

export interface CameraWithPreviewProps
  extends Pick<CameraModuleProps, 'user' | 'cameraOptions' | 'enableThrottle'> {
  /** Called with false to close the camera. */
  setOpenCameraView: (isOpen: boolean) => void;
  handleImageClicked: (dataUri: string, isTorchOff: boolean, fileUri: string) => void;
  /** The caller is busy with the photo: nothing closes meanwhile. */
  showLoadingState?: boolean;
  loaderTitle?: string;
  /** The error popup needs its text, type and button caption. */
  modalText?: string;
  modalType?: ErrorType;
  modalCTAText?: string;
  handleModalCTA?: () => void;
  onCameraError?: () => void;
}

const PendingCamera = () => (
  <View style={styles.pending}>
    <ViewfinderIcon />
  </View>
);

/** Takes one photo: the live camera, then the photo with a button that hands it over. */
export const CameraWithPreview = memo(function CameraWithPreview({
  setOpenCameraView,
  handleImageClicked,
  showLoadingState = false,
  loaderTitle,
  modalText,
  modalType,
  modalCTAText,
  handleModalCTA,
  onCameraError,
  user,
  cameraOptions,
  enableThrottle = false,
}: CameraWithPreviewProps) {
  const [isTorchOff, setTorchOff] = useState(true);
  const [dataUri, setDataUri] = useState('');
  const [fileUri, setFileUri] = useState('');

  const close = () => {
    if (showLoadingState) return;
    if (dataUri) setDataUri('');
    else setOpenCameraView(false);
  };
  useHardwareBackHandler(() => {
    close();
    return true;
  });

  const onCaptured: CaptureCallback = (photo, hasError, file) => {
    if (hasError) {
      onCameraError?.();
      return;
    }
    setFileUri(file);
    setDataUri(photo);
  };

  const torchSwitch = (
    <TouchableOpacity
      accessibilityLabel="Torch"
      accessibilityRole="switch"
      aria-checked={!isTorchOff}
      onPress={() => setTorchOff(!isTorchOff)}
      style={styles.torch}
      testID={CAMERA_TEST_IDS.FLASHLIGHT}
    >
      {isTorchOff ? (
        <View testID={CAMERA_TEST_IDS.FLASHLIGHT_OFF}>
          <TorchOffIcon />
        </View>
      ) : (
        <View testID={CAMERA_TEST_IDS.FLASHLIGHT_ON}>
          <TorchOnIcon />
        </View>
      )}
    </TouchableOpacity>
  );
  const hasPopup = Boolean(modalText && modalCTAText) && String(modalType ?? '') !== '';

  return (
    <View style={styles.page}>
      <HeaderBarCustom2
        action1Type={ActionType.CLOSE}
        action2CustomUI={dataUri ? null : torchSwitch}
        action2Type={ActionType.CHILDREN}
        onAction1={close}
        title=""
      />
      {dataUri ? (
        <View style={styles.preview} testID={CAMERA_TEST_IDS.IMAGE_PREVIEW}>
          <Image contentFit="contain" source={dataUri} style={styles.photo} />
          <Button
            buttonFontSize={Fonts.Size.Large}
            defaultColor={Colors.ORANGE_PRIMARY}
            onPress={() => handleImageClicked(dataUri, isTorchOff, fileUri)}
            style={styles.addPhoto}
            testId={CAMERA_TEST_IDS.ADD_PHOTO}
            title={BUTTON_TEXTS.ADD_PHOTO}
          />
        </View>
      ) : (
        <View style={styles.camera}>
          <CameraModule
            allowImageCapture
            cameraOptions={cameraOptions}
            cameraPermissionDenyScreen={<CameraPermissionDenyView />}
            disableTorch={isTorchOff}
            enableThrottle={enableThrottle}
            getCapturedImageUri={onCaptured}
            loadingScreen={<PendingCamera />}
            user={user}
          />
          <View style={styles.frame}>
            <ViewfinderIcon />
          </View>
        </View>
      )}
      {showLoadingState && <BusyOverlay style={styles.loading} title={loaderTitle} />}
      {hasPopup && (
        <InwardingErrorPopup
          ctaText={modalCTAText}
          errorMessage={modalText}
          noOfLines={5}
          onClose={handleModalCTA}
          show
          titleStyle={styles.popupTitle}
        />
      )}
    </View>
  );
});

import { type BarcodeType, CameraView as DeviceCamera } from 'expo-camera';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { useCallback, useEffect, useRef, useState } from 'react';
import { PermissionsAndroid, StyleSheet, View } from 'react-native';
import type { CameraStatus, CameraViewProps, PermissionRationale, TakePhoto } from './cameraTypes';

export type * from './cameraTypes';

const { CAMERA } = PermissionsAndroid.PERMISSIONS;

export const getCameraPermission = () => PermissionsAndroid.check(CAMERA);

export const requestCameraPermission = async (rationale: PermissionRationale) =>
  (await PermissionsAndroid.request(CAMERA, rationale)) === PermissionsAndroid.RESULTS.GRANTED;

const CODES: BarcodeType[] = [
  'qr',
  'ean13',
  'ean8',
  'code128',
  'code39',
  'upc_a',
  'upc_e',
  'datamatrix',
  'pdf417',
];

/** The back camera with its live picture. */
export function CameraView({
  style,
  testID,
  isTorchOn,
  rationale,
  onCodes,
  onMountError,
  children,
}: CameraViewProps) {
  const camera = useRef<DeviceCamera>(null);
  const [status, setStatus] = useState<CameraStatus>('PENDING');
  const [isAllowed, setAllowed] = useState(false);
  const asked = useRef(rationale);
  const reportError = useRef(onMountError);
  reportError.current = onMountError;

  useEffect(() => {
    requestCameraPermission(asked.current)
      .then((granted) => (granted ? setAllowed(true) : setStatus('NOT_AUTHORIZED')))
      .catch((error: Error) => reportError.current?.(error));
  }, []);

  const takePhoto = useCallback<TakePhoto>(async ({ quality, width }) => {
    const shot = await camera.current?.takePictureAsync({ quality: 1, shutterSound: false });
    if (!shot) return {};
    const resized = await ImageManipulator.manipulate(shot.uri).resize({ width }).renderAsync();
    return resized.saveAsync({ format: SaveFormat.JPEG, compress: quality, base64: true });
  }, []);

  return (
    <View style={[styles.frame, style]} testID={testID}>
      {isAllowed && (
        <DeviceCamera
          ref={camera}
          style={StyleSheet.absoluteFill}
          facing="back"
          mute
          autofocus="on"
          enableTorch={isTorchOn}
          barcodeScannerSettings={onCodes && { barcodeTypes: CODES }}
          onBarcodeScanned={onCodes && (({ data }) => onCodes([data]))}
          onCameraReady={() => setStatus('READY')}
          onMountError={({ message }) => onMountError?.(new Error(message))}
        />
      )}
      {children?.({ status, takePhoto })}
    </View>
  );
}

const styles = StyleSheet.create({ frame: { flex: 1, overflow: 'hidden' } });

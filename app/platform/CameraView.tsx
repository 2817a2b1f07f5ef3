import { type BarcodeType, CameraView as DeviceCamera } from 'expo-camera';
import { File } from 'expo-file-system';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { useCallback, useEffect, useRef, useState } from 'react';
import { PermissionsAndroid, StyleSheet, View } from 'react-native';
import { appState } from './appState';
import type {
  CameraStatus,
  CameraViewProps,
  PermissionRationale,
  Photo,
  PhotoOptions,
  TakePhoto,
} from './cameraTypes';
import { errorMonitor } from './errorMonitor';
import { expectReturn } from './ownWindow';

export type * from './cameraTypes';

const { CAMERA } = PermissionsAndroid.PERMISSIONS;

export const getCameraPermission = () => PermissionsAndroid.check(CAMERA);

export async function requestCameraPermission(rationale: PermissionRationale) {
  if (await getCameraPermission()) return true;
  expectReturn();
  return (await PermissionsAndroid.request(CAMERA, rationale)) === PermissionsAndroid.RESULTS.GRANTED;
}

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

/** The libraries hand every picture over as a file in the cache, and never remove one. */
function remove(uri: string) {
  try {
    new File(uri).delete();
  } catch (error) {
    errorMonitor.captureException(error);
  }
}

/** Makes a smaller copy of the camera's picture in memory, and removes the files of both. */
async function shrink(shotUri: string, { quality, width }: PhotoOptions): Promise<Photo> {
  try {
    const resized = await ImageManipulator.manipulate(shotUri).resize({ width }).renderAsync();
    const { uri, base64 } = await resized.saveAsync({
      format: SaveFormat.JPEG,
      compress: quality,
      base64: true,
    });
    remove(uri);
    return { base64 };
  } finally {
    remove(shotUri);
  }
}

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

    // After two refusals only the device's settings can allow the camera, so check when the worker returns.
    const subscription = appState.addListener((state) => {
      if (state === 'active') getCameraPermission().then(setAllowed, errorMonitor.captureException);
    });
    return () => subscription.remove();
  }, []);

  const takePhoto = useCallback<TakePhoto>(async (options) => {
    const shot = await camera.current?.takePictureAsync({ quality: 1, shutterSound: false });
    if (!shot) return {};
    return shrink(shot.uri, options);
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

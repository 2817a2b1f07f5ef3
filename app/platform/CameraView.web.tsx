import { CameraView as BrowserCamera } from 'expo-camera';
import { useCallback, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CameraStatus, CameraViewProps, PermissionRationale, TakePhoto } from './cameraTypes';
import { device, recordSent, takeNextPhoto } from './handheld.web';

export type * from './cameraTypes';

export const getCameraPermission = async () => device.cameraPermission;

export const requestCameraPermission = async (rationale: PermissionRationale) => {
  recordSent('device', 'requestCameraPermission', rationale);
  return device.cameraPermission;
};

/** Loads the detector's WebAssembly from the app. By default the library fetches it from the internet. */
async function prepareCodeDetector() {
  if ('BarcodeDetector' in globalThis) return;
  const [{ prepareZXingModule }, { Asset }] = await Promise.all([
    import('barcode-detector'),
    import('expo-asset'),
  ]);
  const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
  prepareZXingModule({ overrides: { locateFile: () => uri } });
}

/** Draws a JPEG, and pads it to `sizeKb` if it is smaller. */
function drawPhoto(width: number, quality: number, sizeKb = 0): string {
  const canvas = document.createElement('canvas');
  canvas.width = width;
  canvas.height = Math.round((width * 4) / 3);
  const paper = canvas.getContext('2d');
  if (!paper) return '';
  paper.fillStyle = '#d9c8a9';
  paper.fillRect(0, 0, canvas.width, canvas.height);
  paper.fillStyle = '#8a6d3b';
  paper.fillRect(width * 0.2, canvas.height * 0.3, width * 0.6, canvas.height * 0.45);
  paper.fillStyle = '#fff';
  paper.font = `${width / 14}px sans-serif`;
  paper.fillText(new Date().toLocaleString('en-GB'), width * 0.08, canvas.height * 0.94);
  const image = atob(canvas.toDataURL('image/jpeg', quality).split(',')[1] ?? '');
  return btoa(image.padEnd(sizeKb * 1024, '\0'));
}

type Picture = 'live' | 'drawn';

/**
 * Shows what the computer's camera sees. Without a camera, and in browser tests, the picture is drawn. In
 * both cases the page around the app can hold codes before the camera, and say how the next photo turns out.
 */
export function CameraView({
  style,
  testID,
  isTorchOn,
  rationale,
  onCodes,
  onMountError,
  children,
}: CameraViewProps) {
  const camera = useRef<BrowserCamera>(null);
  const [status, setStatus] = useState<CameraStatus>('PENDING');
  const [picture, setPicture] = useState<Picture>();
  const latest = useRef({ onCodes, onMountError, rationale });
  latest.current = { onCodes, onMountError, rationale };

  useEffect(() => {
    let isOpen = true;
    const open = async () => {
      if (!(await requestCameraPermission(latest.current.rationale))) {
        if (isOpen) setStatus('NOT_AUTHORIZED');
        return;
      }
      const hasCamera = !navigator.webdriver && (await BrowserCamera.isAvailableAsync());
      if (hasCamera) await prepareCodeDetector();
      if (!isOpen) return;
      if (device.isCameraMissing) {
        latest.current.onMountError?.(new Error('No camera'));
        return;
      }
      setPicture(hasCamera ? 'live' : 'drawn');
      if (!hasCamera) setStatus('READY');
    };
    open().catch((error: Error) => latest.current.onMountError?.(error));
    const seeCode = (code: string) => latest.current.onCodes?.([code]);
    device.onCode.add(seeCode);
    device.changed();
    return () => {
      isOpen = false;
      device.onCode.delete(seeCode);
      device.changed();
    };
  }, []);

  const takePhoto = useCallback<TakePhoto>(async ({ quality, width }) => {
    const next = takeNextPhoto();
    if (next?.error) throw new Error(next.error);
    if (next || !camera.current) return { base64: drawPhoto(width, quality, next?.sizeKb) };
    const { base64 } = await camera.current.takePictureAsync({
      quality,
      base64: true,
      imageType: 'jpg',
    });
    return { base64: base64?.split(',').at(-1) };
  }, []);

  // Somebody may deny the browser the computer's camera. The handheld still has one, so its picture is drawn.
  const drawInstead = ({ message }: { message: string }) => {
    recordSent('device', 'browserCameraRefused', { message });
    setPicture('drawn');
    setStatus('READY');
  };

  return (
    <View style={[styles.frame, style]} testID={testID}>
      {picture === 'live' && (
        <BrowserCamera
          ref={camera}
          style={StyleSheet.absoluteFill}
          facing="back"
          enableTorch={isTorchOn}
          barcodeScannerSettings={onCodes && { barcodeTypes: ['qr', 'ean13', 'ean8', 'code128'] }}
          onBarcodeScanned={onCodes && (({ data }) => onCodes([data]))}
          onCameraReady={() => setStatus('READY')}
          onMountError={drawInstead}
        />
      )}
      {picture === 'drawn' && (
        <View style={[StyleSheet.absoluteFill, isTorchOn ? styles.lit : styles.dark]} />
      )}
      {children?.({ status, takePhoto })}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  dark: { backgroundColor: '#4a4f57' },
  lit: { backgroundColor: '#8d939c' },
});

import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { asError } from './asError';
import { CameraView, type TakePhoto } from './CameraView.web';
import type { CameraCaptureEvent } from './hostModuleTypes';

const PHOTO = { quality: 0.7, width: 720 };
const RATIONALE = { title: 'Camera', message: 'The host app takes photos', buttonPositive: 'OK' };

/** Keeps the photo where the app can read it by its path. */
async function storePhoto(takePhoto: TakePhoto): Promise<CameraCaptureEvent> {
  const { base64 = '' } = await takePhoto(PHOTO);
  const content = Uint8Array.from(atob(base64), (character) => character.charCodeAt(0));
  const imagePath = URL.createObjectURL(new Blob([content], { type: 'image/jpeg' }));
  return {
    eventName: 'Success',
    eventValue: JSON.stringify({ imagePath, imageSize: content.length / 1024 }),
  };
}

const failure = (error: unknown): CameraCaptureEvent => ({
  eventName: 'Failure',
  eventValue: asError(error).message,
});

function CameraActivity({ onEnd }: { onEnd: (event: CameraCaptureEvent) => void }) {
  const [isTaken, setTaken] = useState(false);
  const take = (takePhoto: TakePhoto) => {
    setTaken(true);
    storePhoto(takePhoto).catch(failure).then(onEnd);
  };
  return (
    <CameraView onMountError={(error) => onEnd(failure(error))} rationale={RATIONALE}>
      {({ status, takePhoto }) => (
        <View style={styles.controls}>
          <TouchableOpacity
            accessibilityLabel="Close camera"
            accessibilityRole="button"
            onPress={() => onEnd({ eventValue: 'camera_closed' })}
            style={styles.close}
          >
            <Text style={styles.cross}>×</Text>
          </TouchableOpacity>
          <TouchableOpacity
            accessibilityLabel="Take photo"
            accessibilityRole="button"
            disabled={isTaken || status !== 'READY'}
            onPress={() => take(takePhoto)}
          >
            <View style={styles.shutterRing}>
              <View style={styles.shutter} />
            </View>
          </TouchableOpacity>
        </View>
      )}
    </CameraView>
  );
}

const styles = StyleSheet.create({
  controls: { alignItems: 'center', flex: 1, justifyContent: 'flex-end', padding: 24 },
  close: { left: 8, padding: 12, position: 'absolute', top: 8 },
  cross: { color: '#fff', fontSize: 32, lineHeight: 24, textAlign: 'center', width: 24 },
  shutterRing: { borderColor: '#fff', borderRadius: 32, borderWidth: 4, padding: 5 },
  shutter: { backgroundColor: '#fff', borderRadius: 23, height: 46, width: 46 },
});

/** Stands in for the camera that the host app opens over this one. */
export function openCamera(report: (event: CameraCaptureEvent) => void) {
  const page = document.createElement('div');
  page.style.cssText = 'position:fixed;inset:0;z-index:9999;display:flex';
  page.setAttribute('role', 'dialog');
  page.setAttribute('aria-modal', 'true');
  page.setAttribute('aria-label', 'Camera');
  document.body.append(page);
  const root = createRoot(page);
  const end = (event: CameraCaptureEvent) => {
    document.removeEventListener('keyup', onKey);
    root.unmount();
    page.remove();
    report(event);
  };
  // The back key reaches an open dialog as Escape.
  const onKey = ({ key }: KeyboardEvent) => {
    if (key === 'Escape') end({ eventValue: 'camera_closed' });
  };
  document.addEventListener('keyup', onKey);
  root.render(<CameraActivity onEnd={end} />);
}

import { StyleSheet, View } from 'react-native';
import { CameraModule } from '@/components/reusable/CameraModule';
import type { CameraModuleProps } from '@/components/reusable/CameraModule/CameraModule';
import { CameraPermissionDenyView } from '@/components/reusable/CameraPermissionDenyView';
import { Colors } from '@/components/theme/colors';
import { ViewfinderIcon } from '@/components/theme/icons';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';

/** Stands in for a camera that is not open. */
export const PendingView = () => (
  <View style={styles.pending}>
    <ViewfinderIcon color={Colors.OTP_BOX_BORDER} />
  </View>
);

/** Reads codes while its screen is on top. Behind another screen the camera is off. */
export function ScanCamera(props: Pick<CameraModuleProps, 'onBarcodeScan' | 'disableTorch'>) {
  if (!useIsFocusedWrapper()) return <PendingView />;
  return (
    <CameraModule
      {...props}
      cameraPermissionDenyScreen={<CameraPermissionDenyView />}
      loadingScreen={<PendingView />}
    >
      <View style={styles.frame}>
        <ViewfinderIcon />
      </View>
    </CameraModule>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  pending: { ...centred, backgroundColor: Colors.DARK_SHARE_GREY_BLUE, flex: 1 },
  frame: { ...StyleSheet.absoluteFill, ...centred },
});

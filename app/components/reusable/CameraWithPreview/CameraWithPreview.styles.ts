import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const CAMERA_TEST_IDS = {
  IMAGE_PREVIEW: 'ImagePreviewTest',
  ADD_PHOTO: 'AddPhotoTest',
  FLASHLIGHT: 'FlashlightBtnTest',
  FLASHLIGHT_OFF: 'FlashlightOffTest',
  FLASHLIGHT_ON: 'FlashlightOnTest',
};

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, flex: 1 },
  torch: { ...centred, height: 48, marginHorizontal: -12, width: 48 },
  camera: { flex: 1 },
  pending: { ...StyleSheet.absoluteFill, ...centred, backgroundColor: Colors.DARK_SHARE_GREY_BLUE },
  frame: { ...StyleSheet.absoluteFill, ...centred, pointerEvents: 'none' },
  preview: { backgroundColor: Colors.BLACK, flex: 1 },
  photo: { flex: 1 },
  addPhoto: { borderRadius: 0, height: 56 },
  loading: { backgroundColor: 'rgba(0, 0, 0, 0.8)', zIndex: 2 },
  popupTitle: { fontSize: Fonts.Size.Large },
});

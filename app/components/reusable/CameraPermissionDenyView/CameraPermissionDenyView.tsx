import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';

/** Takes the camera's place when the worker has refused the permission. */
export const CameraPermissionDenyView = () => (
  <View style={styles.panel}>
    <Text style={styles.text}>{ERROR_TEXTS.CAMERA_PERMISSION_DENIED}</Text>
  </View>
);

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.DARK_SHARE_GREY_BLUE,
    flex: 1,
    marginBottom: '15%',
    paddingTop: 50,
  },
  text: { ...typographyStyles.boldWhiteTitle, paddingHorizontal: 24, textAlign: 'center' },
});

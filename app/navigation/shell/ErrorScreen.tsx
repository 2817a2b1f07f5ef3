import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { ErrorScreenPicture } from './ErrorScreenPicture';

/** Needs neither the app's state nor its navigation: either may be what failed. */
export function ErrorScreen({ onRestart }: { onRestart: () => void }) {
  return (
    <View style={styles.page} testID="ErrorScreen">
      <View style={StyleSheet.absoluteFill}>
        <ErrorScreenPicture />
      </View>
      <View style={styles.panel}>
        <Text style={styles.title}>{ERROR_TEXTS.OOPS_SOMETHING_WENT_WRONG}</Text>
        <Text style={styles.text}>{ERROR_TEXTS.ERROR_BOUNDARY_TEXT}</Text>
        <Button
          defaultColor={Colors.ORANGE_SHADE}
          onPress={onRestart}
          style={styles.button}
          testId="ErrorScreenBtn"
          title={BUTTON_TEXTS.RESTART_APP}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE, flex: 1, justifyContent: 'flex-end' },
  panel: { alignItems: 'center', width: '100%' },
  title: { color: Colors.BLACK, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XL, textAlign: 'center' },
  text: {
    color: Colors.DarkBlue,
    fontFamily: Fonts.Regular,
    fontSize: Fonts.Size.Normal,
    lineHeight: 22,
    marginBottom: 20,
    marginTop: 16,
    textAlign: 'center',
  },
  button: { marginBottom: 32, opacity: 0.98, paddingHorizontal: 20 },
});

import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  whitePage: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flex: 1,
    justifyContent: 'center',
    padding: 24,
  },
  darkPage: { backgroundColor: Colors.DarkBlue, flex: 1 },
  // `BUZZER_MODAL.width` is more than a small phone has.
  popup: { alignItems: 'center', justifyContent: 'center', maxWidth: '92%', padding: 24 },
  flexHandlerIcon: { height: 180, marginBottom: 24, width: 180 },
  podStressIcon: { height: 133, marginBottom: 16, width: 118 },
  figure: {
    ...typographyStyles.titleXBlack,
    color: Colors.DarkBlue,
    marginBottom: 4,
    textAlign: 'center',
  },
  advice: { ...typographyStyles.greyTextNormal, marginTop: 8, textAlign: 'center' },
});

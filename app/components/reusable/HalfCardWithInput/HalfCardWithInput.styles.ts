import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { bodyFont, headerH3Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24, marginTop: -20 },
  content: { flexShrink: 1, paddingHorizontal: 16, paddingVertical: 28 },
  title: headerH3Font(),
  subTitle: { ...bodyFont(undefined, COLOR_TOKENS.COMMS.WARNING), lineHeight: 16, marginTop: 4 },
  field: { marginTop: 12 },
  // Shrinks when the field shows a description, so that the button stays in sight.
  gap: { flexShrink: 1, height: 40, minHeight: 12 },
});

import { StyleSheet } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { bodyFont, headerH3Font } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  panel: { borderTopLeftRadius: 24, borderTopRightRadius: 24, marginTop: -20 },
  content: { paddingHorizontal: 16, paddingVertical: 28 },
  title: headerH3Font(),
  subTitle: { ...bodyFont(undefined, COLOR_TOKENS.COMMS.WARNING), lineHeight: 16, marginTop: 4 },
  field: { marginBottom: 40, marginTop: 20 },
});

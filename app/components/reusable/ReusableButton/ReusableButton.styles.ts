import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
import { bodyFont, headerH5Font } from '@/components/theme/typography';

const row = { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' } as const;
const centred = { alignItems: 'center', justifyContent: 'center' } as const;

export const styles = StyleSheet.create({
  button: { borderRadius: 12, borderWidth: 1 },
  plain: { ...centred, paddingHorizontal: 32, paddingVertical: 16 },
  withSubText: { ...centred, paddingHorizontal: 32, paddingVertical: 8 },
  withRightLabel: { ...row, paddingHorizontal: 16, paddingVertical: 16 },
  withBoth: { ...row, paddingHorizontal: 16, paddingVertical: 8 },
  small: { paddingHorizontal: 16 },
  shadow: elevate(6),
  content: { alignItems: 'center', flexDirection: 'row', justifyContent: 'center', maxWidth: '100%' },
  contentAtStart: { flexShrink: 1, justifyContent: 'flex-start' },
  leftIcon: { marginRight: 8 },
  texts: { flexShrink: 1 },
  title: headerH5Font(Colors.WHITE),
  subTitle: bodyFont(FontSizeDLS.BODY_B3.SIZE, undefined, FontFamily.Gilroy.Regular),
  centred: { textAlign: 'center' },
  loader: { marginLeft: 10 },
  rightLabel: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE), marginLeft: 12 },
  chevron: { marginLeft: 12, transform: [{ rotate: '180deg' }] },
});

import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH5Font, typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  page: { padding: 20 },
  content: { alignItems: 'center', flex: 1, justifyContent: 'center', paddingVertical: 8 },
  title: { ...typographyStyles.size24TextBold, color: Colors.DARK_GREY_TITLE, marginTop: 16 },
  instruction: {
    ...typographyStyles.largeTextMedium,
    color: Colors.DARK_GREY_TITLE,
    lineHeight: 22,
    marginTop: 8,
    textAlign: 'center',
  },
  // Gives way on a low display: the units below must be read.
  image: { flexShrink: 1, height: 180, marginVertical: 20, width: 180 },
  name: { ...headerH5Font(), textAlign: 'center' },
  variant: { ...typographyStyles.normalTextMedium, color: Colors.TEXT_GREY, marginTop: 4 },
  units: {
    ...typographyStyles.XTextBold,
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_3,
    borderRadius: 8,
    color: Colors.WHITE,
    flexShrink: 0,
    marginTop: 16,
    overflow: 'hidden',
    paddingHorizontal: 14,
    paddingVertical: 6,
  },
  footer: { flexDirection: 'row', gap: 12 },
  button: { flex: 1, paddingHorizontal: 8 },
});

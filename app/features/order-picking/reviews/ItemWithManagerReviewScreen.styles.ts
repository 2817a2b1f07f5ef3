import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  timer: { marginBottom: 10 },
  sections: { paddingBottom: 20, paddingHorizontal: 16 },
  sectionHeader: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 12,
  },
  state: { ...typographyStyles.XTextBold, color: Colors.WHITE },
  count: {
    color: Colors.GREY_PALETTE.SEMI_DARK_GREY,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Normal,
    marginTop: 2,
  },
  chevron: { transform: [{ rotate: '-90deg' }] },
  chevronOpen: { transform: [{ rotate: '90deg' }] },
  card: {
    borderColor: Colors.RED,
    borderRadius: 14,
    borderWidth: 2,
    marginBottom: 12,
    overflow: 'hidden',
  },
  replace: { paddingVertical: 12 },
});

import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  inventory: { backgroundColor: Colors.WHITE, paddingHorizontal: 16, paddingVertical: 12, width: '100%' },
  figures: { flexDirection: 'row' },
  figure: { width: '50%' },
  figureTitle: { ...typographyStyles.smallTextMedium, color: Colors.GREY_6 },
  figureValue: { ...typographyStyles.size24TextBold, color: Colors.DarkBlue, marginTop: 4 },
  full: { color: Colors.RED_OVERUSED },
  free: { color: Colors.RM_GREEN },
  otherSpace: { color: Colors.GREY_9 },
  overUsed: { alignSelf: 'flex-start', marginTop: 8 },

  card: { backgroundColor: Colors.WHITE, borderRadius: 4, overflow: 'hidden', width: '100%' },
  band: { backgroundColor: Colors.GREY_F7, flexDirection: 'row', padding: 16 },
  bandTexts: { flex: 1 },
  bandText: { ...typographyStyles.smallTextMedium, color: Colors.GREY_6 },
  bandValue: { color: Colors.DARK_GREY, fontFamily: Fonts.Bold },
  locationId: { ...typographyStyles.XTextBold, color: Colors.DarkBlue, marginVertical: 4 },
  bandDivider: { backgroundColor: Colors.DIVIDER_GREY, marginHorizontal: 16, width: 1 },
  remove: { alignSelf: 'center', borderWidth: 1, minWidth: 96 },
  moveInventory: { alignItems: 'center', justifyContent: 'center', minHeight: 48 },
  moveInventoryText: typographyStyles.normalTextBold,

  identified: { backgroundColor: Colors.GRAY_20, width: '100%' },
  identifiedTop: { alignItems: 'center', paddingHorizontal: 16, paddingTop: 16 },
  identifiedAlone: { paddingVertical: 28 },
  identifiedTitle: { ...typographyStyles.smallTextMedium, color: Colors.GREY_6, marginTop: 8 },
  identifiedId: {
    color: Colors.BLACK,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.SIZE_24,
    marginBottom: 16,
    marginTop: 4,
    textAlign: 'center',
  },
});

import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { elevate } from '@/components/theme/layout';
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
  overUsedRow: { alignItems: 'center', flexDirection: 'row' },
  overUsedText: { ...typographyStyles.smallTextMedium, color: Colors.RED_OVERUSED },
  overUsedLine: { borderColor: Colors.RED_OVERUSED, borderStyle: 'dashed', marginVertical: 2 },
  tooltip: {
    ...elevate(4),
    backgroundColor: Colors.WHITE,
    borderColor: Colors.SEPERAOR_BORDER,
    borderRadius: 4,
    borderWidth: 1,
    bottom: 34,
    left: 0,
    padding: 8,
    position: 'absolute',
    width: 160,
    zIndex: 2,
  },
  tooltipText: { ...typographyStyles.smallTextRegular, color: Colors.DARK_GREY_TITLE },
  pointer: {
    backgroundColor: Colors.WHITE,
    borderBottomWidth: 1,
    borderColor: Colors.SEPERAOR_BORDER,
    borderRightWidth: 1,
    bottom: -5,
    height: 9,
    left: 16,
    position: 'absolute',
    transform: [{ rotate: '45deg' }],
    width: 9,
  },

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

import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { flexGrow: 1 },
  reading: { marginVertical: 40 },
  body: { backgroundColor: Colors.WHITE, flexGrow: 1, marginTop: 8, padding: 16 },
  label: { ...typographyStyles.smallTextMedium, color: Colors.GREY_6 },
  locationId: { ...typographyStyles.size24TextBold, color: Colors.DarkBlue, marginVertical: 4 },
  divider: { marginVertical: 10 },
  heading: { ...typographyStyles.normalTextSemiBold, color: Colors.DarkBlue, marginBottom: 8, marginTop: 20 },
  allUnits: {
    alignItems: 'center',
    borderColor: Colors.SILVER,
    borderRadius: 8,
    borderWidth: 1,
    flexDirection: 'row',
    minHeight: 56,
    paddingHorizontal: 12,
  },
  selected: { borderColor: Colors.RM_GREEN },
  allUnitsText: { ...typographyStyles.largeTextSemiBold, color: Colors.DarkBlue, marginLeft: 12 },
  row: {
    alignItems: 'center',
    borderBottomWidth: 1,
    borderColor: Colors.GREY_E6,
    flexDirection: 'row',
    minHeight: 48,
    paddingHorizontal: 12,
  },
  headingRow: { backgroundColor: Colors.GREY_F7, minHeight: 36 },
  selectColumn: { width: 64 },
  expiryColumn: { flex: 1 },
  value: { ...typographyStyles.normalTextBold, color: Colors.DarkBlue },
  box: {
    alignItems: 'center',
    borderColor: Colors.RM_CHECK_BORDER,
    borderRadius: 4,
    borderWidth: 1.5,
    height: 22,
    justifyContent: 'center',
    width: 22,
  },
  ticked: { backgroundColor: Colors.RM_GREEN, borderColor: Colors.RM_GREEN },
});

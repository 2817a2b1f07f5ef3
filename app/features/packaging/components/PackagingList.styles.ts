import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: 8, padding: 12 },
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 8,
    flexDirection: 'row',
    padding: 12,
  },
  picture: { backgroundColor: Colors.GREY_F7, borderRadius: 6, padding: 4 },
  image: { height: 56, width: 56 },
  details: { flex: 1, marginLeft: 12 },
  name: { ...typographyStyles.titleLarge, color: Colors.DarkBlue },
  codeRow: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  code: {
    ...typographyStyles.smallTextMedium,
    backgroundColor: Colors.YELLOW_F1C,
    borderRadius: 4,
    color: Colors.DarkBlue,
    flexShrink: 1,
    marginRight: 12,
    paddingHorizontal: 6,
    paddingVertical: 4,
  },
  undo: { alignItems: 'center', flexDirection: 'row', minHeight: 32 },
  undoText: { ...typographyStyles.smallTextBold, marginLeft: 4 },
  dimmed: { opacity: 0.5 },
});

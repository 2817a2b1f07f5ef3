import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';

const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  fill: { flex: 1 },
  badge: {
    ...typographyStyles.normalTextBold,
    backgroundColor: COLOR_TOKENS.SECONDARY.RED_1,
    borderRadius: 10,
    color: Colors.WHITE,
    lineHeight: 18,
    marginLeft: 8,
    minWidth: 20,
    overflow: 'hidden',
    paddingHorizontal: 6,
    paddingVertical: 1,
    textAlign: 'center',
  },
  heading: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 20 },
  headingText: { ...typographyStyles.titleLarge, color: ORANGE_1 },
  rule: { backgroundColor: ORANGE_1, flex: 1, height: 1 },
  list: { gap: 12, padding: 16 },
  message: { flex: 1, justifyContent: 'center' },
  noJobs: { ...typographyStyles.normalTextMedium, color: Colors.WHITE, padding: 16, textAlign: 'center' },
});

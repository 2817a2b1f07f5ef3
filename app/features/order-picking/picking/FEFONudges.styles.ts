import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH1Font, headerH4Font, typographyStyles } from '@/components/theme/typography';

export const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: 16, overflow: 'hidden', padding: 20 },
  title: { ...headerH4Font(), textAlign: 'center' },
  text: { ...typographyStyles.largeTextMedium, color: Colors.TEXT_GREY, lineHeight: 22 },
  strongText: { ...typographyStyles.largeTextMedium, ...typographyStyles.normalTextBold, fontSize: 16 },
  centred: { textAlign: 'center' },
  instruction: { alignItems: 'center', alignSelf: 'stretch', flexDirection: 'row', gap: 16 },
  picture: { height: 70, width: 70 },
  instructionTexts: { flex: 1 },
  band: {
    alignItems: 'center',
    alignSelf: 'stretch',
    backgroundColor: COLOR_TOKENS.SECONDARY.RED_2,
    gap: 10,
    marginHorizontal: -20,
    marginTop: -20,
    padding: 20,
  },
  batchDay: {
    alignItems: 'center',
    borderColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderRadius: 12,
    borderWidth: 2,
    height: 88,
    justifyContent: 'center',
    width: 88,
  },
  batchDayText: headerH1Font(),
  button: { alignSelf: 'stretch', marginTop: 8 },
});

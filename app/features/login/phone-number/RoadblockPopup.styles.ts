import { StyleSheet } from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, Fonts } from '@/components/theme/fonts';
import { headerH1Font, headerH3Font } from '@/components/theme/typography';
import { loginStyles } from '../components/loginStyles';

const { SECONDARY, COMMS, PRIMARY } = COLOR_TOKENS;
const CIRCLE = 70;
const CORNER = 16;

export const styles = StyleSheet.create({
  screen: { ...loginStyles.screen, justifyContent: 'center' },
  warning: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: SECONDARY.RED_2,
    borderColor: SECONDARY.RED_1,
    borderRadius: 20,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 8,
    position: 'absolute',
    top: '4%',
  },
  warningText: { color: SECONDARY.RED_1, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Normal },
  // Leaves room for its circle below the warning, and for the button.
  card: { flexShrink: 1, marginBottom: 60, marginHorizontal: 40, marginTop: 95 },
  circle: {
    alignItems: 'center',
    alignSelf: 'center',
    backgroundColor: COMMS.NEGATIVE,
    borderRadius: CIRCLE / 2,
    height: CIRCLE,
    justifyContent: 'center',
    position: 'absolute',
    top: -CIRCLE / 2,
    width: CIRCLE,
  },
  count: headerH1Font(Colors.WHITE),
  upper: {
    alignItems: 'center',
    backgroundColor: Colors.YELLOW_F1C,
    borderTopLeftRadius: CORNER,
    borderTopRightRadius: CORNER,
    paddingBottom: 20,
    paddingHorizontal: 16,
    paddingTop: CIRCLE / 2 + 16,
  },
  title: headerH3Font(),
  lower: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderBottomLeftRadius: CORNER,
    borderBottomRightRadius: CORNER,
    flexShrink: 1,
    paddingBottom: 24,
    paddingHorizontal: 16,
    paddingTop: 24,
  },
  text: {
    color: Colors.DARK_GREY_TITLE,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Normal,
    lineHeight: 20,
    marginTop: 8,
    textAlign: 'center',
  },
  app: { fontFamily: FontFamily.Gilroy.Heavy },
  button: {
    alignItems: 'center',
    backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND,
    bottom: 0,
    left: 0,
    paddingVertical: 20,
    position: 'absolute',
    right: 0,
  },
  buttonText: {
    color: PRIMARY.ORANGE_1,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Large,
    textTransform: 'uppercase',
  },
});

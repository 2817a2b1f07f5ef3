import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

/** What the login screens look like in common. */
export const loginStyles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  title: {
    color: Colors.WHITE,
    fontFamily: Fonts.ExtraBold,
    fontSize: Fonts.Size.XXXL,
    marginHorizontal: 16,
    marginTop: 32,
  },
  subtitle: {
    color: Colors.LIGHT_GREY_TEXT,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Normal,
    marginHorizontal: 16,
    marginTop: 8,
  },
  button: { marginHorizontal: 16 },
  // Leaves room for a message bar below the button, which stays in place from step to step.
  footer: { paddingBottom: 48, paddingHorizontal: 16, paddingTop: 16 },
});

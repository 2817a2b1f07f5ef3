import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';

export const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND,
    cursor: 'auto',
    justifyContent: 'center',
    zIndex: 20,
  },
  card: {
    backgroundColor: Colors.WHITE,
    borderRadius: 12,
    maxWidth: 420,
    padding: 20,
    width: '88%',
  },
  title: { color: Colors.DarkBlue, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
  input: {
    borderColor: Colors.Orange,
    borderRadius: 4,
    borderWidth: 1,
    color: Colors.INPUT_TEXT_COLOR,
    fontFamily: Fonts.Medium,
    fontSize: Fonts.Size.Large,
    height: 48,
    marginVertical: 16,
    paddingHorizontal: 12,
  },
  buttons: { flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
});

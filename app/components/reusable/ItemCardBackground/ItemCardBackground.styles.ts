import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

const BAND_HEIGHT = 130;
const CARD_TOP = 66;
const BODY_INSET = 60;

export const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, flex: 1 },
  content: { flexGrow: 1 },
  close: { left: 8, padding: 16, position: 'absolute', top: 4, zIndex: 3 },
  // The white sheet starts below the dark band. The content starts below the card, whose height varies.
  sheet: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    bottom: 0,
    left: 0,
    position: 'absolute',
    right: 0,
    top: BAND_HEIGHT,
  },
  card: { marginHorizontal: 24, marginTop: CARD_TOP, minHeight: BAND_HEIGHT + BODY_INSET - CARD_TOP },
  // For a low display, when no close button needs the room above the card.
  highCard: { marginTop: 16 },
  cardInset: { paddingVertical: 4 },
  body: { flexGrow: 1 },
});

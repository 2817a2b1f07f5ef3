import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

/** How far the dimming goes on behind the sheet's upper edge, to fill the gaps at its round corners. */
const CORNER_OVERLAP = 24;

export const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  moving: { flex: 1 },
  backdrop: { flex: 1, marginBottom: -CORNER_OVERLAP },
  backdropColor: { flex: 1 },
  panel: {
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    flexShrink: 1,
    overflow: 'hidden',
    width: '100%',
  },
  handleBar: {
    alignSelf: 'center',
    backgroundColor: Colors.GRAY_90,
    borderRadius: 10,
    height: 5,
    marginBottom: 14,
    marginTop: 10,
    width: 30,
  },
});

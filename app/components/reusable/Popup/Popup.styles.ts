import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { elevate } from '@/components/theme/layout';

export const styles = StyleSheet.create({
  beside: { ...StyleSheet.absoluteFill, cursor: 'auto' },
  backdrop: {
    alignItems: 'center',
    backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND,
    flex: 1,
    justifyContent: 'center',
  },
  card: {
    backgroundColor: Colors.WHITE,
    borderRadius: 12,
    cursor: 'auto',
    ...elevate(8),
    maxHeight: '100%',
    // The close button and its margins.
    minHeight: 56,
  },
  close: {
    alignItems: 'center',
    backgroundColor: Colors.LIGHT_GREY,
    borderRadius: 16,
    height: 32,
    justifyContent: 'center',
    position: 'absolute',
    right: 12,
    top: 12,
    width: 32,
  },
});

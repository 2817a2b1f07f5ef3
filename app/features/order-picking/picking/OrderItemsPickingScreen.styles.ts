import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

const HEADER_HEIGHT = 60;

export const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  timer: { marginBottom: 4 },
  action: { bottom: 0, left: 0, padding: 20, position: 'absolute', right: 0 },
  // Over the sheets and the button. The header stays usable while a request runs.
  loader: {
    bottom: 0,
    left: 0,
    opacity: 0.5,
    position: 'absolute',
    right: 0,
    top: HEADER_HEIGHT,
    zIndex: 3,
  },
});

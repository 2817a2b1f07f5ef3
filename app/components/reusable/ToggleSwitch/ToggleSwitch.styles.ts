import { StyleSheet } from 'react-native';
import { Colors } from '@/components/theme/colors';

export const SLIDE_BY_DURATION = 200;

export const TEST_IDS = { THUMB: 'thumb' };

export const styles = StyleSheet.create({
  track: { backgroundColor: Colors.GREY_C, borderRadius: 12, height: 24, width: 40 },
  thumb: {
    backgroundColor: Colors.WHITE,
    borderRadius: 9,
    height: 18,
    position: 'absolute',
    top: 3,
    width: 18,
  },
});

import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Loader } from '@/components/reusable/Loader';
import { Colors } from '@/components/theme/colors';

export interface BusyOverlayProps {
  title?: string;
  style?: StyleProp<ViewStyle>;
}

/** A spinner on a veil that covers its parent and takes the taps. Draw it after what it is to cover. */
export const BusyOverlay = ({ title, style }: BusyOverlayProps) => (
  <Loader containerStyle={[styles.veil, style]} title={title} />
);

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill, backgroundColor: Colors.TRANSPARENT_BLUE_BACKGROUND },
});

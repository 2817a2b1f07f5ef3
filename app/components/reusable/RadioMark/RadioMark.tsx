import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';

export interface RadioMarkProps {
  isSelected: boolean;
  /** Colour of the ring and its dot when selected. */
  color: string;
  restColor?: string;
  /** Style of the ring. */
  style?: StyleProp<ViewStyle>;
}

/** Only shows the choice; the card or row around it takes the press. */
export const RadioMark = ({ isSelected, color, restColor = Colors.GREY_6, style }: RadioMarkProps) => (
  <View style={[styles.ring, { borderColor: isSelected ? color : restColor }, style]}>
    {isSelected && <View style={[styles.dot, { backgroundColor: color }]} />}
  </View>
);

const styles = StyleSheet.create({
  ring: { borderRadius: 10, borderWidth: 1.5, height: 20, padding: 2.5, width: 20 },
  dot: { borderRadius: 6, flex: 1 },
});

import { StyleSheet, View } from 'react-native';
import { Colors } from '@/components/theme/colors';

interface RadioMarkProps {
  isSelected: boolean;
  isDisabled?: boolean;
}

/** Only shows the choice; the card or row around it takes the press. */
export const RadioMark = ({ isSelected, isDisabled = false }: RadioMarkProps) => (
  <View style={[styles.ring, isSelected && styles.selected, isDisabled && styles.disabled]}>
    {isSelected && <View style={styles.dot} />}
  </View>
);

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    borderColor: Colors.GREY_6,
    borderRadius: 10,
    borderWidth: 2,
    height: 20,
    justifyContent: 'center',
    width: 20,
  },
  selected: { borderColor: Colors.RM_GREEN },
  disabled: { borderColor: Colors.SILVER },
  dot: { backgroundColor: Colors.RM_GREEN, borderRadius: 5, height: 10, width: 10 },
});

import { Text, TouchableOpacity, View } from 'react-native';
import { itemsListStyles as styles } from '@/components/reusable/ChooseVariant/ChooseVariant.styles';

export interface ItemsListProps {
  texts?: readonly string[];
  selectedIndex?: number;
  onPress?: (index: number) => void;
}

/** Texts of which one is picked. */
export const ItemsList = ({ texts = [], selectedIndex, onPress }: ItemsListProps) => (
  <View accessibilityRole="radiogroup" style={styles.list}>
    {texts.map((text, index) => {
      const isChosen = index === selectedIndex;
      return (
        <TouchableOpacity
          accessibilityLabel={text}
          accessibilityRole="radio"
          accessibilityState={{ checked: isChosen }}
          key={index}
          onPress={() => onPress?.(index)}
          style={styles.row}
        >
          <Text style={styles.text}>{text}</Text>
          <View style={[styles.ring, isChosen && styles.chosenRing]}>
            {isChosen && <View style={styles.dot} />}
          </View>
        </TouchableOpacity>
      );
    })}
  </View>
);

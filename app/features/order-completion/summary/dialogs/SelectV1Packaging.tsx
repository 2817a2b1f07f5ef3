import { ScrollView, Text, TouchableOpacity } from 'react-native';
import type { V1PackagingItem } from '../../types';
import type { DialogActions } from '../types';
import { styles } from './dialogs.styles';

interface SelectV1PackagingProps
  extends Pick<DialogActions, 'updateV1Packaging' | 'unselectedV1PackagingItems'> {
  selectedV1PackagingItem?: V1PackagingItem;
}

/** Offers the packaging material that the order doesn't have yet, and above it the one to be replaced. */
export function SelectV1Packaging({
  selectedV1PackagingItem: selected,
  unselectedV1PackagingItems,
  updateV1Packaging,
}: SelectV1PackagingProps) {
  const items = selected ? [selected, ...unselectedV1PackagingItems] : unselectedV1PackagingItems;
  return (
    <ScrollView style={styles.choices}>
      {items.map((item) => {
        const isSelected = item.barcode === selected?.barcode;
        return (
          <TouchableOpacity
            accessibilityRole="button"
            aria-selected={isSelected}
            key={item.barcode}
            onPress={() => updateV1Packaging(item, selected)}
            style={[styles.choice, isSelected && styles.chosen]}
          >
            <Text style={[styles.choiceText, isSelected && styles.chosenText]}>{item.type}</Text>
          </TouchableOpacity>
        );
      })}
    </ScrollView>
  );
}

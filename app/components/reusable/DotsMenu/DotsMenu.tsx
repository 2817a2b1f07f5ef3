import { type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { GenericList } from '@/components/reusable/GenericList';
import type { GenericListItem } from '@/components/reusable/GenericList/GenericList';
import { DotsIcon } from '@/components/theme/icons';

export interface DotsMenuProps {
  isOpen: boolean;
  onToggle: () => void;
  listItems: readonly GenericListItem[];
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/**
 * The menu in the corner of an item card. The card must be at least as high as the open menu, or the next
 * card covers the menu's last entries.
 */
export const DotsMenu = ({
  isOpen,
  onToggle,
  listItems,
  accessibilityLabel = 'Item menu',
  style,
  testID,
}: DotsMenuProps) => (
  <View pointerEvents="box-none" style={[styles.corner, style]}>
    <TouchableOpacity
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onToggle}
      style={styles.dots}
      testID={testID}
    >
      <DotsIcon />
    </TouchableOpacity>
    {isOpen && <GenericList listItems={listItems} />}
  </View>
);

const styles = StyleSheet.create({
  corner: { alignItems: 'flex-end', position: 'absolute', right: 4, top: 0 },
  dots: { alignItems: 'center', height: 40, justifyContent: 'center', width: 40 },
});

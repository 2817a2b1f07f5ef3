import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { GenericList } from '@/components/reusable/GenericList';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { DotsIcon } from '@/components/theme/icons';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';

interface TaskMenuProps {
  isOpen: boolean;
  onToggle: () => void;
  onEnterBarcode: () => void;
  onItemNotFound: () => void;
}

/** What the worker can do about an item that can't be scanned. */
export const TaskMenu = ({ isOpen, onToggle, onEnterBarcode, onItemNotFound }: TaskMenuProps) => (
  <View pointerEvents="box-none" style={styles.corner}>
    <TouchableOpacity
      accessibilityLabel="Item menu"
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onToggle}
      style={styles.dots}
      testID={RTV_TEST_IDS.RTV_TASK_LIST.DROPDOWN}
    >
      <DotsIcon />
    </TouchableOpacity>
    {isOpen && (
      <GenericList
        listItems={[
          { id: 'barcode', text: RTV_TEXTS.CARD.ENTER_BARCODE_MANUALLY, pressHandler: onEnterBarcode },
          {
            id: 'not-found',
            text: RTV_TEXTS.CARD.ITEM_NOT_FOUND,
            textColor: COLOR_TOKENS.SECONDARY.RED_1,
            pressHandler: onItemNotFound,
          },
        ]}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  // The card is high enough for the open menu.
  corner: { alignItems: 'flex-end', position: 'absolute', right: 4, top: 4 },
  dots: { alignItems: 'center', height: 40, justifyContent: 'center', width: 40 },
});

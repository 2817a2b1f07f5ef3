import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { GenericList } from '@/components/reusable/GenericList';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { DotsIcon } from '@/components/theme/icons';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';

export interface PickupItemMenuProps {
  showItemDropdown: boolean;
  setShowItemDropdown: (isOpen: boolean) => void;
  openEnterManualBarcodeFlow: () => void;
  openItemNotFoundPopup: () => void;
}

/** What the picker can do about an item that can't be scanned. */
export const PickupItemMenu = ({
  showItemDropdown: isOpen,
  setShowItemDropdown,
  ...menu
}: PickupItemMenuProps) => (
  <View pointerEvents="box-none" style={styles.corner}>
    <TouchableOpacity
      accessibilityLabel="Item menu"
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={() => setShowItemDropdown(!isOpen)}
      style={styles.dots}
    >
      <DotsIcon />
    </TouchableOpacity>
    {isOpen && (
      <GenericList
        listItems={[
          {
            id: 'barcode',
            text: REPLENISHMENT_FLOW_TEXTS.ENTER_BARCODE_MANUALLY,
            pressHandler: menu.openEnterManualBarcodeFlow,
          },
          {
            id: 'not-found',
            text: REPLENISHMENT_FLOW_TEXTS.ITEM_NOT_FOUND,
            textColor: COLOR_TOKENS.SECONDARY.RED_1,
            pressHandler: menu.openItemNotFoundPopup,
          },
        ]}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  // The card is high enough for the open menu.
  corner: { alignItems: 'flex-end', position: 'absolute', right: 4, top: 0 },
  dots: { alignItems: 'center', height: 40, justifyContent: 'center', width: 40 },
});

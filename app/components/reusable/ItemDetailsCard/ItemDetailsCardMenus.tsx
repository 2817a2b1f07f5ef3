import { type StyleProp, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { I18n } from '@/core/texts/cardTexts';
import { styles } from './ItemDetailsCard.styles';

const NO_OPEN_MENU = -1;

export interface ItemCardMenuProps {
  id?: string;
  /** Position in the list: this card's menu is open while `clickedMenuIndex` names it. */
  itemIndex?: number;
  clickedMenuIndex?: number;
  setClickedMenuIndex?: (index: number) => void;
  /** Either one shows the menu with one action. */
  showRemoveButton?: boolean;
  showToggleBtn?: boolean;
  /** Key of the card texts. */
  removeItemText?: string;
  onRemoveItem?: (id?: string) => void;
  /** Shows the menu with two actions. */
  showEnterBarCodeAndRemoveButton?: boolean;
  openManualBarcodeEntry?: () => void;
  enterBarcodeManualAlternateText?: string;
  itemCardThreeDotsContainerStyle?: StyleProp<ViewStyle>;
}

export function ItemCardMenus(props: ItemCardMenuProps) {
  return (
    <>
      {(props.showRemoveButton || props.showToggleBtn) && <OneActionMenu {...props} />}
      {props.showEnterBarCodeAndRemoveButton && <TwoActionMenu {...props} />}
    </>
  );
}

function useMenu({
  id,
  itemIndex,
  clickedMenuIndex,
  setClickedMenuIndex,
  onRemoveItem,
  openManualBarcodeEntry,
}: ItemCardMenuProps) {
  const isOpen = itemIndex !== undefined && clickedMenuIndex === itemIndex;
  const close = () => setClickedMenuIndex?.(NO_OPEN_MENU);
  return {
    isOpen,
    toggle: () => (isOpen ? close() : setClickedMenuIndex?.(itemIndex ?? NO_OPEN_MENU)),
    remove() {
      onRemoveItem?.(id);
      close();
    },
    enterManually() {
      openManualBarcodeEntry?.();
      close();
    },
  };
}

const removeLabel = (key?: string) => I18n.t(key || 'REMOVE_ITEM');

function OneActionMenu(props: ItemCardMenuProps) {
  const { isOpen, toggle, remove } = useMenu(props);
  return (
    <View style={[styles.menu, props.itemCardThreeDotsContainerStyle]}>
      <Dots isOpen={isOpen} onPress={toggle} />
      {isOpen && (
        <View style={styles.oneAction}>
          <TouchableOpacity
            accessibilityRole="menuitem"
            hitSlop={8}
            onPress={remove}
            style={styles.oneActionTouch}
            testID="removeBtnItemDetailCard"
          >
            <Text numberOfLines={1} style={styles.action}>
              {removeLabel(props.removeItemText)}
            </Text>
          </TouchableOpacity>
        </View>
      )}
    </View>
  );
}

function TwoActionMenu(props: ItemCardMenuProps) {
  const { isOpen, toggle, remove, enterManually } = useMenu(props);
  return (
    <View style={styles.menu}>
      <Dots isOpen={isOpen} onPress={toggle} />
      {isOpen && (
        <View style={styles.twoActions}>
          <TouchableOpacity
            accessibilityRole="menuitem"
            onPress={enterManually}
            style={styles.manualEntryTouch}
            testID="manualBarcodeEntryBtnItemDetailCard"
          >
            <Text numberOfLines={1} style={styles.action}>
              {props.enterBarcodeManualAlternateText || I18n.t('ENTER_BARCODE_MANUALLY')}
            </Text>
          </TouchableOpacity>
          <TouchableOpacity
            accessibilityRole="menuitem"
            onPress={remove}
            style={styles.removeTouch}
            testID="removeBtnItemDetailCard"
          >
            <Text numberOfLines={1} style={styles.redAction}>
              {removeLabel(props.removeItemText)}
            </Text>
          </TouchableOpacity>
        </View>
      )}
    </View>
  );
}

const Dots = ({ isOpen, onPress }: { isOpen: boolean; onPress: () => void }) => (
  <TouchableOpacity
    accessibilityLabel="Options"
    accessibilityRole="button"
    accessibilityState={{ expanded: isOpen }}
    hitSlop={8}
    onPress={onPress}
    style={styles.dots}
    testID="openRemoveTooltipItemDetailCard"
  >
    <View style={styles.dot} />
    <View style={styles.dot} />
    <View style={styles.dot} />
  </TouchableOpacity>
);

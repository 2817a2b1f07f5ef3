import { DotsMenu } from '@/components/reusable/DotsMenu';
import { COLOR_TOKENS } from '@/components/theme/colors';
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
  <DotsMenu
    isOpen={isOpen}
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
    onToggle={() => setShowItemDropdown(!isOpen)}
  />
);

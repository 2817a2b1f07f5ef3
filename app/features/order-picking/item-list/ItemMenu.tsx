import { DotsMenu } from '@/components/reusable/DotsMenu';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import type { PickingItem } from '@/orders/types';
import { PickingObjectNames } from '../analytics';
import { createPickingEvents, skuOf } from '../pickingEvents';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_LIST_TEXTS } from '../texts';

export interface ItemMenuProps {
  item: PickingItem;
  orderJobId: string;
  isOpen: boolean;
  /**
   * An expired unit of the item was scanned, and the store then disables the manual entry in the item's menu.
   */
  isManualEntryDisabled: boolean;
  isManualEntryHidden: boolean;
  onToggle: (itemId: string) => void;
  onEnterBarcode: () => void;
  onReportIssue: (item: PickingItem) => void;
}

const ids = ORDER_PICKING_TEST_IDS.ITEM_CARD_MENU_OPTIONS;

/** What a picker can do about an item that can't be scanned. */
export function ItemMenu({ item, orderJobId, isOpen, onToggle, ...menu }: ItemMenuProps) {
  const { logImpression } = createPickingEvents(orderJobId);

  // The two event names are swapped on purpose: the reports have always counted the choices that way.
  const onEnterBarcode = () => {
    if (menu.isManualEntryDisabled) {
      logImpression(PickingObjectNames.ENTER_BARCODE_MANUALLY, skuOf(item));
      return;
    }
    menu.onEnterBarcode();
    logImpression(PickingObjectNames.REPORT_ITEM_ISSUE_TOGGLE, skuOf(item));
    onToggle(item.itemId);
  };
  const onReportIssue = () => {
    menu.onReportIssue(item);
    logImpression(PickingObjectNames.ENTER_BARCODE_MANUALLY_TOGGLE, skuOf(item));
    onToggle(item.itemId);
  };

  const enterBarcode = {
    id: item.itemId,
    testId: ids.ENTER_BARCODE_MANUALLY,
    text: ORDER_PICKING_LIST_TEXTS.ENTER_BARCODE_MANUALLY,
    textColor: menu.isManualEntryDisabled ? Colors.GREY_E6 : undefined,
    pressHandler: onEnterBarcode,
  };
  const reportIssue = {
    id: item.itemId,
    testId: ids.REPORT_ISSUE,
    text: ORDER_PICKING_LIST_TEXTS.REPORT_ISSUE,
    textColor: COLOR_TOKENS.SECONDARY.RED_1,
    pressHandler: onReportIssue,
  };
  return (
    <DotsMenu
      isOpen={isOpen}
      listItems={menu.isManualEntryHidden ? [reportIssue] : [enterBarcode, reportIssue]}
      onToggle={() => onToggle(item.itemId)}
      testID={ORDER_PICKING_TEST_IDS.LOCATION_ITEM_LIST.DROPDOWN}
    />
  );
}

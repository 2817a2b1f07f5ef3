import { StyleSheet } from 'react-native';
import { DotsMenu } from '@/components/reusable/DotsMenu';
import { COLOR_TOKENS } from '@/components/theme/colors';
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
  <DotsMenu
    isOpen={isOpen}
    listItems={[
      { id: 'barcode', text: RTV_TEXTS.CARD.ENTER_BARCODE_MANUALLY, pressHandler: onEnterBarcode },
      {
        id: 'not-found',
        text: RTV_TEXTS.CARD.ITEM_NOT_FOUND,
        textColor: COLOR_TOKENS.SECONDARY.RED_1,
        pressHandler: onItemNotFound,
      },
    ]}
    onToggle={onToggle}
    style={styles.menu}
    testID={RTV_TEST_IDS.RTV_TASK_LIST.DROPDOWN}
  />
);

const styles = StyleSheet.create({ menu: { top: 4 } });

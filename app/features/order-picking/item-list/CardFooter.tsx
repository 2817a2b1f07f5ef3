import type { ReactNode } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Fonts } from '@/components/theme/fonts';
import { DoneIcon, RemoveIcon, UndoIcon } from '@/components/theme/icons';
import { ErrorMark } from '@/components/theme/illustrations';
import { format } from '@/core/utils/stringUtils';
import { ActiveOrderItemState, type PickingItem } from '@/orders/types';
import { getItemQty, getPickingItemQuantity } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_LIST_TEXTS } from '../texts';
import { styles } from './CardFooter.styles';

type OnItem = (item: PickingItem) => void;

export interface CardFooterProps {
  item: PickingItem;
  isPicker: boolean;
  isManager: boolean;
  onUndoScanHandler: OnItem;
  onConfirmItemForNonPicker: OnItem;
  onRemoveItemForNonPicker: OnItem;
  onUndoItemForNonPicker: OnItem;
}

interface ActionFooterItemProps {
  icon?: ReactNode;
  text?: string;
  onPress: () => void;
}

const ActionFooterItem = ({
  icon = <UndoIcon />,
  text = ORDER_PICKING_LIST_TEXTS.UNDO,
  onPress,
}: ActionFooterItemProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={onPress}
    style={styles.action}
    testID={ORDER_PICKING_TEST_IDS.LOCATION_ITEM_LIST.UNDO}
  >
    {icon}
    <Text style={styles.actionText}>{text}</Text>
  </TouchableOpacity>
);

/** How the line was settled, such as "2 / 2 qty picked". Both numbers are `units`. */
const Outcome = ({
  template,
  units,
  isRemoved = false,
}: {
  template: string;
  units: number;
  isRemoved?: boolean;
}) => (
  <View style={styles.outcome}>
    {isRemoved ? <ErrorMark height={15} width={15} /> : <DoneIcon height={15} width={15} />}
    <Text
      style={[styles.outcomeText, isRemoved && styles.removedText]}
      testID={ORDER_PICKING_TEST_IDS.CARD_FOOTER.QTY_PICKED}
    >
      {format(template, units, units)}
    </Text>
  </View>
);

function PickerFooter({ item, onUndoScanHandler }: CardFooterProps) {
  return (
    <>
      {item.hasapprovedByManager ? <View /> : <ActionFooterItem onPress={() => onUndoScanHandler(item)} />}
      <Outcome template={ORDER_PICKING_LIST_TEXTS.QUANTITY_PICKED} units={getItemQty(item.itemData)} />
    </>
  );
}

function OpenItemFooter({ item, isManager, ...handlers }: CardFooterProps) {
  return (
    <>
      <ActionFooterItem
        icon={<RemoveIcon />}
        onPress={() => handlers.onRemoveItemForNonPicker(item)}
        text={ORDER_PICKING_LIST_TEXTS.REMOVE_ITEM}
      />
      {!isManager && (
        <ReusableButton
          customStyles={styles.confirm}
          onPress={() => handlers.onConfirmItemForNonPicker(item)}
          testId={ORDER_PICKING_TEST_IDS.CARD_FOOTER.CONFIRM_ITEM}
          textSize={Fonts.Size.Normal}
          title={ORDER_PICKING_LIST_TEXTS.CONFIRM_ITEM}
        />
      )}
    </>
  );
}

function SettledItemFooter({ item, isManager, onUndoItemForNonPicker }: CardFooterProps) {
  const isRemoved = item.state === ActiveOrderItemState.REMOVED;
  const { REMOVED, CONFIRMED } = ORDER_PICKING_LIST_TEXTS;
  return (
    <>
      <ActionFooterItem onPress={() => onUndoItemForNonPicker(item)} />
      <Outcome
        isRemoved={isRemoved}
        template={isRemoved ? REMOVED : CONFIRMED}
        units={getPickingItemQuantity(item.itemData, isManager)}
      />
    </>
  );
}

/** What can be done about a line by hand, and how it was settled. */
export function CardFooter(props: CardFooterProps) {
  const { item, isPicker } = props;
  if (!isPicker && item.state === ActiveOrderItemState.REPLACED) return null;
  const Content = isPicker
    ? PickerFooter
    : item.state === ActiveOrderItemState.INIT
      ? OpenItemFooter
      : SettledItemFooter;
  return (
    <View style={styles.footer}>
      <Content {...props} />
    </View>
  );
}

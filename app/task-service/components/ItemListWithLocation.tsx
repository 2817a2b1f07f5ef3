import { FlatList, type ListRenderItemInfo, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { ItemDetailsCard, type ItemDetailsCardProps } from '@/components/reusable/ItemDetailsCard';
import { withoutNulls } from '@/core/utils/received';
import type { ScannedItemLocationGroup } from '@/features/putaway/types';
import { PutAwayModalType } from '@/features/putaway/types';
import type { LoaderTask } from '../tasks/taskTypes';
import { styles } from './ItemListWithLocation.styles';
import { type CardItem, describeItem, describeTask } from './itemCardRules';

/** Takes the props of `ItemDetailsCard` too. They override what the cards show of the items. */
export interface ItemListWithLocationProps extends Omit<ItemDetailsCardProps, 'children' | 'style'> {
  scannedItemsByLocationId?: readonly ScannedItemLocationGroup[];
  itemList?: readonly CardItem[];
  taskList?: readonly LoaderTask[];
  modalType?: PutAwayModalType;
  /** Puts a dot before each location id, in colours for a dark background. */
  showCircleWithLocationId?: boolean;
  customLocationIdStyle?: StyleProp<ViewStyle>;
  customItemCardSpacing?: StyleProp<ViewStyle>;
}

type Row = { locationId: string } | { card: ItemDetailsCardProps };

function describeUnits(item: CardItem, modalType?: PutAwayModalType): ItemDetailsCardProps {
  const { damaged = 0, pilferage = 0 } = withoutNulls(item.primary_location);
  return {
    ...describeItem(item),
    itemCount: modalType === PutAwayModalType.SKIPPED ? damaged + pilferage : item.total_quantity,
    pricePerUnit: item.price,
    mfgDate: item.expiry_date,
  };
}

function toRows(props: ItemListWithLocationProps): Row[] {
  const { scannedItemsByLocationId: groups = [], itemList = [], taskList = [], modalType } = props;
  const toCard = (item: CardItem): Row => ({ card: describeUnits(item, modalType) });
  if (groups.length > 0) {
    return groups.flatMap(({ locationId, data }) => [{ locationId }, ...data.map(toCard)]);
  }
  if (itemList.length > 0) return itemList.map(toCard);
  return taskList.map((task) => ({ card: describeTask(task) }));
}

/** Items by the bin that they go to, or plain items, or the items of tasks: the first of these that has any. */
export function ItemListWithLocation(props: ItemListWithLocationProps) {
  const {
    scannedItemsByLocationId: _groups,
    itemList: _items,
    taskList: _tasks,
    modalType: _modalType,
    showCircleWithLocationId = false,
    customLocationIdStyle,
    customItemCardSpacing,
    ...cardProps
  } = props;
  const renderRow = ({ item: row }: ListRenderItemInfo<Row>) =>
    'card' in row ? (
      <ItemDetailsCard applyBorder showQuantity {...row.card} style={customItemCardSpacing} {...cardProps} />
    ) : (
      <View style={[styles.location, customLocationIdStyle]}>
        {showCircleWithLocationId && <View style={styles.dot} />}
        <Text
          accessibilityRole="header"
          style={[styles.locationId, showCircleWithLocationId && styles.locationIdOnDark]}
        >
          {row.locationId}
        </Text>
      </View>
    );
  return (
    <FlatList
      data={toRows(props)}
      initialNumToRender={6}
      keyExtractor={(_row, index) => String(index)}
      maxToRenderPerBatch={6}
      renderItem={renderRow}
      windowSize={5}
    />
  );
}

import { FlatList, type ListRenderItemInfo, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { ScannedItemLocationGroup } from '@/core/utils/commonUtils';
import { withoutNulls } from '@/core/utils/received';
import { ItemDetailsCard, type ItemDetailsCardProps } from '@/features/loader/components/ItemDetailsCard';
import { isFreebieItem } from '@/features/loader/qcRules';
import { getQcAggregate, getTaskItems } from '@/features/loader/taskRecords';
import { getFormattedSkuId } from '@/features/loader/taskRules';
import type { LoaderTask, LoaderTaskItem } from '@/features/loader/taskTypes';
import { PutAwayModalType } from '../types';
import { styles } from './ItemListWithLocation.styles';

type Item = LoaderTaskItem & { copyFromSkuId?: string };

/** Everything else that a card takes goes over what the list says. */
export interface ItemListWithLocationProps extends Omit<ItemDetailsCardProps, 'children' | 'style'> {
  scannedItemsByLocationId?: readonly ScannedItemLocationGroup[];
  itemList?: readonly Item[];
  taskList?: readonly LoaderTask[];
  modalType?: PutAwayModalType;
  /** For a dark ground. */
  showCircleWithLocationId?: boolean;
  customLocationIdStyle?: StyleProp<ViewStyle>;
  customItemCardSpacing?: StyleProp<ViewStyle>;
}

type Row = { locationId: string } | { card: ItemDetailsCardProps };

const describe = (item: Item): ItemDetailsCardProps => ({
  id: item.sku_id,
  title: item.name,
  imgUrl: item.images,
  description: getFormattedSkuId(item.copyFromSkuId || item.sku_id),
  weight: item.variant,
  freebieTag: isFreebieItem(item),
});

function describeUnits(item: Item, modalType?: PutAwayModalType): ItemDetailsCardProps {
  const { damaged = 0, pilferage = 0 } = withoutNulls(item.primary_location);
  return {
    ...describe(item),
    itemCount: modalType === PutAwayModalType.SKIPPED ? damaged + pilferage : item.total_quantity,
    pricePerUnit: item.price,
    mfgDate: item.expiry_date,
  };
}

const describeTask = (task: LoaderTask): ItemDetailsCardProps[] =>
  getTaskItems(task)
    .slice(0, 1)
    .map((item) => ({
      ...describe(item),
      itemCount: getQcAggregate(task).total_quantity,
      hideMRP: true,
      wrapper: styles.lowCard,
    }));

function toRows(props: ItemListWithLocationProps): Row[] {
  const { scannedItemsByLocationId: groups = [], itemList = [], taskList = [], modalType } = props;
  const toCard = (item: Item): Row => ({ card: describeUnits(item, modalType) });
  if (groups.length > 0) {
    return groups.flatMap(({ locationId, data }) => [{ locationId }, ...data.map(toCard)]);
  }
  if (itemList.length > 0) return itemList.map(toCard);
  return taskList.flatMap(describeTask).map((card) => ({ card }));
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
    />
  );
}

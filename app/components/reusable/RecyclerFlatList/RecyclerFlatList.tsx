import type { ListRenderItemInfo } from '@shopify/flash-list';
import { type ReactElement, type ReactNode, useCallback, useState } from 'react';
import { Dimensions, type ScrollViewProps, View } from 'react-native';
import { RecyclingList } from './RecyclingList';

export interface RecyclerFlatListProps<Item> {
  dataList: readonly Item[];
  keyExtractor: (item: Item) => string;
  /** Keep it the same between drawings: a row is then drawn again only when its record was replaced. */
  renderItem: (row: { item: Item; index: number }) => ReactNode;
  cardHeight: number;
  paddingToRemoveFromWidth?: number;
  refreshControl?: ScrollViewProps['refreshControl'];
  decelerationRate?: number;
  renderFooter?: () => ReactElement | null;
}

/** A long list of rows of one height, of which only those in sight are drawn. Without rows it draws nothing. */
export function RecyclerFlatList<Item>({
  dataList,
  keyExtractor,
  renderItem,
  cardHeight,
  paddingToRemoveFromWidth = 0,
  refreshControl,
  decelerationRate,
  renderFooter,
}: RecyclerFlatListProps<Item>) {
  const [windowWidth] = useState(() => Dimensions.get('window').width);
  const width = windowWidth - paddingToRemoveFromWidth;
  const renderRow = useCallback(
    ({ item, index }: ListRenderItemInfo<Item>) => (
      <View style={{ height: cardHeight, overflow: 'hidden', width }}>{renderItem({ item, index })}</View>
    ),
    [renderItem, cardHeight, width],
  );
  if (dataList.length === 0) return null;
  return (
    <RecyclingList
      ListFooterComponent={renderFooter}
      data={dataList}
      decelerationRate={decelerationRate}
      keyExtractor={keyExtractor}
      refreshControl={refreshControl}
      renderItem={renderRow}
    />
  );
}

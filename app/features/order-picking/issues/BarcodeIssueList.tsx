import { memo, useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import type { PickingItem } from '@/orders/types';
import { isItemOpen } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';
import { orderLineCard } from './orderLineCard';

const TEST_ID = ORDER_PICKING_TEST_IDS.REPORT_BARCODE_ISSUE;

interface LineProps {
  line: PickingItem;
  isSelected: boolean;
  onSelect: (itemId: string) => void;
}

const Line = memo(({ line, isSelected, onSelect }: LineProps) => (
  <View style={[styles.line, isSelected && styles.selected]} testID={TEST_ID.ORDER_ITEM}>
    <ItemCard
      {...orderLineCard(line.itemData)}
      enableShadow
      extraStyles={styles.card}
      imageStyle={styles.image}
      onPressHandler={() => onSelect(line.itemId)}
    />
  </View>
));

const keyExtractor = ({ itemId }: PickingItem) => itemId;

interface BarcodeIssueListProps {
  updatedItemList: readonly PickingItem[];
  onReportBarcodeIssue: (line: PickingItem) => void;
}

/** Lets the picker choose the line whose barcode doesn't scan. */
export function BarcodeIssueList({ updatedItemList, onReportBarcodeIssue }: BarcodeIssueListProps) {
  const [selectedId, setSelectedId] = useState('');
  const lines = useMemo(() => updatedItemList.filter(isItemOpen), [updatedItemList]);
  const selected = lines.find(({ itemId }) => itemId === selectedId);
  const renderItem = useCallback(
    ({ item }: { item: PickingItem }) => (
      <Line isSelected={item.itemId === selectedId} line={item} onSelect={setSelectedId} />
    ),
    [selectedId],
  );
  return (
    <View style={styles.screen} testID={TEST_ID.SELECT_BARCODE_ISSUE_ITEMS}>
      <RecyclingList
        contentContainerStyle={styles.list}
        data={lines}
        keyExtractor={keyExtractor}
        renderItem={renderItem}
      />
      <ReusableButton
        customStyles={styles.button}
        onPress={() => selected && onReportBarcodeIssue(selected)}
        testId={TEST_ID.REPORT_BARCODE_ISSUE_CTA}
        title={ORDER_PICKING_TEXTS.REPORT_BARCODE_ISSUE}
        {...greyedOut(!selected)}
      />
    </View>
  );
}

const FRAME = 3;

const styles = StyleSheet.create({
  screen: { ...StyleSheet.absoluteFill, backgroundColor: Colors.DarkBlue },
  list: { padding: 16 - FRAME },
  line: { borderColor: 'transparent', borderRadius: 14, borderWidth: FRAME, marginBottom: 10 },
  selected: { borderColor: Colors.ORANGE_PRIMARY },
  card: { alignItems: 'stretch' },
  image: { height: 143, width: 120 },
  button: { margin: 16 },
});

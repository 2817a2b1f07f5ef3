import { FlatList, StyleSheet, View } from 'react-native';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { useRowInSight } from '@/components/reusable/useRowInSight';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import type { SalesReturnItem } from '../types';
import { LocationItemCard } from './LocationItemCard';

interface LocationItemListProps {
  list: SalesReturnItem[];
  /** Where the item stands that was taken back last; -1 if nowhere. */
  latestIndex: number;
  isInwardingFlowEnabled: boolean;
}

/** The list is hidden while an item is in hand. When it returns, it shows the item taken back last. */
function LocationItemList({ list, latestIndex, isInwardingFlowEnabled }: LocationItemListProps) {
  const latestInSight = useRowInSight(list, latestIndex);
  return (
    <FlatList
      contentContainerStyle={styles.content}
      data={list}
      keyExtractor={({ itemId }, index) => `${itemId}-${index}`}
      renderItem={({ item }) => (
        <LocationItemCard hideZoomImage isElectronicItem={isInwardingFlowEnabled} item={item} />
      )}
      style={styles.list}
      testID={SALES_RETURN_TEST_IDS.LOCATION_LIST.MAIN}
      {...latestInSight}
    />
  );
}

interface PickingContainerProps {
  salesReturnItemList: SalesReturnItem[];
  latestIndex: number;
  isInwardingFlowEnabled: boolean;
  isCompleting: boolean;
  completeJobHandler: () => void;
}

/** What was taken back, and the button that ends the return. */
export function PickingContainer(props: PickingContainerProps) {
  const { salesReturnItemList, isInwardingFlowEnabled, isCompleting, completeJobHandler } = props;
  if (salesReturnItemList.length === 0) return null;
  return (
    <>
      <LocationItemList
        isInwardingFlowEnabled={isInwardingFlowEnabled}
        latestIndex={props.latestIndex}
        list={salesReturnItemList}
      />
      <View style={styles.footer}>
        <ReusableButton
          isLoading={isCompleting}
          onPress={completeJobHandler}
          title={isInwardingFlowEnabled ? TEXTS.COMPLETE_AND_GENERATE_OTP : TEXTS.FINISH_SALES_RETURN}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { gap: 12, padding: 12 },
  footer: { padding: 12 },
});

import { FlatList, StyleSheet, View } from 'react-native';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { SALES_RETURN_TEST_IDS } from '../testIds';
import { TEXTS } from '../texts';
import type { SalesReturnItem } from '../types';
import { LocationItemCard } from './LocationItemCard';

interface LocationItemListProps {
  list: SalesReturnItem[];
  isInwardingFlowEnabled: boolean;
}

const LocationItemList = ({ list, isInwardingFlowEnabled }: LocationItemListProps) => (
  <FlatList
    contentContainerStyle={styles.content}
    data={list}
    keyExtractor={({ itemId }, index) => `${itemId}-${index}`}
    renderItem={({ item }) => (
      <LocationItemCard hideZoomImage isElectronicItem={isInwardingFlowEnabled} item={item} />
    )}
    style={styles.list}
    testID={SALES_RETURN_TEST_IDS.LOCATION_LIST.MAIN}
  />
);

interface PickingContainerProps {
  salesReturnItemList: SalesReturnItem[];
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
      <LocationItemList isInwardingFlowEnabled={isInwardingFlowEnabled} list={salesReturnItemList} />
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

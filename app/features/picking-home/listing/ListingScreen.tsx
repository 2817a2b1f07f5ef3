import type { FlashListRef } from '@shopify/flash-list';
import { memo, useCallback } from 'react';
import { ActivityIndicator, TouchableOpacity, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { useScrollToTop } from '@/components/reusable/useScrollToTop';
import { Colors } from '@/components/theme/colors';
import { RefreshIcon } from '@/components/theme/icons';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { OrderJobCard } from '@/orders/components/OrderJobCard';
import { OrderSearch } from '@/orders/components/OrderSearch';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import type { OrderJobGroup, PickerOrderJob } from '@/orders/types';
import { styles } from './ListingScreen.styles';
import { useListingScreenViewController } from './useListingScreenViewController';

interface RowProps {
  order: PickerOrderJob;
  jobGroup: Partial<OrderJobGroup>;
  onPress: (order: PickerOrderJob) => void;
}

/** Shows the order's current state. An order that has just left the active jobs is shown as it was. */
const OrderRow = memo(({ order, jobGroup, onPress }: RowProps) => {
  const current = useSelectorWrapper(({ Picking }) =>
    Picking.activeJobs.find(({ orderJobId }) => orderJobId === order.orderJobId),
  );
  return <OrderJobCard item={current ?? order} jobGroup={jobGroup} onItemPress={onPress} />;
});

const keyExtractor = (order: PickerOrderJob) => order.orderJobId;

interface RefreshProps {
  isRefreshing: boolean;
  onPress: () => void;
}

const RefreshButton = ({ isRefreshing, onPress }: RefreshProps) => (
  <TouchableOpacity
    accessibilityLabel="Refresh"
    accessibilityRole="button"
    onPress={onPress}
    style={styles.refresh}
  >
    {isRefreshing ? <ActivityIndicator color={Colors.WHITE} /> : <RefreshIcon />}
  </TouchableOpacity>
);

/** The active orders of one group. */
export function ListingScreen() {
  const { jobGroup, filteredJobs, onItemSelect, ...listing } = useListingScreenViewController();
  const list = useScrollToTop<FlashListRef<PickerOrderJob>>(listing.searchedFor);
  const renderOrder = useCallback(
    ({ item }: { item: PickerOrderJob }) => (
      <OrderRow jobGroup={jobGroup} onPress={onItemSelect} order={item} />
    ),
    [jobGroup, onItemSelect],
  );
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<RefreshButton isRefreshing={listing.isRefreshing} onPress={listing.fetchJobs} />}
        action2Type={listing.showRefreshCta ? ActionType.CHILDREN : ActionType.NONE}
        onAction1={listing.goBack}
        title={jobGroup.jobStateDesc}
      />
      <OrderSearch
        buttonTestID={PICKING_TEST_IDS.LISTING_SCREEN.SEARCH_BTN}
        onChange={listing.onSearch}
        onSearch={listing.onSearchPress}
      />
      {listing.isWaiting ? (
        <View style={styles.waiting}>
          <AwaitedData titleColor={Colors.DarkBlue} tryAgain={listing.tryAgain} />
        </View>
      ) : (
        <RecyclingList
          contentContainerStyle={styles.list}
          data={filteredJobs}
          keyboardShouldPersistTaps="handled"
          keyExtractor={keyExtractor}
          ref={list}
          renderItem={renderOrder}
        />
      )}
    </View>
  );
}

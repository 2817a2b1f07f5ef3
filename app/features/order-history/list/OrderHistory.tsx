import { TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { LineIcon } from '@/components/theme/icons';
import { OrderSearch } from '@/orders/components/OrderSearch';
import { ORDER_HISTORY_TEST_IDS, ORDER_HISTORY_TEXTS } from '../texts';
import { OrderDashboardList } from './OrderDashboardList';
import { styles } from './OrderHistory.styles';
import { OrderHistoryDropdown } from './OrderHistoryDropdown';
import { OrderHistoryFilterContainer } from './OrderHistoryFilterContainer';
import { useOrderHistoryDashboardController } from './useOrderHistoryDashboardController';

const FilterButton = ({ onPress }: { onPress: () => void }) => (
  <TouchableOpacity
    accessibilityLabel="Filters"
    accessibilityRole="button"
    onPress={onPress}
    style={styles.headerButton}
    testID={ORDER_HISTORY_TEST_IDS.FILTER_ICON_BUTTON}
  >
    <LineIcon color={Colors.WHITE} height={22} path="M4 5h16l-6 7.5V19l-4-2v-4.5z" width={22} />
  </TouchableOpacity>
);

/** The store's past orders. */
export function OrderHistory() {
  const history = useOrderHistoryDashboardController();
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        action2CustomUI={<FilterButton onPress={history.toggleFilterSheet} />}
        action2Type={ActionType.CHILDREN}
        hideShadow
        onAction1={history.goBack}
        title={ORDER_HISTORY_TEXTS.ORDER_HISTORY}
      />
      <OrderSearch
        buttonTestID={ORDER_HISTORY_TEST_IDS.ORDER_SEARCH_ACTION}
        inputTestID={ORDER_HISTORY_TEST_IDS.ORDER_SEARCH_INPUT}
        isDisabled={history.isOrderSearchActionDisabled}
        onChange={history.updateSearch}
        onSearch={history.searchAction}
      />
      <OrderHistoryDropdown
        choice={history.dropdownFilter}
        isDisabled={history.dropdownDisabled}
        jobStates={history.jobStates}
        onChoose={history.setDropdownFilter}
      />
      <OrderDashboardList
        currentPage={history.currentPage}
        hidePager={history.dropdownDisabled}
        hasFailed={history.hasFailed}
        isLoading={history.isLoading}
        isOrderHistoryData={history.isOrderHistoryData}
        isRefreshing={history.isRefreshing}
        onPress={history.navigateToOrderHistoryDetails}
        orders={history.filteredJobs}
        refresh={history.refresh}
        totalPages={history.totalPages}
        tryAgain={history.tryAgain}
        updateCurrentPage={history.updateCurrentPage}
      />
      <OrderHistoryFilterContainer
        currentFilter={history.currentFilter}
        isOpen={history.filterSheet}
        onClose={history.toggleFilterSheet}
        storeInfo={history.storeInfo}
        updateDate={history.updateDate}
        updateFilter={history.updateFilter}
        updateStoreId={history.updateStoreId}
      />
    </View>
  );
}

import { TouchableOpacity, View } from 'react-native';
import { DebouncedSearchBar } from '@/components/reusable/DebouncedSearchBar';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { LineIcon, SearchIcon } from '@/components/theme/icons';
import { ORDER_HISTORY_TEST_IDS, ORDER_HISTORY_TEXTS } from '../orderHistoryTexts';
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

interface SearchProps {
  updateSearch: (text: string) => void;
  searchAction: () => void;
  isDisabled: boolean;
}

const OrderSearch = ({ updateSearch, searchAction, isDisabled }: SearchProps) => (
  <View style={styles.search}>
    <DebouncedSearchBar
      inputStyle={styles.searchText}
      performSearch={updateSearch}
      placeHolderText={ORDER_HISTORY_TEXTS.SEARCH_BY_ORDER_ID}
      testID={ORDER_HISTORY_TEST_IDS.ORDER_SEARCH_INPUT}
    />
    <TouchableOpacity
      accessibilityLabel="Search"
      accessibilityRole="button"
      disabled={isDisabled}
      onPress={searchAction}
      style={[styles.searchButton, isDisabled && styles.disabled]}
      testID={ORDER_HISTORY_TEST_IDS.ORDER_SEARCH_ACTION}
    >
      <SearchIcon />
    </TouchableOpacity>
  </View>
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
        isDisabled={history.isOrderSearchActionDisabled}
        searchAction={history.searchAction}
        updateSearch={history.updateSearch}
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
        isLoading={history.isLoading}
        isOrderHistoryData={history.isOrderHistoryData}
        onPress={history.navigateToOrderHistoryDetails}
        orders={history.filteredJobs}
        refresh={history.refresh}
        totalPages={history.totalPages}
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

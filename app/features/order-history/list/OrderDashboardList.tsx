import { memo, useCallback } from 'react';
import { FlatList, Text, TouchableOpacity, View } from 'react-native';
import { FailedToLoadListView } from '@/components/reusable/FailedToLoadListView';
import { Loader } from '@/components/reusable/Loader';
import { Colors } from '@/components/theme/colors';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { format } from '@/core/utils/stringUtils';
import { OrderJobCard } from '@/orders/components/OrderJobCard';
import type { OrderHistoryEntry } from '@/orders/types';
import { RefreshControl } from '@/platform/RefreshControl';
import { ORDER_HISTORY_LIST_WINDOW_SIZE } from '../constants';
import { getPackagingQr, getRenderPaginationButtons } from '../orderHistoryRules';
import { ORDER_HISTORY_TEXTS } from '../texts';
import { styles } from './OrderHistory.styles';

interface PagerProps {
  currentPage: number;
  totalPages: number;
  updateCurrentPage: (page: number) => void;
}

const Pager = memo(function Pager({ currentPage, totalPages, updateCurrentPage }: PagerProps) {
  const buttons = getRenderPaginationButtons(currentPage, totalPages);
  return (
    <View style={styles.pager}>
      {buttons.map(({ title, page }, index) => {
        const isCurrent = page === currentPage;
        return (
          <TouchableOpacity
            accessibilityRole="button"
            aria-selected={isCurrent}
            key={title}
            onPress={() => updateCurrentPage(page)}
            style={[
              styles.pageButton,
              index === 0 && styles.leftEnd,
              index === buttons.length - 1 && styles.rightEnd,
            ]}
          >
            <Text style={[styles.pageText, isCurrent && styles.chosenText]}>{title}</Text>
          </TouchableOpacity>
        );
      })}
    </View>
  );
});

interface Props extends PagerProps {
  orders: OrderHistoryEntry[];
  isOrderHistoryData: boolean;
  isLoading: boolean;
  /** The list couldn't be fetched, so an empty one doesn't mean that there are no orders. */
  hasFailed: boolean;
  /** Asks for the same page or order once more. */
  tryAgain: () => void;
  hidePager: boolean;
  isRefreshing: boolean;
  refresh: () => void;
  onPress: (order: OrderHistoryEntry) => void;
}

export function OrderDashboardList({
  orders,
  isOrderHistoryData,
  onPress,
  refresh,
  tryAgain,
  ...list
}: Props) {
  const renderOrder = useCallback(
    ({ item }: { item: OrderHistoryEntry }) => {
      const code = getPackagingQr(item);
      return (
        <OrderJobCard
          isOrderHistoryData={isOrderHistoryData}
          item={item}
          onItemPress={onPress}
          packagingQr={code && format(ORDER_HISTORY_TEXTS.QR_CODE, code)}
        />
      );
    },
    [isOrderHistoryData, onPress],
  );
  return (
    <>
      <FlatList
        contentContainerStyle={styles.listContent}
        data={orders}
        initialNumToRender={4}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ orderJobId }) => orderJobId}
        ListEmptyComponent={
          list.isLoading ? (
            <Loader containerStyle={styles.waiting} loaderColor={Colors.DARK_GREY} />
          ) : list.hasFailed ? (
            <FailedToLoadListView
              buttonTitle={BUTTON_TEXTS.TRY_AGAIN}
              onPress={tryAgain}
              title={ERROR_TEXTS.SOMETHING_WENT_WRONG}
              titleColor={Colors.DarkBlue}
            />
          ) : (
            <Text style={styles.empty}>{ORDER_HISTORY_TEXTS.NO_INSTITUTION}</Text>
          )
        }
        maxToRenderPerBatch={6}
        refreshControl={<RefreshControl onRefresh={refresh} refreshing={list.isRefreshing} />}
        removeClippedSubviews
        renderItem={renderOrder}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        windowSize={ORDER_HISTORY_LIST_WINDOW_SIZE}
      />
      {orders.length > 0 && !list.hidePager && (
        <Pager
          currentPage={list.currentPage}
          totalPages={list.totalPages}
          updateCurrentPage={list.updateCurrentPage}
        />
      )}
    </>
  );
}

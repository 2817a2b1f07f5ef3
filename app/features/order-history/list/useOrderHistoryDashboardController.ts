import { useCallback, useMemo, useRef, useState } from 'react';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import dayjs from '@/core/utils/dayjs';
import { useRunOnce } from '@/core/utils/timerHooks';
import type { OrderHistoryEntry, StoredHistoryFilters } from '@/orders/types';
import { OrderHistoryObjectNames } from '../analytics';
import { getCurrentHistoryFilters, HISTORY_DATE } from '../constants';
import { isSearchButtonDisabled, JOB_STATES } from '../orderHistoryRules';
import { fetchHistory, fetchJobStates, getOrderHistoryByID } from '../orderHistoryService';
import { updateOrderHistory } from '../orderHistorySlice';

export const FILTER_DATE_KEYS = { FROM_DATE: 'fromDate', TO_DATE: 'toDate' } as const;
export type FilterDateKey = (typeof FILTER_DATE_KEYS)[keyof typeof FILTER_DATE_KEYS];

const recordSearch = (eventName: string, searchText: string) =>
  recordNREvent({
    eventName,
    searchText: searchText || '-',
    screen: ScreenNamesForInstrumentation.ORDER_HISTORY_NEW,
  });

/** What the history shows: a page of the store's orders, or the one order that was searched for. */
function useHistoryPage() {
  const dispatch = useDispatchWrapper();
  const { history, filters, totalPages } = useSelectorWrapper(({ Picking }) => Picking.orderHistory);
  const [foundId, setFoundId] = useState<string>();
  const wantedId = useRef<string>(undefined);
  const { fetch, isLoading, isRefreshing, hasFailed } = useFetchOnFocus(
    async (live, reason) => {
      const isPoll = reason === 'poll';
      const orderJobId = wantedId.current;
      const outcome = await dispatch(
        orderJobId === undefined ? fetchHistory(isPoll) : getOrderHistoryByID(orderJobId, isPoll),
      );
      if (outcome === null) return null;
      live(setFoundId)(orderJobId);
      // If a search is refused, that is its answer: there is no such order.
      return orderJobId === undefined ? outcome : {};
    },
    // A new `filters` object fetches its page, even if its values are the same.
    { subject: filters, hasRetry: true, isKept: true },
  );

  return {
    history,
    filters,
    totalPages,
    isLoading,
    isRefreshing,
    hasFailed,
    isSearched: foundId !== undefined,
    /** Shows a page of the list, also in place of a search's result. */
    showPage: useCallback(
      (wanted: StoredHistoryFilters) => {
        wantedId.current = undefined;
        setFoundId(undefined);
        dispatch(updateOrderHistory({ filters: { ...wanted }, history: [] }));
      },
      [dispatch],
    ),
    search: useCallback(
      (orderJobId: string) => {
        wantedId.current = orderJobId;
        return fetch('change');
      },
      [fetch],
    ),
    tryAgain: () => fetch(),
    refresh: useCallback(() => {
      wantedId.current = foundId;
      fetch();
    }, [fetch, foundId]),
  };
}

/** The filter sheet's own copy of the filters: they count once they are applied. */
function useFilterSheet(filters: StoredHistoryFilters, apply: (filters: StoredHistoryFilters) => void) {
  const [isOpen, setIsOpen] = useState(false);
  const [currentFilter, setCurrentFilter] = useState(filters);
  const toggleFilterSheet = useCallback(() => setIsOpen((wasOpen) => !wasOpen), []);
  return {
    filterSheet: isOpen,
    toggleFilterSheet,
    currentFilter: useMemo(() => getCurrentHistoryFilters(currentFilter), [currentFilter]),
    updateDate: (date: Date, key: FilterDateKey) =>
      setCurrentFilter((filter) => ({ ...filter, [key]: dayjs(date).format(HISTORY_DATE) })),
    updateStoreId: (storeId: string, isTicked: boolean) =>
      setCurrentFilter((filter) => ({
        ...filter,
        storeIds: isTicked
          ? [...filter.storeIds, storeId]
          : filter.storeIds.filter((ticked) => ticked !== storeId),
      })),
    updateFilter: () => {
      apply({ ...currentFilter, page: 0 });
      setIsOpen(false);
    },
  };
}

export function useOrderHistoryDashboardController() {
  const dispatch = useDispatchWrapper();
  const navigation = useNavigationWrapper();
  const goBack = useClose();
  const jobStates = useSelectorWrapper(({ Picking }) => Picking.orderHistory.jobStates);
  const storeInfo = useSelectorWrapper(({ Auth }) => Auth.storeInfo);
  const userId = useSelectorWrapper(({ Auth }) => Auth.user?.id);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const { history, filters, isSearched, showPage, search, refresh, ...page } = useHistoryPage();
  const sheet = useFilterSheet(filters, showPage);
  const [dropdownFilter, setDropdownFilter] = useState(JOB_STATES.ALL);
  const [orderSearch, setOrderSearch] = useState('');
  const searching = useRef<string>(undefined);

  const recordEvent = useCallback(
    (objectName: string, context: unknown, further?: object) =>
      createScreenEvents(ScreenNamesForInstrumentation.ORDER_HISTORY_NEW, String(context || '-'), {
        userId,
        storeId,
      }).logImpression(objectName, further),
    [userId, storeId],
  );

  useFetchOnFocus((_live, reason) => dispatch(fetchJobStates(reason === 'poll')), { isKept: true });
  useRunOnce(() => {
    recordEvent(OrderHistoryObjectNames.HISTORY_PAGE_IMPRESSION, userId);
  });

  const showsAll = isSearched || dropdownFilter === JOB_STATES.ALL;
  const filteredJobs = useMemo(
    () => (showsAll ? history : history.filter(({ state }) => state === dropdownFilter)),
    [history, showsAll, dropdownFilter],
  );

  const updateSearch = useCallback(
    (text: string) => {
      setOrderSearch(text);
      if (text) return;
      if (isSearched) showPage(filters);
      else refresh();
      recordSearch(NR_EVENT_NAMES.ORDER_HISTORY_CLEAR_SEARCH_AND_FETCH_FRESH_LIST, text);
    },
    [isSearched, showPage, filters, refresh],
  );

  const searchAction = async () => {
    if (searching.current === orderSearch) return;
    searching.current = orderSearch;
    recordSearch(NR_EVENT_NAMES.ORDER_HISTORY_SEARCH_VALUE, orderSearch);
    await search(orderSearch);
    searching.current = undefined;
  };

  return {
    ...page,
    ...sheet,
    filteredJobs,
    jobStates,
    dropdownFilter,
    setDropdownFilter,
    /** The order that was searched for is shown whatever its state. */
    dropdownDisabled: isSearched,
    isOrderHistoryData: !isSearched,
    updateSearch,
    searchAction,
    isOrderSearchActionDisabled: isSearchButtonDisabled(orderSearch),
    storeInfo,
    currentPage: filters.page,
    updateCurrentPage: useCallback(
      (chosen: number) => showPage({ ...filters, page: chosen }),
      [showPage, filters],
    ),
    refresh,
    navigateToOrderHistoryDetails: useCallback(
      ({ orderJobId }: OrderHistoryEntry) => {
        navigation.navigate(ScreenNames.ORDER_HISTORY_ITEM_SCREEN, { id: orderJobId });
        recordEvent(OrderHistoryObjectNames.HISTORY_PAGE__REDIRECTION_CLICK, orderJobId, { orderJobId });
      },
      [navigation, recordEvent],
    ),
    goBack,
  };
}

import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { Defaults, ObjectNames } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import type { AppThunk } from '@/core/store/store';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { OrderStateDesc, type PickerOrderJob } from '@/orders/types';
import { fetchActiveJobs, openChosenOrder } from '../activeJobsService';
import { filterOrdersBySearchText } from '../homeRules';
import { filterJobsByGroup, orderListingPollingTimer } from '../jobGroupRules';
import { getScreenNameByQueryParam } from '../jobGroupScreenNames';

const findOrders =
  (jobStateDesc: string, searchText: string): AppThunk<PickerOrderJob[]> =>
  (_dispatch, getState) =>
    filterOrdersBySearchText(filterJobsByGroup(getState().Picking.activeJobs, { jobStateDesc }), searchText);

const listsSameOrders = (one: PickerOrderJob[], other: PickerOrderJob[]) =>
  one.length === other.length &&
  one.every(({ orderJobId }, index) => orderJobId === other[index]?.orderJobId);

export function useListingScreenViewController() {
  const close = useClose();
  const dispatch = useDispatchWrapper();
  const { jobGroup } = useRouteWrapper<typeof ScreenNames.ORDER_LISTING_SCREEN>().params;
  const title = jobGroup.jobStateDesc ?? '';
  const [filteredJobs, setFilteredJobs] = useState(() => dispatch(findOrders(title, '')));
  const searchText = useRef('');
  const [searchedFor, setSearchedFor] = useState('');

  // The rows read their orders themselves, so the list changes only when other orders are to be shown.
  const showOrders = useCallback(
    (text: string) => {
      const found = dispatch(findOrders(title, text));
      setFilteredJobs((shown) => (listsSameOrders(shown, found) ? shown : found));
    },
    [dispatch, title],
  );

  const { isFocused, isFirst, isRefreshing, tryAgain, fetch } = useFetchOnFocus(
    (_live, reason) => dispatch(fetchActiveJobs({ reason, onSuccess: () => showOrders(searchText.current) })),
    { pollEvery: orderListingPollingTimer({ jobStateDesc: title }) },
  );
  useEffect(() => {
    if (isFocused) showOrders('');
  }, [isFocused, showOrders]);

  const onSearch = useCallback(
    (text: string) => {
      searchText.current = text;
      setSearchedFor(text);
      showOrders(text);
    },
    [showOrders],
  );

  return {
    jobGroup,
    filteredJobs,
    searchedFor,
    showRefreshCta: title === OrderStateDesc.CAFE_ORDERS_DESC,
    isWaiting: isFirst && filteredJobs.length === 0,
    tryAgain,
    isRefreshing,
    fetchJobs: () => {
      if (!isRefreshing) fetch();
    },
    goBack: close,
    onSearch,
    onSearchPress: useCallback(() => {
      onSearch(searchText.current);
      Keyboard.dismiss();
    }, [onSearch]),
    onItemSelect: useCallback(
      ({ orderJobId }: Pick<PickerOrderJob, 'orderJobId'>) => {
        const screenName = getScreenNameByQueryParam(title) ?? Defaults.OBJECT_VALUE;
        createScreenEvents(screenName, orderJobId).logClick(ObjectNames['CLICK-ORDER-ID']);
        dispatch(openChosenOrder(orderJobId));
      },
      [dispatch, title],
    ),
  };
}

import { useCallback, useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { Defaults, ObjectNames } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { usePoll } from '@/core/requests/usePoll';
import { useRequest } from '@/core/requests/useRequest';
import type { AppThunk } from '@/core/store/store';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { type FetchCause, fetchActiveJobs } from '@/orders/jobs/activeJobsService';
import { orderListingPollingTimer } from '@/orders/jobs/jobGroupRules';
import { getScreenNameByQueryParam } from '@/orders/jobs/jobGroupScreenNames';
import { filterOrdersBySearchText } from '@/orders/jobs/orderJobRules';
import { openActiveOrder } from '@/orders/jobs/orderRouting';
import { filterJobsByGroup } from '@/orders/jobs/pickingJobRules';
import { OrderStateDesc, type PickerOrderJob } from '@/orders/types';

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
  const isFocused = useIsFocusedWrapper();
  const { jobGroup } = useRouteWrapper<typeof ScreenNames.ORDER_LISTING_SCREEN>().params;
  const title = jobGroup.jobStateDesc ?? '';
  const [filteredJobs, setFilteredJobs] = useState(() => dispatch(findOrders(title, '')));
  const searchText = useRef('');

  // The rows read their orders themselves, so the list changes only when other orders are to be shown.
  const showOrders = useCallback(
    (text: string) => {
      const found = dispatch(findOrders(title, text));
      setFilteredJobs((shown) => (listsSameOrders(shown, found) ? shown : found));
    },
    [dispatch, title],
  );

  const fetch = useCallback(
    (cause: FetchCause) =>
      dispatch(fetchActiveJobs({ cause, onSuccess: () => showOrders(searchText.current) })),
    [dispatch, showOrders],
  );
  const fetchNow = usePoll(
    () => fetch('poll'),
    isFocused && orderListingPollingTimer({ jobStateDesc: title }),
  );
  const { run: fetchJobs, isLoading: isRefreshing } = useRequest(() => fetch('press'));

  useEffect(() => {
    if (!isFocused) return;
    showOrders('');
    fetchNow(() => fetch('visit'));
  }, [isFocused, showOrders, fetch, fetchNow]);

  const onSearch = useCallback(
    (text: string) => {
      searchText.current = text;
      showOrders(text);
    },
    [showOrders],
  );

  return {
    jobGroup,
    filteredJobs,
    showRefreshCta: title === OrderStateDesc.CAFE_ORDERS_DESC,
    isRefreshing,
    fetchJobs,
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
        dispatch(openActiveOrder(orderJobId));
      },
      [dispatch, title],
    ),
  };
}

import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { isRequestFailed } from '@/core/network/networkModule';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { getDefaultSLFilters, getReturnPasscodeFromHistory } from '../salesReturnRules';
import { fetchSalesReturnDataFromHistoryAPI } from '../salesReturnService';
import { TEXTS } from '../texts';
import { BOTTOM_TOAST_HIDING_TIME, type SalesReturnHandshakeItem } from '../types';

/**
 * The return passcode of one order; "-" where the back end has none to give. A failed request leaves it unknown, so
 * that it can be asked for again.
 */
export function useFetchOtpCotroller({ orderJobId, returnPasscode }: SalesReturnHandshakeItem) {
  const dispatch = useDispatchWrapper();
  const [fetched, setFetched] = useState('');
  const { run: fetchPasscode, isLoading } = useRequest((live) =>
    dispatch(
      fetchSalesReturnDataFromHistoryAPI(
        live(({ data }) => setFetched(getReturnPasscodeFromHistory(data))),
        live((message, answer) => {
          BottomSnackBar(message || TEXTS.SOMETHING_WENT_WRONG, BOTTOM_TOAST_HIDING_TIME);
          if (!isRequestFailed(answer)) setFetched(getReturnPasscodeFromHistory(null));
        }),
        `?filters=${getDefaultSLFilters([orderJobId])}`,
      ),
    ),
  );
  return { returnPasscode: returnPasscode || fetched, isLoading, fetchPasscode };
}

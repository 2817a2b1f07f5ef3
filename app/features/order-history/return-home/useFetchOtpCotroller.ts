import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { useRequest } from '@/core/requests/useRequest';
import { getDefaultSLFilters, getReturnPasscodeFromHistory } from '../salesReturnRules';
import { TEXTS } from '../salesReturnTexts';
import { BOTTOM_TOAST_HIDING_TIME, type SalesReturnHandshakeItem } from '../salesReturnTypes';
import { useSalesReturnModel } from '../useSalesReturnModel';

/** The return passcode of one order. A failed request leaves it unknown, so that it can be asked for again. */
export function useFetchOtpCotroller({ orderJobId, returnPasscode }: SalesReturnHandshakeItem) {
  const { fetchSalesReturnDataFromHistoryAPI } = useSalesReturnModel();
  const [fetched, setFetched] = useState('');
  const { run: fetchPasscode, isLoading } = useRequest((live) =>
    fetchSalesReturnDataFromHistoryAPI(
      live(({ data }) => setFetched(getReturnPasscodeFromHistory(data))),
      live((message) => BottomSnackBar(message || TEXTS.SOMETHING_WENT_WRONG, BOTTOM_TOAST_HIDING_TIME)),
      `?filters=${getDefaultSLFilters([orderJobId])}`,
    ),
  );
  return { returnPasscode: returnPasscode || fetched, isLoading, fetchPasscode };
}

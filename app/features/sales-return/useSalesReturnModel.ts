import { useMemo } from 'react';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import { isManagerRole } from '@/core/session/userRules';
import type { RootState } from '@/core/store/store';
import { shallowEqualWrapper, useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { FetchSalesReturnOTP, PatchSalesReturn, type ReturnJobs } from './salesReturnService';
import type { ReturnOrderJob } from './types';

const NO_JOBS: ReturnOrderJob[] = [];

const readUser = ({ Auth: { tid, storeId, userRole, user } }: RootState) => ({
  tid,
  storeId,
  mobile: user?.mobile || '-',
  userId: String(user?.id || '-'),
  isUserManagerRole: isManagerRole(userRole),
});

/** The list of returns, and two requests that its page sends. */
export function useSalesReturnModel() {
  const dispatch = useDispatchWrapper();
  const { tid, ...user } = useSelectorWrapper(readUser, shallowEqualWrapper());
  const { historyData, ...returns } = useSelectorWrapper((state) => state.SalesReturn);
  const requests = useMemo(
    () => ({
      /** Records a return without scanning its items. */
      patchSalesReturn: (orderJobId: string, onSuccess: OnBody, onError: OnError) =>
        PatchSalesReturn(dispatch, tid, onSuccess, onError, orderJobId, {}),
      /** The return jobs of a delivery executive, with their OTPs. */
      generateOTP: (deId: string, onSuccess: OnBody<ReturnJobs>, onError: OnError) =>
        FetchSalesReturnOTP(dispatch, deId, onSuccess, onError),
    }),
    [dispatch, tid],
  );
  return { ...user, ...returns, pickingJobs: historyData ?? NO_JOBS, ...requests };
}

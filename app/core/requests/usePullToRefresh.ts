import { useCallback, useState } from 'react';
import { useLatest, useTimeout } from '@/core/utils/timerHooks';

/** Pulling a list down calls `reload` and shows the spinner for a fixed time, however long the answer takes. */
export function usePullToRefresh(reload: () => void, spinnerMs = 2000) {
  const latest = useLatest(reload);
  const [isRefreshing, setRefreshing] = useState(false);
  useTimeout(() => setRefreshing(false), isRefreshing && spinnerMs);
  const refresh = useCallback(() => {
    setRefreshing(true);
    latest.current();
  }, [latest]);
  return { isRefreshing, refresh };
}

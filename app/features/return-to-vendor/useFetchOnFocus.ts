import { useEffect, useState } from 'react';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { type Live, useRequest } from '@/core/requests/useRequest';

/** Fetches what a screen shows each time the screen comes back; only the newest answer counts. */
export function useFetchOnFocus(fetch: (live: Live) => Promise<unknown>, subject?: unknown) {
  const isFocused = useIsFocusedWrapper();
  const [hasBegun, setBegun] = useState(false);
  const { run, isLoading } = useRequest(fetch, { subject, latest: true });
  useEffect(() => {
    if (!isFocused) return;
    setBegun(true);
    run();
  }, [isFocused, run]);
  return { isFocused, isLoading: isLoading || !hasBegun, fetch: run };
}

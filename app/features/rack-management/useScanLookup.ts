import { useRef } from 'react';
import { type Live, useRequest } from '@/core/requests/useRequest';

/**
 * Looks up what is scanned. Another code replaces the lookup that runs. The same code scanned again, out of
 * impatience, starts no second lookup.
 */
export function useScanLookup(send: (live: Live, text: string) => Promise<unknown>, subject?: unknown) {
  const { run, isLoading } = useRequest(send, { latest: true, subject });
  const lookedUp = useRef('');
  return {
    isLoading,
    lookUp(text: string) {
      if (isLoading && text === lookedUp.current) return;
      lookedUp.current = text;
      run(text);
    },
  };
}

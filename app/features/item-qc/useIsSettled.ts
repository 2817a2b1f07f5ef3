import { useState } from 'react';
import { useDebouncedEffect } from '@/components/theme/timerHooks';

const DOUBLE_PRESS_MS = 500;

/**
 * Whether a page has been shown for longer than a double press takes. Its button lies where that of the page before
 * lay, and must not take the second half of that press.
 */
export function useIsSettled(page = '') {
  const [settled, setSettled] = useState<string>();
  useDebouncedEffect(() => setSettled(page), DOUBLE_PRESS_MS, [page]);
  return settled === page;
}

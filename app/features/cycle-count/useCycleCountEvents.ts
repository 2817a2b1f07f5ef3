import { useMemo } from 'react';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { getUserRole } from './cycleCountRules';

/** Whatever happens during a count is told with the worker's role. */
export function useCycleCountEvents(screenName: string) {
  const role = useSelectorWrapper(({ Auth }) => getUserRole(Auth.user));
  return useMemo(() => createScreenEvents(screenName, role), [screenName, role]);
}

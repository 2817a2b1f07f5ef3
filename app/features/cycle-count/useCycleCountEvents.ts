import { useMemo } from 'react';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { getUserRole } from './cycleCountRules';

/** The events of a screen for analytics. Their context is the worker's role. */
export function useCycleCountEvents(screenName: string) {
  const role = useSelectorWrapper(({ Auth }) => getUserRole(Auth.user));
  return useMemo(() => createScreenEvents(screenName, role), [screenName, role]);
}

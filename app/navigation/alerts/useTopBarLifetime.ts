import { useSelectorWrapper } from '@/core/store/storeHooks';
import { useDebouncedEffect, useLatest, useRunOnce, useTimeout } from '@/core/utils/timerHooks';
import { appState } from '@/platform/appState';
import { isNotificationExpired } from './stressRules';
import {
  EStressHandlerSeverity,
  type FlexHandlerData,
  type PodStressData,
  REMOVE_LOW_SEVERITY_TIMEOUT,
  STALE_NOTIFICATION_REMOVE_TIMEOUT,
} from './stressTypes';

/** Takes a top bar down when its alert is stale or over, or when nothing has happened for a long time. */
export function useTopBarLifetime(
  alert: FlexHandlerData | PodStressData,
  isConfirming: boolean,
  remove: () => void,
) {
  const auth = useSelectorWrapper(({ Auth }) => Auth);
  const common = useSelectorWrapper(({ Common }) => Common);
  const latest = useLatest({ alert, remove });
  useRunOnce(() => {
    const removeStale = () => {
      if (isNotificationExpired(latest.current.alert.lastNotificationTime)) latest.current.remove();
    };
    removeStale();
    // Timers stand still while the device sleeps.
    const subscription = appState.addListener((state) => {
      if (state === 'active') removeStale();
    });
    return () => subscription.remove();
  });
  useTimeout(remove, alert.severity === EStressHandlerSeverity.LOW && REMOVE_LOW_SEVERITY_TIMEOUT);
  useDebouncedEffect(remove, STALE_NOTIFICATION_REMOVE_TIMEOUT, [alert, auth, common, isConfirming]);
}

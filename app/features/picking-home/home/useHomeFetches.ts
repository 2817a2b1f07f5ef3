import { useEffect, useEffectEvent, useRef } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { isRolePicker } from '@/core/session/userRules';
import { useInterval } from '@/core/utils/timerHooks';
import { getPollTimerMs, isStoreStatusPollingCalledWithinInterval } from '../jobGroupRules';
import { usePickingViewModel } from '../usePickingViewModel';

const { logClick } = createScreenEvents(ScreenNamesForInstrumentation.HOME, ObjectNames.DAILY_LOGIN_HOUR);

/**
 * Keeps the home's orders, store state and figures fresh. Returns whether the orders are known, and
 * `tryAgain` for when they can't be fetched.
 */
export function useHomeFetches(isFocused: boolean, checkCelebrations: () => void) {
  const { tid, storeId, user, gigV3Enabled, pickerMetrics, ...model } = usePickingViewModel(
    'tid',
    'storeId',
    'user',
    'gigV3Enabled',
    'pickerMetrics',
  );
  const navigation = useNavigationWrapper();
  const isReady = isFocused && tid !== '' && storeId !== '';
  const period = isReady && getPollTimerMs(user);
  const ticks = useRef(0);

  const { isFirst, tryAgain } = useFetchOnFocus(
    async (_live, reason) => {
      if (isReady)
        return model.fetchActiveJobs({
          reason,
          redirectToOrderScreen: true,
          isInFront: navigation.isFocused,
        });
      // Who has no store yet has no orders either.
      return tid === '' ? null : {};
    },
    { subject: `${tid} ${storeId}`, pollEvery: period },
  );

  useInterval(() => {
    checkCelebrations();
    if (isStoreStatusPollingCalledWithinInterval(ticks.current)) {
      ticks.current += 1;
    } else {
      model.fetchStoreStatus();
      ticks.current = 0;
    }
  }, period);

  const onVisit = useEffectEvent(() => {
    model.fetchStoreStatus();
    checkCelebrations();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another login or store has other orders
  useEffect(() => {
    if (isReady) onVisit();
  }, [isReady, tid, storeId]);

  const hasFigures = tid !== '' && storeId !== '' && gigV3Enabled !== null && isRolePicker(user);
  useFetchOnFocus(async () => (hasFigures ? model.fetchPickerMetrics() : {}), {
    subject: hasFigures && `${tid} ${storeId} ${gigV3Enabled}`,
  });

  useEffect(() => {
    if (pickerMetrics) logClick(ObjectNames.DAILY_LOGIN_HOUR, pickerMetrics);
  }, [pickerMetrics]);

  return { areJobsKnown: !isFirst, tryAgain };
}

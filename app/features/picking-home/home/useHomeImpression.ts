import { useCallback, useState } from 'react';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { showLoginHoursImpression } from '../homeRules';
import { usePickingViewModel } from '../usePickingViewModel';
import { PickingHomeScreenImpressionType as Type } from './impressionTypes';

/** What lies over the home. One thing at a time; the newest stays. */
export function useHomeImpression() {
  const {
    pickerMetrics,
    pickerIncentives,
    loginHoursImpressionShown,
    orderProgramUnlockedImpressionShown,
    setLoginHoursImpressionShown,
    setOrderProgramUnlockedImpressionShown,
  } = usePickingViewModel(
    'pickerMetrics',
    'pickerIncentives',
    'loginHoursImpressionShown',
    'orderProgramUnlockedImpressionShown',
  );
  const [showImpression, setShowImpression] = useState<Type>(Type.NONE);

  const checkCelebrations = () => {
    if (showLoginHoursImpression(loginHoursImpressionShown, pickerMetrics)) {
      setShowImpression(Type.LOGIN_HOURS_COMPLETE);
      setLoginHoursImpressionShown(true);
    }
    if (!orderProgramUnlockedImpressionShown && pickerIncentives?.orderProgramUnlocked) {
      setShowImpression(Type.ORDER_PROGRAM_UNLOCKED);
    }
  };

  const closeImpression = useCallback(() => setShowImpression(Type.NONE), []);
  const closeOrderProgramUnlockedImpression = useCallback(() => {
    setShowImpression(Type.NONE);
    setOrderProgramUnlockedImpressionShown(true);
  }, [setOrderProgramUnlockedImpressionShown]);

  useHardwareBackHandler(() => {
    if (showImpression === Type.ORDER_PROGRAM_UNLOCKED) closeOrderProgramUnlockedImpression();
    else closeImpression();
    return true;
  }, showImpression !== Type.NONE);

  return {
    showImpression,
    askToCloseStore: useCallback(() => setShowImpression(Type.STORE_TOGGLE_HALF_CARD), []),
    checkCelebrations,
    closeImpression,
    closeOrderProgramUnlockedImpression,
  };
}

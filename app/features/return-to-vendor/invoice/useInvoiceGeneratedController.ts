import { useCallback, useEffect } from 'react';
import { useHardwareBackHandler, useTimeout } from '@/components/theme/timerHooks';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { EMPTY_STRING } from '@/core/texts/texts';
import { useRTVViewModel } from '../useRTVViewModel';

/** This screen and the job's, which is over. */
const SCREENS_TO_LEAVE = 2;

export function useInvoiceGeneratedController() {
  const navigation = useNavigationWrapper();
  const { challanId = EMPTY_STRING } =
    useRouteWrapper<typeof ScreenNames.RTV_INVOICE_GENERATED_SCREEN>().params;
  const { user, storeId, rtvInvoiceGeneratedScreenTimerMs } = useRTVViewModel();

  const onBackPress = useCallback(() => {
    navigation.pop(SCREENS_TO_LEAVE);
    return true;
  }, [navigation]);
  useHardwareBackHandler(onBackPress);
  useTimeout(onBackPress, rtvInvoiceGeneratedScreenTimerMs);

  useEffect(() => {
    if (!user) return;
    recordGTMEvent({
      [Keys.SCREEN_NAME]: Screens.RTV_INVOICE_GENERATED_SCREEN,
      [Keys.OBJECT_NAME]: ObjectNames.RTV_INVOICE_GENERATED_PAGE_VIEW,
      [Keys.EVENT]: EventNames.IMPRESSION,
      [Keys.OBJECT_VALUE]: { storeId, user_name: user.name, user_id: user.id },
    });
  }, [user, storeId]);

  return { challanId, onBackPress };
}

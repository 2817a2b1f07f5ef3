import { useEffect } from 'react';
import {
  Defaults,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { EMPTY_STRING } from '@/core/texts/texts';
import { useRTVViewModel } from '../useRTVViewModel';

/** This screen and the job's, which is over. */
const SCREENS_TO_LEAVE = 2;

export function useInvoiceGeneratedController() {
  const { challanId = EMPTY_STRING } =
    useRouteWrapper<typeof ScreenNames.RTV_INVOICE_GENERATED_SCREEN>().params;
  const { user, storeId, rtvInvoiceGeneratedScreenTimerMs } = useRTVViewModel();

  const onBackPress = useCloseScreen({ screens: SCREENS_TO_LEAVE });
  useScreenTimeout(onBackPress, rtvInvoiceGeneratedScreenTimerMs);

  useEffect(() => {
    if (!user) return;
    createScreenEvents(Screens.RTV_INVOICE_GENERATED_SCREEN, Defaults.CONTEXT).logImpression(
      ObjectNames.RTV_INVOICE_GENERATED_PAGE_VIEW,
      { storeId, user_name: user.name, user_id: user.id },
    );
  }, [user, storeId]);

  return { challanId, onBackPress };
}

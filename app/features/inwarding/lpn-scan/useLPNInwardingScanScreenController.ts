import { useState } from 'react';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigate, replaceCurrentScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { ObjectNames } from '../analytics';
import { useDeliveryDetails } from '../useDeliveryDetails';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';

export function useLPNInwardingScanScreenController() {
  const { fetchTaskList } = useInwardingLoaderViewModel();
  const { jobId, title, subtitle, orderGroupId } =
    useRouteWrapper<typeof ScreenNames.LPN_INWARDING_SCAN_SCREEN>().params;
  const route = { title, subtitle, jobId, orderGroupId };
  const details = useDeliveryDetails(route);
  const [manualEnterEnabled, toggleManualEnter] = useState(false);
  const isItemWiseAllowed = details.lpnSummary?.enable_item_based_inwarding === true;
  const eventsOf = (subjectId: string) => createScreenEvents(Screens.LPN_INWARDING, subjectId, details);

  const { isFocused } = useFetchOnFocus(
    (_live, reason) => {
      const isVisit = reason === 'visit';
      if (isVisit) eventsOf(jobId).logImpression(ObjectNames.FETCH_LPN_JOB);
      return fetchTaskList({ jobId, shouldClearSummary: isVisit, isPoll: !isVisit });
    },
    { subject: jobId },
  );

  const onBackPress = useCloseScreen();

  return {
    taskSummary: details.taskSummary,
    enableScan: isFocused,
    isItemWiseAllowed,
    manualEnterEnabled,
    toggleManualEnter,
    onBackPress,

    onBarCodeScanned(text: string) {
      const lpnId = text.trim();
      if (!lpnId) return;
      eventsOf(lpnId).logClick(ObjectNames.LPN_SCAN);
      toggleManualEnter(false);
      navigate(ScreenNames.INWARDING_SCAN_SCREEN, { ...route, lpnId });
    },
    centerCardCtaHandler() {
      if (!isItemWiseAllowed) {
        toggleManualEnter(true);
        return;
      }
      eventsOf(jobId).logClick(ObjectNames.SWITCH_TO_ITEM_BASED_INWARDING);
      replaceCurrentScreen(ScreenNames.INWARDING_SCAN_SCREEN, route);
    },
  };
}

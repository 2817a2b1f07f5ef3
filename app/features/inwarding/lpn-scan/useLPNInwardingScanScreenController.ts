import { useEffect, useState } from 'react';
import { ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import {
  navigate,
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { ObjectNames } from '../analytics';
import { logInwardingClick, logInwardingImpression } from '../inwardingEvents';
import { useInwardingLoaderViewModel } from '../useInwardingLoaderViewModel';
import { useLpnSummary } from '../useLpnSummary';

export function useLPNInwardingScanScreenController() {
  const { taskSummary, fetchTaskList } = useInwardingLoaderViewModel();
  const isFocused = useIsFocusedWrapper();
  const { jobId, title, subtitle, orderGroupId } =
    useRouteWrapper<typeof ScreenNames.LPN_INWARDING_SCAN_SCREEN>().params;
  const [manualEnterEnabled, toggleManualEnter] = useState(false);

  const lpnSummary = useLpnSummary(jobId);
  const isItemWiseAllowed = lpnSummary?.enable_item_based_inwarding === true;
  const route = { title, subtitle, jobId, orderGroupId };
  const details = {
    taskSummary,
    lpnSummary,
    jobId,
    orderGroupId,
    manifest_no: title,
    invoice_date: subtitle,
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: once each time the screen comes up
  useEffect(() => {
    if (!isFocused) return;
    fetchTaskList({ jobId, shouldClearSummary: true });
    logInwardingImpression(Screens.LPN_INWARDING, ObjectNames.FETCH_LPN_JOB, jobId, details);
  }, [isFocused, jobId]);

  const onBackPress = useCloseScreen();

  return {
    taskSummary,
    enableScan: isFocused,
    isItemWiseAllowed,
    manualEnterEnabled,
    toggleManualEnter,
    onBackPress,

    onBarCodeScanned(text: string) {
      const lpnId = text.trim();
      if (!lpnId) return;
      logInwardingClick(Screens.LPN_INWARDING, ObjectNames.LPN_SCAN, lpnId, details);
      toggleManualEnter(false);
      navigate(ScreenNames.INWARDING_SCAN_SCREEN, { ...route, lpnId });
    },
    centerCardCtaHandler() {
      if (!isItemWiseAllowed) {
        toggleManualEnter(true);
        return;
      }
      logInwardingClick(Screens.LPN_INWARDING, ObjectNames.SWITCH_TO_ITEM_BASED_INWARDING, jobId, details);
      replaceCurrentScreen(ScreenNames.INWARDING_SCAN_SCREEN, route);
    },
  };
}

import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { captureRoutingInNewRelic, recordAppLoadTime } from '@/core/logging/monitorEvents';
import { getCurrentRouteName, navigationRef } from '@/core/navigation/navigationService';
import { useIsOpening } from '@/core/navigation/openWhenKnown';
import { RootNavigator } from '@/core/navigation/RootNavigator';
import { askForMissing } from '@/core/session/shiftNeeds';
import { GlobalContainer } from '@/navigation/alerts/GlobalContainer';
import { sethasNavigationInitialsed } from '@/navigation/notifications/navigationReady';
import { logCrashlyticEvent } from '@/navigation/shell/crashReports';
import { setDefaultBack } from '@/platform/backHandler';
import { setShownScreen } from '@/platform/shownScreen';

setDefaultBack(() => {
  if (!navigationRef.isReady() || !navigationRef.canGoBack()) return false;
  navigationRef.goBack();
  return true;
});

function onReady() {
  recordAppLoadTime();
  sethasNavigationInitialsed(true);
}

function onStateChange(state: NavigationState | undefined) {
  captureRoutingInNewRelic(state);
  logCrashlyticEvent(getCurrentRouteName());
  setShownScreen(navigationRef.getCurrentRoute());
  askForMissing();
}

/** The one navigation container, with the overlays above all screens. */
export function NavContainer() {
  const isOpening = useIsOpening();
  return (
    <NavigationContainer
      documentTitle={{ enabled: false }}
      onReady={onReady}
      onStateChange={onStateChange}
      ref={navigationRef}
    >
      <GlobalContainer />
      <RootNavigator />
      {isOpening && <BusyOverlay />}
    </NavigationContainer>
  );
}

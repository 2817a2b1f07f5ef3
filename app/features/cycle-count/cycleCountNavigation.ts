import { navigationRef } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';

/** Closes every screen of a count; in the audit flow the location list lies above the choice of the audit type. */
export function goToLocationList(isAuditFlowActive: boolean) {
  if (!navigationRef.isReady()) return;
  const home = {
    name: ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR,
    state: { routes: [{ name: ScreenNames.CYCLE_COUNT_APP_NAVIGATOR }] },
  };
  const routes = isAuditFlowActive
    ? [home, { name: ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN }]
    : [home];
  navigationRef.resetRoot({ index: routes.length - 1, routes });
}

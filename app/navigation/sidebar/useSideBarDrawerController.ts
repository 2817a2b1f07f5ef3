import { useState } from 'react';
import {
  Defaults,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { navigateToMavloAnnouncementPage, navigateToMavloSDKLnDPage } from '../training/trainingSdk';
import { openCatalogue, openOrderHistory } from './menuDestinations';
import { type MenuProps, useMenuActions } from './useMenuActions';

/** The entries that open out into others. */
export const ExpandableMenuType = { PRODUCT_CATALOGUE: 'PRODUCT_CATALOGUE' } as const;
export type ExpandableMenuType = (typeof ExpandableMenuType)[keyof typeof ExpandableMenuType];

const menuEvents = createScreenEvents(Screens.SIDEBAR_MENU_NATIVE, Defaults.CONTEXT);
const trainingEvents = createScreenEvents(Screens.SIDEBAR_MENU_NATIVE, ObjectNames.MAVLO_SDK_ANALYTICS_EVENT);
const rtvEvents = createScreenEvents(Screens.RTV_HOME_SCREEEN, Defaults.CONTEXT);
const bagReturnEvents = createScreenEvents(Screens.RETURN_REUSABLE_BAG, Defaults.CONTEXT);

function logLogout() {
  menuEvents.logClick(ObjectNames.LOGOUT, { success: true });
  recordNREvent({ eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_SIDEBAR });
}

export function useSideBarDrawerController(props: MenuProps) {
  const { navigation } = props;
  const [dropdown, setDropdown] = useState<{ isExpanded: boolean; type: ExpandableMenuType | '' }>({
    isExpanded: false,
    type: '',
  });

  const goTo = (parent: RouteName, screen: RouteName) => {
    nestedNavigateScreen(parent, screen);
    navigation.closeDrawer();
  };

  return {
    ...useMenuActions(props, logLogout),

    goToMavloAnnouncementScreen: () => {
      navigateToMavloAnnouncementPage();
      navigation.closeDrawer();
      trainingEvents.logClick(ObjectNames.MAVLO_ANNOUNCEMENT_OPEN);
    },
    goToMavloSDKLnDScreen: () => {
      navigateToMavloSDKLnDPage();
      navigation.closeDrawer();
      trainingEvents.logClick(ObjectNames.MAVLO_LND_COURSE_OPEN);
    },
    goToHomePage: () => goTo(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR, ScreenNames.LOADER_JOBS_NAVIGATOR),
    goToCurrentOrders: () => goTo(ScreenNames.PICKER_PAGES_WITH_DRAWER, ScreenNames.PICKER_HOMESCREEN),
    goToItemReviewsPage: () => goTo(ScreenNames.LOADER_START_PAGE, ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR),
    goToImageUploadIssuesPage: () =>
      goTo(ScreenNames.LOADER_START_PAGE, ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR),
    goToRackManagementMapItemsToBinPage: () =>
      goTo(ScreenNames.LOADER_START_PAGE, ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR),
    goToCycleCountPage: () =>
      goTo(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR, ScreenNames.CYCLE_COUNT_APP_NAVIGATOR),
    goToRTVPage: () => {
      rtvEvents.logClick(ObjectNames.SIDEBAR_CTA_CLICKED);
      goTo(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR, ScreenNames.RTV_NAVIGATOR);
    },
    goToOrderHandover: () => goTo(ScreenNames.HANDLER_START_PAGE, ScreenNames.HANDLER_HOME_SCREEN),
    goToReturnUsedBags: () => {
      bagReturnEvents.logClick(ObjectNames.RETURN_BAG);
      navigateScreen(ScreenNames.HANDLER_BAG_SCAN_SCREEN);
      navigation.closeDrawer();
    },
    goToPerformancePage: () => goTo(ScreenNames.PICKER_NAVIGATOR, ScreenNames.GIG_PERFORMANCE_SCREEN),
    goToIncentivePage: () => goTo(ScreenNames.PICKER_NAVIGATOR, ScreenNames.GIG_INCENTIVE_SCREEN),
    goToOrderHistoryPage: () => {
      openOrderHistory();
      navigation.closeDrawer();
    },
    goToProductCatalogPage: (storeId: string) =>
      openCatalogue(storeId, (isCatalogMigrationEnabled) => {
        recordNREvent({
          eventName: NR_EVENT_NAMES.CATALOG_OPEN_FROM_SIDEBAR,
          data: { isCatalogMigrationEnabled, storeId },
        });
        // The menu stays open below the app's own catalogue, so that the next store can be chosen from it.
        if (!isCatalogMigrationEnabled) navigation.closeDrawer();
      }),

    isExpanded: (type: ExpandableMenuType) => dropdown.isExpanded && dropdown.type === type,
    toggleDropdown: (type: ExpandableMenuType) =>
      setDropdown((now) => ({ type, isExpanded: now.type !== type || !now.isExpanded })),
  };
}

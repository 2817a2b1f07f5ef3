import type { ReactNode } from 'react';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { type LoggedInUser, type StoreInfo, UserRole, UserType } from '@/core/session/authTypes';
import { isLengthyArray } from '@/core/utils/valueChecks';
import { navigateToMavloAnnouncementPage, navigateToMavloSDKLnDPage } from '../training/trainingSdk';
import { getStoreTitle, openCatalogue, openOrderHistory } from './menuDestinations';
import { MENU_ICONS } from './menuIcons';
import { SIDEBAR_TEXTS } from './sidebarTexts';

export interface SideSubMenuOption {
  title: string;
  handler: () => void;
}

export interface SideMenuOption {
  title: string;
  logo: ReactNode;
  roles: UserRole[];
  /** The account types that see the entry when the user has no role. */
  types: UserType[];
  /** Absent without a badge. */
  notificationCount?: number;
  isDisabled?: boolean;
  handler?: () => void;
  subMenuOptions?: SideSubMenuOption[];
  /** The entry leaves the app's own screens. */
  showExit?: boolean;
}

export interface SideMenuInputs {
  storeInfo: StoreInfo[];
  itemsCount: number;
  imageUploadIssueCount: number;
  packagingItemsCount: number;
  isCycleCountEnabled: boolean;
  isAssetScanningRequired: boolean;
  enableAnnouncement: boolean;
  totalAnnouncementCount: number;
  isManagerApprovalFlowEnabled: boolean;
  isMultiFloorEnabled: boolean;
}

const { MANAGER, PICKER, LOADER, HANDLER } = UserRole;
const ALL_TYPES = Object.values(UserType);
const PELVAN = [UserType.PELVAN];

export const getNotificationCount = (count: number) => (count === 0 ? undefined : count);

interface CatalogueSubMenu {
  storeInfo?: StoreInfo[];
  navigateTo: (storeId: string) => void;
}

export const getCatalogueSubMenuOptions = ({
  storeInfo,
  navigateTo,
}: CatalogueSubMenu): SideSubMenuOption[] | undefined =>
  isLengthyArray(storeInfo)
    ? storeInfo.map((store, index) => ({
        title: getStoreTitle(store, index),
        handler: () => navigateTo(String(store.id)),
      }))
    : undefined;

/** An entry that opens a screen, inside `parent` if given. */
const opening = (screen: RouteName, parent?: RouteName, isOffered = true) => ({
  isDisabled: !isOffered,
  handler: () => (parent ? nestedNavigateScreen(parent, screen) : navigateScreen(screen)),
});

/** Every entry of the menu, in its order. */
export const SIDE_MENU_OPTIONS = (inputs: SideMenuInputs): SideMenuOption[] => [
  {
    title: SIDEBAR_TEXTS.ANNOUCEMENTS,
    logo: MENU_ICONS.announcement,
    roles: [MANAGER, PICKER, LOADER, HANDLER],
    types: ALL_TYPES,
    notificationCount: getNotificationCount(inputs.totalAnnouncementCount),
    isDisabled: !inputs.enableAnnouncement,
    handler: navigateToMavloAnnouncementPage,
  },
  {
    title: SIDEBAR_TEXTS.INCENTIVES,
    logo: MENU_ICONS.wallet,
    roles: [PICKER],
    types: PELVAN,
    ...opening(ScreenNames.GIG_INCENTIVE_SCREEN, ScreenNames.PICKER_NAVIGATOR),
  },
  {
    title: SIDEBAR_TEXTS.PERFORMANCE,
    logo: MENU_ICONS.target,
    roles: [PICKER],
    types: PELVAN,
    ...opening(ScreenNames.GIG_PERFORMANCE_SCREEN, ScreenNames.PICKER_NAVIGATOR),
  },
  {
    title: SIDEBAR_TEXTS.GRN_PUTWAY,
    logo: MENU_ICONS.goodsIn,
    roles: [MANAGER],
    types: PELVAN,
    ...opening(ScreenNames.LOADER_JOBS_NAVIGATOR),
  },
  {
    title: SIDEBAR_TEXTS.CURRENT_ORDERS,
    logo: MENU_ICONS.cart,
    roles: [MANAGER],
    types: PELVAN,
    ...opening(ScreenNames.PICKER_HOMESCREEN, ScreenNames.PICKER_PAGES_WITH_DRAWER),
  },
  {
    title: SIDEBAR_TEXTS.ITEM_QC_PUTWAY,
    logo: MENU_ICONS.goodsIn,
    roles: [LOADER],
    types: PELVAN,
    ...opening(ScreenNames.LOADER_JOBS_NAVIGATOR),
  },
  {
    title: SIDEBAR_TEXTS.ITEM_REVIEWS,
    logo: MENU_ICONS.review,
    roles: [MANAGER],
    types: PELVAN,
    notificationCount: getNotificationCount(inputs.itemsCount),
    ...opening(ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR, ScreenNames.LOADER_START_PAGE),
  },
  {
    title: SIDEBAR_TEXTS.UNLOADING,
    logo: MENU_ICONS.truck,
    roles: [LOADER],
    types: PELVAN,
    ...opening(
      ScreenNames.UNLOADING_APP_NAVIGATOR,
      ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR,
      inputs.isMultiFloorEnabled,
    ),
  },
  {
    title: SIDEBAR_TEXTS.CYCLE_COUNT,
    logo: MENU_ICONS.abacus,
    roles: [MANAGER, LOADER],
    types: PELVAN,
    ...opening(
      ScreenNames.CYCLE_COUNT_APP_NAVIGATOR,
      ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR,
      inputs.isCycleCountEnabled,
    ),
  },
  {
    title: SIDEBAR_TEXTS.RETURN_TO_VENDOR,
    logo: MENU_ICONS.sendBack,
    roles: [MANAGER, LOADER],
    types: PELVAN,
    ...opening(ScreenNames.RTV_NAVIGATOR, ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR),
  },
  {
    title: SIDEBAR_TEXTS.ORDER_HANDOVER,
    logo: MENU_ICONS.handover,
    roles: [HANDLER],
    types: PELVAN,
    ...opening(ScreenNames.HANDLER_HOME_SCREEN, ScreenNames.HANDLER_START_PAGE),
  },
  {
    title: SIDEBAR_TEXTS.REUSABLE_BAG_RETURN,
    logo: MENU_ICONS.bag,
    roles: [HANDLER],
    types: PELVAN,
    ...opening(ScreenNames.HANDLER_BAG_SCAN_SCREEN, undefined, inputs.isAssetScanningRequired),
  },
  {
    title: SIDEBAR_TEXTS.IMAGE_UPLOAD_ISSUES,
    logo: MENU_ICONS.pictureIssue,
    roles: [MANAGER],
    types: PELVAN,
    notificationCount: getNotificationCount(inputs.imageUploadIssueCount),
    ...opening(ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR, ScreenNames.LOADER_START_PAGE),
  },
  {
    title: SIDEBAR_TEXTS.PACKAGING_REVIEWS,
    logo: MENU_ICONS.pictureIssue,
    roles: [MANAGER],
    types: PELVAN,
    notificationCount: getNotificationCount(inputs.packagingItemsCount),
    ...opening(
      ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR,
      ScreenNames.LOADER_START_PAGE,
      inputs.isManagerApprovalFlowEnabled,
    ),
  },
  {
    title: SIDEBAR_TEXTS.LOCATION_MANAGEMENT,
    logo: MENU_ICONS.place,
    roles: [MANAGER],
    types: PELVAN,
    ...opening(ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR, ScreenNames.LOADER_START_PAGE),
  },
  {
    title: SIDEBAR_TEXTS.ORDER_HISTORY,
    logo: MENU_ICONS.history,
    roles: [MANAGER, PICKER],
    types: ALL_TYPES,
    handler: openOrderHistory,
  },
  {
    title: SIDEBAR_TEXTS.PRODUCT_CATALOGUE,
    logo: MENU_ICONS.catalogue,
    roles: [MANAGER],
    types: ALL_TYPES,
    subMenuOptions: getCatalogueSubMenuOptions({
      storeInfo: inputs.storeInfo,
      navigateTo: openCatalogue,
    }),
  },
  {
    title: SIDEBAR_TEXTS.TOLVA_LEARN,
    logo: MENU_ICONS.book,
    roles: [MANAGER, PICKER, LOADER, HANDLER],
    types: ALL_TYPES,
    handler: navigateToMavloSDKLnDPage,
    showExit: true,
  },
];

/** The entries for a user: by role, or by account type if the user has no role. */
export const filterSideMenuOptions = (
  user: Partial<LoggedInUser> | null | undefined,
  options: SideMenuOption[],
) =>
  options.filter(({ isDisabled, roles, types }) => {
    if (isDisabled) return false;
    if (user?.role) return roles.includes(user.role);
    return types.some((type) => type === user?.type);
  });

import type { StackNavigationOptions } from '@react-navigation/stack';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ScreenStack } from './ScreenStack';

const AT_ONCE: StackNavigationOptions = { animation: 'none' };
const PICKER_OPTIONS = {
  [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION]: AT_ONCE,
  [ScreenNames.ORDER_ITEMS_PICKING]: AT_ONCE,
};
/**
 * An order can open over the screens of another one. Each order has these screens for itself: if two orders
 * shared one summary, the way back from it would lead to the other order's bags.
 */
const EACH_ORDER = [
  ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW,
  ScreenNames.ORDER_SUMMARY_SCREEN,
  ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN,
  ScreenNames.PIGEON_HOLE_SCANNING_SCREEN,
  ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN,
];

export const PickerAppNavigator = () => (
  <ScreenStack eachOrder={EACH_ORDER} of={ScreenNames.PICKER_NAVIGATOR} options={PICKER_OPTIONS} />
);

export const HandlerAppNavigator = () => <ScreenStack of={ScreenNames.HANDLER_APP_NAVIGATOR} />;

export const CatalogueAppNavigator = () => <ScreenStack of={ScreenNames.CATALOGUE_NAVIGATOR} />;

export const LoaderJobsNavigator = () => <ScreenStack of={ScreenNames.LOADER_JOBS_NAVIGATOR} />;

export const RTVAppNavigator = () => <ScreenStack of={ScreenNames.RTV_NAVIGATOR} />;

export const UnloadingAppNavigator = () => <ScreenStack of={ScreenNames.UNLOADING_APP_NAVIGATOR} />;

export const ItemReviewsAppNavigator = () => <ScreenStack of={ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR} />;

export const PackagingReviewsAppNavigator = () => (
  <ScreenStack of={ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR} />
);

export const ImageUploadIssuesAppNavigator = () => (
  <ScreenStack of={ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR} />
);

export const RackManagementAppNavigator = () => (
  <ScreenStack of={ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR} />
);

import type { StackNavigationOptions } from '@react-navigation/stack';
import { ScreenNames } from '@/core/navigation/screenNames';
import { ScreenStack } from './ScreenStack';

const AT_ONCE: StackNavigationOptions = { animation: 'none' };
const PICKER_OPTIONS = {
  [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION]: AT_ONCE,
  [ScreenNames.ORDER_ITEMS_PICKING]: AT_ONCE,
};
/**
 * They lie over a page of their own order. An order that the store assigns opens over whatever is open of the last one,
 * and going back to such a page would lead on to that one's.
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

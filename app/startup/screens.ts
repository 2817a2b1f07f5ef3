import type { RouteTable } from '@/core/navigation/routes';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { CategoryScreen } from '@/features/catalogue/category/CategoryScreen';
import { CatelogHome } from '@/features/catalogue/home/CatelogHome';
import { ProductDetails } from '@/features/catalogue/product/ProductDetails';
import { AuditTaskSelection } from '@/features/cycle-count/entry/AuditTaskSelection';
import { CycleCountAppNavigator } from '@/features/cycle-count/entry/CycleCountAppNavigator';
import { ScanItem } from '@/features/cycle-count/item-scan/ScanItem';
import { ItemListing } from '@/features/cycle-count/items/ItemListing';
import { ScanLocation } from '@/features/cycle-count/location-scan/ScanLocation';
import { LocationListing } from '@/features/cycle-count/locations/LocationListing';
import { ReportInventory } from '@/features/cycle-count/report/ReportInventory';
import { HandlerBagScanScreen } from '@/features/handover/bag-return/HandlerBagScanScreen';
import { DEScanningScreen } from '@/features/handover/de-scanning/DEScanningScreen';
import { HandlerHomeScreen } from '@/features/handover/home/HandlerHomeScreen';
import { OrderDetailsScreen } from '@/features/handover/order-details/OrderDetailsScreen';
import { OrderScanScreen } from '@/features/handover/order-scan/OrderScanScreen';
import { HandoverSuccessScreen } from '@/features/handover/success/HandoverSuccessScreen';
import { InwardingScanScreen } from '@/features/inwarding/item-scan/InwardingScanScreen';
import { InwardingLocationScanScreen } from '@/features/inwarding/location-scan/InwardingLocationScanScreen';
import { LPNInwardingScanScreen } from '@/features/inwarding/lpn-scan/LPNInwardingScanScreen';
import { InwardingManagerDispositionScreen } from '@/features/inwarding/manager/disposition/InwardingManagerDispositionScreen';
import { InwardingManagerReviewScreen } from '@/features/inwarding/manager/review/InwardingManagerReviewScreen';
import { InwardingManagerTaskListScreen } from '@/features/inwarding/manager/task-list/InwardingManagerTaskListScreen';
import { InwardingAddNewLocationScreen } from '@/features/inwarding/new-location/InwardingAddNewLocationScreen';
import { InwardingInputScreen } from '@/features/inwarding/quantity-input/InwardingInputScreen';
import { StartGRNReviewScreen } from '@/features/item-qc/grn-start/StartGRNReviewScreen';
import { PRUploaded } from '@/features/item-qc/purchase-return/photos/PRUploaded';
import { RaisePRScreen } from '@/features/item-qc/purchase-return/raise/RaisePRScreen';
import { SharePRScreen } from '@/features/item-qc/purchase-return/share/SharePRScreen';
import { PRSignApproval } from '@/features/item-qc/purchase-return/sign-approval/PRSignApproval';
import { PRSummaryScreen } from '@/features/item-qc/purchase-return/summary/PRSummaryScreen';
import { StartItemQCScreen } from '@/features/item-qc/qc-start/StartItemQCScreen';
import { ItemQCDsdShipmentScreen } from '@/features/item-qc/shipment/ItemQCDsdShipmentScreen';
import { ItemQCSummaryScreen } from '@/features/item-qc/summary/ItemQCSummaryScreen';
import { LoaderJobsScreen } from '@/features/loader/jobs-home/LoaderJobsScreen';
import { TaskUnassignErrorScreen } from '@/features/loader/task-unassigned/TaskUnassignErrorScreen';
import { UnloadingScanScreen } from '@/features/loader/unloading/UnloadingScanScreen';
import { LoginPart2 } from '@/features/login/otp/LoginPart2';
import { LoginPart1 } from '@/features/login/phone-number/LoginPart1';
import { RoleSelectionScreen } from '@/features/login/role-selection/RoleSelectionScreen';
import { WelcomeScreen } from '@/features/login/welcome/WelcomeScreen';
import { OnboardingScreen } from '@/features/order-completion/handover-slot/OnboardingScreen';
import { PigeonHoleManualEnterScreen } from '@/features/order-completion/handover-slot/PigeonHoleManualEnterScreen';
import { PigeonHoleScanScreen } from '@/features/order-completion/handover-slot/PigeonHoleScanScreen';
import { PickerPrinterSetup } from '@/features/order-completion/printer-setup/PickerPrinterSetup';
import { OrderSummary } from '@/features/order-completion/summary/OrderSummary';
import { OrderHistoryItem } from '@/features/order-history/details/OrderHistoryItem';
import { OrderHistory } from '@/features/order-history/list/OrderHistory';
import { ImageCaptureScreen } from '@/features/order-picking/photos/ImageCaptureScreen';
import { OrderItemsPickingScreen } from '@/features/order-picking/picking/OrderItemsPickingScreen';
import { PackagingRecommendationScreen } from '@/features/order-picking/recommendation/PackagingRecommendationScreen';
import { ItemWithManagerReviewScreen } from '@/features/order-picking/reviews/ItemWithManagerReviewScreen';
import { PackagingGiftBagScreen } from '@/features/packaging/gift-bags/PackagingGiftBagScreen';
import { PackagingHomeScreen } from '@/features/packaging/PackagingHomeScreen';
import { PickingHomeScreen } from '@/features/picking-home/home/PickingHomeScreen';
import { ListingScreen } from '@/features/picking-home/listing/ListingScreen';
import { GigIncentiveScreen } from '@/features/picking-home/performance/GigIncentiveScreen';
import { GigPerformanceScreen } from '@/features/picking-home/performance/GigPerformanceScreen';
import { WebViewPickerLoaderScreen } from '@/features/picking-home/web-picker/WebViewPickerLoaderScreen';
import { PutAwayItemScreen } from '@/features/putaway/items/PutAwayItemScreen';
import { PutAwayScreen } from '@/features/putaway/locations/PutAwayScreen';
import { PutAwayAddNewLocationScreen } from '@/features/putaway/new-location/PutAwayAddNewLocationScreen';
import { StartPutAwayScreen } from '@/features/putaway/start/StartPutAwayScreen';
import { LoaderHomeScreen } from '@/features/putaway/task-list/LoaderHomeScreen';
import { SelectItemLocationScreen } from '@/features/rack-management/destination/SelectItemLocationScreen';
import { MapItemsToBinScreen } from '@/features/rack-management/item-scan/MapItemsToBinScreen';
import { ItemScannedScreen } from '@/features/rack-management/item-scanned/ItemScannedScreen';
import { AddRackMappingLocationScreen } from '@/features/rack-management/location-scan/AddRackMappingLocationScreen';
import { SelectAndMoveInventoryScreen } from '@/features/rack-management/movement/SelectAndMoveInventoryScreen';
import { RemovalPostMovementScreen } from '@/features/rack-management/removal/RemovalPostMovementScreen';
import { ReviewMappedLocationScreen } from '@/features/rack-management/review/ReviewMappedLocationScreen';
import { DestinationLocationScanScreen } from '@/features/replenishment/destination/DestinationLocationScanScreen';
import { EnterManualBarcodeScreen } from '@/features/replenishment/manual-barcode/EnterManualBarcodeScreen';
import { ItemScanningScreen } from '@/features/replenishment/pickup/ItemScanningScreen';
import { InputScreen } from '@/features/replenishment/quantity/InputScreen';
import { TaskStartScreen } from '@/features/replenishment/start/TaskStartScreen';
import { RTVHomeScreen } from '@/features/return-to-vendor/home/RTVHomeScreen';
import { RTVInputScreen } from '@/features/return-to-vendor/input/RTVInputScreen';
import { RTVInvoiceGeneratedScreen } from '@/features/return-to-vendor/invoice/RTVInvoiceGeneratedScreen';
import { RTVJobDetailsScreen } from '@/features/return-to-vendor/job-details/RTVJobDetailsScreen';
import { PackagingConfirmRejectScreen } from '@/features/reviews/bag-decision/PackagingConfirmRejectScreen';
import { PickItemConfirmRejectScreen } from '@/features/reviews/item-decision/PickItemConfirmRejectScreen';
import { PickItemForReviewScreen } from '@/features/reviews/item-decision/PickItemForReviewScreen';
import {
  ImageUploadIssuesHomeScreen,
  ItemReviewsHomeScreen,
} from '@/features/reviews/queues/ItemReviewsContainer';
import { PackagingReviewsScreen } from '@/features/reviews/queues/PackagingReviewsScreen';
import { DeHandshakeScreen } from '@/features/sales-return/home/DeHandshakeScreen';
import { SalesReturnPicking } from '@/features/sales-return/item-scan/SalesReturnPicking';
import { FlexHandlerBuzzer } from '@/navigation/alerts/FlexHandlerBuzzer';
import { PodStressBuzzer } from '@/navigation/alerts/PodStressBuzzer';
import {
  HandlerDrawerNavigator,
  LoaderDrawerNavigator,
  LoaderJobsDrawerNavigator,
  PickerDrawerNavigator,
} from '@/navigation/navigators/drawers';
import { LoaderAppNavigator } from '@/navigation/navigators/LoaderAppNavigator';
import {
  CatalogueAppNavigator,
  HandlerAppNavigator,
  ImageUploadIssuesAppNavigator,
  ItemReviewsAppNavigator,
  LoaderJobsNavigator,
  PackagingReviewsAppNavigator,
  PickerAppNavigator,
  RackManagementAppNavigator,
  RTVAppNavigator,
  UnloadingAppNavigator,
} from '@/navigation/navigators/stacks';

// A screen is loaded when it is first opened.
// The order counts: a navigator that is opened without a screen's name shows its first.

type NamesIn<Table> = Table extends unknown ? keyof Table : never;
type NestedRoute = NamesIn<(typeof nestedRoutes)[keyof typeof nestedRoutes]>;

/** A route that no navigator holds must stand in the root stack: none can be left without its screen. */
type RootTable = RouteTable & Required<Omit<RouteTable, NestedRoute>>;

/** The root stack: screens that cover everything, and the navigators of the roles. The app starts with the first. */
export const rootRoutes: RootTable = {
  [ScreenNames.WELCOME]: () => WelcomeScreen,
  [ScreenNames.LOGIN_PART_ONE]: () => LoginPart1,
  [ScreenNames.LOGIN_PART_TWO]: () => LoginPart2,
  [ScreenNames.LOGIN_ROLE_SELECTION]: () => RoleSelectionScreen,
  [ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR]: () => LoaderJobsDrawerNavigator,
  [ScreenNames.LOADER_START_PAGE]: () => LoaderDrawerNavigator,
  [ScreenNames.PICKER_PAGES_WITH_DRAWER]: () => PickerDrawerNavigator,
  [ScreenNames.ORDER_LISTING_SCREEN]: () => ListingScreen,
  [ScreenNames.LOADER_PAGES_WITH_DRAWER]: () => LoaderAppNavigator,
  [ScreenNames.PICKER_NAVIGATOR]: () => PickerAppNavigator,
  [ScreenNames.CATALOGUE_NAVIGATOR]: () => CatalogueAppNavigator,
  [ScreenNames.HANDLER_START_PAGE]: () => HandlerDrawerNavigator,
  [ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN]: () => WebViewPickerLoaderScreen,
  [ScreenNames.PICKER_PRINTER_SETUP_SCREEN]: () => PickerPrinterSetup,
  [ScreenNames.START_PUTAWAY_SCREEN]: () => StartPutAwayScreen,
  [ScreenNames.PUTAWAY]: () => PutAwayScreen,
  [ScreenNames.PUTAWAY_ITEMS]: () => PutAwayItemScreen,
  [ScreenNames.PUTAWAY_ADD_NEW_LOCATION]: () => PutAwayAddNewLocationScreen,
  [ScreenNames.LPN_INWARDING_SCAN_SCREEN]: () => LPNInwardingScanScreen,
  [ScreenNames.INWARDING_SCAN_SCREEN]: () => InwardingScanScreen,
  [ScreenNames.INWARDING_LOCATION_SCAN_SCREEN]: () => InwardingLocationScanScreen,
  [ScreenNames.INWARDING_ADD_NEW_LOCATION_SCREEN]: () => InwardingAddNewLocationScreen,
  [ScreenNames.INWARDING_INPUT_SCREEN]: () => InwardingInputScreen,
  [ScreenNames.INWARDING_MANAGER_REVIEW_SCREEN]: () => InwardingManagerReviewScreen,
  [ScreenNames.INWARDING_MANAGER_TASK_LIST_SCREEN]: () => InwardingManagerTaskListScreen,
  [ScreenNames.INWARDING_MANAGER_DISPOSITION_SCREEN]: () => InwardingManagerDispositionScreen,
  [ScreenNames.RAISE_PR_SCREEN]: () => RaisePRScreen,
  [ScreenNames.PR_SUMMARY_SCREEN]: () => PRSummaryScreen,
  [ScreenNames.SHARE_PR_SCREEN]: () => SharePRScreen,
  [ScreenNames.PR_SIGN_APPROVAL_SCREEN]: () => PRSignApproval,
  [ScreenNames.PR_UPLOADED_SCREEN]: () => PRUploaded,
  [ScreenNames.START_ITEM_QC_SCREEN]: () => StartItemQCScreen,
  [ScreenNames.START_GRN_REVIEW_SCREEN]: () => StartGRNReviewScreen,
  [ScreenNames.ITEM_QC_SUMMARY_SCREEN]: () => ItemQCSummaryScreen,
  [ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN]: () => ItemQCDsdShipmentScreen,
  // Also inside the returns, where a job's tasks lead to it.
  [ScreenNames.RTV_INPUT_SCREEN]: () => RTVInputScreen,
  [ScreenNames.ORDER_HISTORY_SCREEN]: () => OrderHistory,
  [ScreenNames.ORDER_HISTORY_ITEM_SCREEN]: () => OrderHistoryItem,
  [ScreenNames.PICK_ITEM_FOR_REVIEW_SCREEN]: () => PickItemForReviewScreen,
  [ScreenNames.PICK_ITEM_CONFIRM_REJECT_SCREEN]: () => PickItemConfirmRejectScreen,
  [ScreenNames.RACK_MANAGEMENT_REVIEW_LOCATION_SCREEN]: () => ReviewMappedLocationScreen,
  [ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN]: () => AddRackMappingLocationScreen,
  [ScreenNames.RACK_MANAGEMENT_ITEM_SCANNED_SCREEN]: () => ItemScannedScreen,
  [ScreenNames.RACK_MANAGEMENT_SELECT_ITEM_LOCATION_SCREEN]: () => SelectItemLocationScreen,
  [ScreenNames.RACK_MANAGEMENT_SELECT_AND_MOVE_INVENTORY_SCREEN]: () => SelectAndMoveInventoryScreen,
  [ScreenNames.RACK_MANAGEMENT_REMOVAL_POST_MOVEMENT_SCREEN]: () => RemovalPostMovementScreen,
  // Also inside the cycle count, which starts with it where no audit has to be chosen.
  [ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN]: () => LocationListing,
  [ScreenNames.SCAN_CYCLE_COUNT_LOCATION_SCREEN]: () => ScanLocation,
  [ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN]: () => ItemListing,
  [ScreenNames.SCAN_CYCLE_COUNT_ITEM_SCREEN]: () => ScanItem,
  [ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN]: () => ReportInventory,
  [ScreenNames.TASK_UNASSIGN_ERROR_SCREEN]: () => TaskUnassignErrorScreen,
  [ScreenNames.FLEX_HANDLER_BUZZER_SCREEN]: () => FlexHandlerBuzzer,
  [ScreenNames.POD_STRESS_HANDLER_SCREEN]: () => PodStressBuzzer,
};

/** What the navigators hold. */
export const nestedRoutes = {
  // Drawers
  [ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR]: {
    [ScreenNames.LOADER_JOBS_NAVIGATOR]: () => LoaderJobsNavigator,
    [ScreenNames.RTV_NAVIGATOR]: () => RTVAppNavigator,
    [ScreenNames.UNLOADING_APP_NAVIGATOR]: () => UnloadingAppNavigator,
    [ScreenNames.CYCLE_COUNT_APP_NAVIGATOR]: () => CycleCountAppNavigator,
  },
  [ScreenNames.LOADER_START_PAGE]: {
    [ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR]: () => ItemReviewsAppNavigator,
    [ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR]: () => PackagingReviewsAppNavigator,
    [ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR]: () => ImageUploadIssuesAppNavigator,
    [ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR]: () => RackManagementAppNavigator,
  },
  [ScreenNames.PICKER_PAGES_WITH_DRAWER]: {
    [ScreenNames.PICKER_HOMESCREEN]: () => PickingHomeScreen,
  },
  [ScreenNames.HANDLER_START_PAGE]: {
    [ScreenNames.HANDLER_APP_NAVIGATOR]: () => HandlerAppNavigator,
  },

  // Stacks
  [ScreenNames.LOADER_JOBS_NAVIGATOR]: {
    [ScreenNames.LOADER_JOBS_SCREEN]: () => LoaderJobsScreen,
  },
  [ScreenNames.RTV_NAVIGATOR]: {
    [ScreenNames.RTV_NAVIGATOR_SCREEN]: () => RTVHomeScreen,
    [ScreenNames.RTV_JOB_DETAILS_SCREEN]: () => RTVJobDetailsScreen,
    [ScreenNames.RTV_INPUT_SCREEN]: () => RTVInputScreen,
    [ScreenNames.RTV_INVOICE_GENERATED_SCREEN]: () => RTVInvoiceGeneratedScreen,
  },
  [ScreenNames.UNLOADING_APP_NAVIGATOR]: {
    [ScreenNames.UNLOADING_SCAN_SCREEN]: () => UnloadingScanScreen,
  },
  [ScreenNames.CYCLE_COUNT_APP_NAVIGATOR]: {
    [ScreenNames.CYCLE_COUNT_AUDIT_TASK_SELECTION_SCREEN]: () => AuditTaskSelection,
    [ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN]: () => LocationListing,
  },
  [ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR]: {
    [ScreenNames.ITEM_REVIEWS_HOMESCREEN]: () => ItemReviewsHomeScreen,
  },
  [ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR]: {
    [ScreenNames.PACKAGING_REVIEWS_HOME_SCREEN]: () => PackagingReviewsScreen,
    [ScreenNames.PACKAGING_CONFIRM_REJECT_SCREEN]: () => PackagingConfirmRejectScreen,
  },
  [ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR]: {
    [ScreenNames.IMAGE_UPLOAD_ISSUES_HOMESCREEN]: () => ImageUploadIssuesHomeScreen,
  },
  [ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR]: {
    [ScreenNames.RACK_MANAGEMENT_MAP_ITEMS_TO_BIN_SCREEN]: () => MapItemsToBinScreen,
  },
  [ScreenNames.LOADER_PAGES_WITH_DRAWER]: {
    [ScreenNames.LOADER_HOMESCREEN]: () => LoaderHomeScreen,
  },
  [ScreenNames.PICKER_NAVIGATOR]: {
    [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION]: () => PackagingRecommendationScreen,
    [ScreenNames.ORDER_ITEMS_PICKING]: () => OrderItemsPickingScreen,
    [ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW]: () => ItemWithManagerReviewScreen,
    [ScreenNames.PICKER_IMAGE_CAPTURE]: () => ImageCaptureScreen,
    [ScreenNames.PACKAGING_HOME_SCREEN]: () => PackagingHomeScreen,
    [ScreenNames.ORDER_SUMMARY_SCREEN]: () => OrderSummary,
    [ScreenNames.PACKAGING_GIFTBAG_SCREEN]: () => PackagingGiftBagScreen,
    [ScreenNames.GIG_PERFORMANCE_SCREEN]: () => GigPerformanceScreen,
    [ScreenNames.GIG_INCENTIVE_SCREEN]: () => GigIncentiveScreen,
    [ScreenNames.SALES_RETURN_HOME_SCREEN]: () => DeHandshakeScreen,
    [ScreenNames.SALES_RETURN_PICKING_SCREEN]: () => SalesReturnPicking,
    [ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN]: () => OnboardingScreen,
    [ScreenNames.PIGEON_HOLE_SCANNING_SCREEN]: () => PigeonHoleScanScreen,
    [ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN]: () => PigeonHoleManualEnterScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN]: () => TaskStartScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_2_ITEM_SCANNING_SCREEN]: () => ItemScanningScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_3_ENTER_MANUAL_BARCODE_SCREEN]: () => EnterManualBarcodeScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN]: () => InputScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN]: () =>
      DestinationLocationScanScreen,
  },
  [ScreenNames.CATALOGUE_NAVIGATOR]: {
    [ScreenNames.CATALOGUE_HOME_SCREEN]: () => CatelogHome,
    [ScreenNames.CATALOGUE_CATEGORY_SCREEN]: () => CategoryScreen,
    [ScreenNames.CATALOGUE_PRODUCT_SCREEN]: () => ProductDetails,
  },
  [ScreenNames.HANDLER_APP_NAVIGATOR]: {
    [ScreenNames.HANDLER_HOME_SCREEN]: () => HandlerHomeScreen,
    [ScreenNames.DE_SCANNING_SCREEN]: () => DEScanningScreen,
    [ScreenNames.HANDLER_ORDER_DETAILS_SCREEN]: () => OrderDetailsScreen,
    [ScreenNames.HANDLER_ORDER_SCAN_SCREEN]: () => OrderScanScreen,
    [ScreenNames.HANDLER_BAG_SCAN_SCREEN]: () => HandlerBagScanScreen,
    [ScreenNames.HANDOVER_SUCCESS_SCREEN]: () => HandoverSuccessScreen,
  },
} satisfies Partial<Record<RouteName, RouteTable>>;

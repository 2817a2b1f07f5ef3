import type { RouteTable } from '@/core/navigation/routes';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';

// A screen is loaded when it is first opened.
// The order counts: a navigator that is opened without a screen's name shows its first.

type NamesIn<Table> = Table extends unknown ? keyof Table : never;
type NestedRoute = NamesIn<(typeof nestedRoutes)[keyof typeof nestedRoutes]>;

/** A route that no navigator holds must stand in the root stack: none can be left without its screen. */
type RootTable = RouteTable & Required<Omit<RouteTable, NestedRoute>>;

/** The root stack: screens that cover everything, and the navigators of the roles. The app starts with the first. */
export const rootRoutes: RootTable = {
  [ScreenNames.WELCOME]: () => require('@/features/login/welcome/WelcomeScreen').WelcomeScreen,
  [ScreenNames.LOGIN_PART_ONE]: () => require('@/features/login/phone-number/LoginPart1').LoginPart1,
  [ScreenNames.LOGIN_PART_TWO]: () => require('@/features/login/otp/LoginPart2').LoginPart2,
  [ScreenNames.LOGIN_ROLE_SELECTION]: () =>
    require('@/features/login/role-selection/RoleSelectionScreen').RoleSelectionScreen,
  [ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR]: () =>
    require('@/navigation/navigators/drawers').LoaderJobsDrawerNavigator,
  [ScreenNames.LOADER_START_PAGE]: () => require('@/navigation/navigators/drawers').LoaderDrawerNavigator,
  [ScreenNames.PICKER_PAGES_WITH_DRAWER]: () =>
    require('@/navigation/navigators/drawers').PickerDrawerNavigator,
  [ScreenNames.ORDER_LISTING_SCREEN]: () =>
    require('@/features/picking-home/listing/ListingScreen').ListingScreen,
  [ScreenNames.LOADER_PAGES_WITH_DRAWER]: () =>
    require('@/navigation/navigators/LoaderAppNavigator').LoaderAppNavigator,
  [ScreenNames.PICKER_NAVIGATOR]: () => require('@/navigation/navigators/stacks').PickerAppNavigator,
  [ScreenNames.CATALOGUE_NAVIGATOR]: () => require('@/navigation/navigators/stacks').CatalogueAppNavigator,
  [ScreenNames.HANDLER_START_PAGE]: () => require('@/navigation/navigators/drawers').HandlerDrawerNavigator,
  [ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN]: () =>
    require('@/features/picking-home/web-picker/WebViewPickerLoaderScreen').WebViewPickerLoaderScreen,
  [ScreenNames.PICKER_PRINTER_SETUP_SCREEN]: () =>
    require('@/features/order-completion/printer-setup/PickerPrinterSetup').PickerPrinterSetup,
  [ScreenNames.START_PUTAWAY_SCREEN]: () =>
    require('@/features/putaway/start/StartPutAwayScreen').StartPutAwayScreen,
  [ScreenNames.PUTAWAY]: () => require('@/features/putaway/locations/PutAwayScreen').PutAwayScreen,
  [ScreenNames.PUTAWAY_ITEMS]: () => require('@/features/putaway/items/PutAwayItemScreen').PutAwayItemScreen,
  [ScreenNames.PUTAWAY_ADD_NEW_LOCATION]: () =>
    require('@/features/putaway/new-location/PutAwayAddNewLocationScreen').PutAwayAddNewLocationScreen,
  [ScreenNames.LPN_INWARDING_SCAN_SCREEN]: () =>
    require('@/features/inwarding/lpn-scan/LPNInwardingScanScreen').LPNInwardingScanScreen,
  [ScreenNames.INWARDING_SCAN_SCREEN]: () =>
    require('@/features/inwarding/item-scan/InwardingScanScreen').InwardingScanScreen,
  [ScreenNames.INWARDING_LOCATION_SCAN_SCREEN]: () =>
    require('@/features/inwarding/location-scan/InwardingLocationScanScreen').InwardingLocationScanScreen,
  [ScreenNames.INWARDING_ADD_NEW_LOCATION_SCREEN]: () =>
    require('@/features/inwarding/new-location/InwardingAddNewLocationScreen').InwardingAddNewLocationScreen,
  [ScreenNames.INWARDING_INPUT_SCREEN]: () =>
    require('@/features/inwarding/quantity-input/InwardingInputScreen').InwardingInputScreen,
  [ScreenNames.INWARDING_MANAGER_REVIEW_SCREEN]: () =>
    require('@/features/inwarding/manager/review/InwardingManagerReviewScreen').InwardingManagerReviewScreen,
  [ScreenNames.INWARDING_MANAGER_TASK_LIST_SCREEN]: () =>
    require('@/features/inwarding/manager/task-list/InwardingManagerTaskListScreen')
      .InwardingManagerTaskListScreen,
  [ScreenNames.INWARDING_MANAGER_DISPOSITION_SCREEN]: () =>
    require('@/features/inwarding/manager/disposition/InwardingManagerDispositionScreen')
      .InwardingManagerDispositionScreen,
  [ScreenNames.RAISE_PR_SCREEN]: () =>
    require('@/features/item-qc/purchase-return/raise/RaisePRScreen').RaisePRScreen,
  [ScreenNames.PR_SUMMARY_SCREEN]: () =>
    require('@/features/item-qc/purchase-return/summary/PRSummaryScreen').PRSummaryScreen,
  [ScreenNames.SHARE_PR_SCREEN]: () =>
    require('@/features/item-qc/purchase-return/share/SharePRScreen').SharePRScreen,
  [ScreenNames.PR_SIGN_APPROVAL_SCREEN]: () =>
    require('@/features/item-qc/purchase-return/sign-approval/PRSignApproval').PRSignApproval,
  [ScreenNames.PR_UPLOADED_SCREEN]: () =>
    require('@/features/item-qc/purchase-return/photos/PRUploaded').PRUploaded,
  [ScreenNames.START_ITEM_QC_SCREEN]: () =>
    require('@/features/item-qc/qc-start/StartItemQCScreen').StartItemQCScreen,
  [ScreenNames.START_GRN_REVIEW_SCREEN]: () =>
    require('@/features/item-qc/grn-start/StartGRNReviewScreen').StartGRNReviewScreen,
  [ScreenNames.ITEM_QC_SUMMARY_SCREEN]: () =>
    require('@/features/item-qc/summary/ItemQCSummaryScreen').ItemQCSummaryScreen,
  [ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN]: () =>
    require('@/features/item-qc/shipment/ItemQCDsdShipmentScreen').ItemQCDsdShipmentScreen,
  // Also inside the returns, where a job's tasks lead to it.
  [ScreenNames.RTV_INPUT_SCREEN]: () =>
    require('@/features/return-to-vendor/input/RTVInputScreen').RTVInputScreen,
  [ScreenNames.ORDER_HISTORY_SCREEN]: () =>
    require('@/features/order-history/list/OrderHistory').OrderHistory,
  [ScreenNames.ORDER_HISTORY_ITEM_SCREEN]: () =>
    require('@/features/order-history/details/OrderHistoryItem').OrderHistoryItem,
  [ScreenNames.PICK_ITEM_FOR_REVIEW_SCREEN]: () =>
    require('@/features/reviews/item-decision/PickItemForReviewScreen').PickItemForReviewScreen,
  [ScreenNames.PICK_ITEM_CONFIRM_REJECT_SCREEN]: () =>
    require('@/features/reviews/item-decision/PickItemConfirmRejectScreen').PickItemConfirmRejectScreen,
  [ScreenNames.RACK_MANAGEMENT_REVIEW_LOCATION_SCREEN]: () =>
    require('@/features/rack-management/review/ReviewMappedLocationScreen').ReviewMappedLocationScreen,
  [ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN]: () =>
    require('@/features/rack-management/location-scan/AddRackMappingLocationScreen')
      .AddRackMappingLocationScreen,
  [ScreenNames.RACK_MANAGEMENT_ITEM_SCANNED_SCREEN]: () =>
    require('@/features/rack-management/item-scanned/ItemScannedScreen').ItemScannedScreen,
  [ScreenNames.RACK_MANAGEMENT_SELECT_ITEM_LOCATION_SCREEN]: () =>
    require('@/features/rack-management/destination/SelectItemLocationScreen').SelectItemLocationScreen,
  [ScreenNames.RACK_MANAGEMENT_SELECT_AND_MOVE_INVENTORY_SCREEN]: () =>
    require('@/features/rack-management/movement/SelectAndMoveInventoryScreen').SelectAndMoveInventoryScreen,
  [ScreenNames.RACK_MANAGEMENT_REMOVAL_POST_MOVEMENT_SCREEN]: () =>
    require('@/features/rack-management/removal/RemovalPostMovementScreen').RemovalPostMovementScreen,
  // Also inside the cycle count, which starts with it where no audit has to be chosen.
  [ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN]: () =>
    require('@/features/cycle-count/locations/LocationListing').LocationListing,
  [ScreenNames.SCAN_CYCLE_COUNT_LOCATION_SCREEN]: () =>
    require('@/features/cycle-count/location-scan/ScanLocation').ScanLocation,
  [ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN]: () =>
    require('@/features/cycle-count/items/ItemListing').ItemListing,
  [ScreenNames.SCAN_CYCLE_COUNT_ITEM_SCREEN]: () =>
    require('@/features/cycle-count/item-scan/ScanItem').ScanItem,
  [ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN]: () =>
    require('@/features/cycle-count/report/ReportInventory').ReportInventory,
  [ScreenNames.TASK_UNASSIGN_ERROR_SCREEN]: () =>
    require('@/features/loader/task-unassigned/TaskUnassignErrorScreen').TaskUnassignErrorScreen,
  [ScreenNames.FLEX_HANDLER_BUZZER_SCREEN]: () =>
    require('@/navigation/alerts/FlexHandlerBuzzer').FlexHandlerBuzzer,
  [ScreenNames.POD_STRESS_HANDLER_SCREEN]: () =>
    require('@/navigation/alerts/PodStressBuzzer').PodStressBuzzer,
};

/** What the navigators hold. */
export const nestedRoutes = {
  // drawers
  [ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR]: {
    [ScreenNames.LOADER_JOBS_NAVIGATOR]: () => require('@/navigation/navigators/stacks').LoaderJobsNavigator,
    [ScreenNames.RTV_NAVIGATOR]: () => require('@/navigation/navigators/stacks').RTVAppNavigator,
    [ScreenNames.UNLOADING_APP_NAVIGATOR]: () =>
      require('@/navigation/navigators/stacks').UnloadingAppNavigator,
    [ScreenNames.CYCLE_COUNT_APP_NAVIGATOR]: () =>
      require('@/features/cycle-count/entry/CycleCountAppNavigator').CycleCountAppNavigator,
  },
  [ScreenNames.LOADER_START_PAGE]: {
    [ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR]: () =>
      require('@/navigation/navigators/stacks').ItemReviewsAppNavigator,
    [ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR]: () =>
      require('@/navigation/navigators/stacks').PackagingReviewsAppNavigator,
    [ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR]: () =>
      require('@/navigation/navigators/stacks').ImageUploadIssuesAppNavigator,
    [ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR]: () =>
      require('@/navigation/navigators/stacks').RackManagementAppNavigator,
  },
  [ScreenNames.PICKER_PAGES_WITH_DRAWER]: {
    [ScreenNames.PICKER_HOMESCREEN]: () =>
      require('@/features/picking-home/home/PickingHomeScreen').PickingHomeScreen,
  },
  [ScreenNames.HANDLER_START_PAGE]: {
    [ScreenNames.HANDLER_APP_NAVIGATOR]: () => require('@/navigation/navigators/stacks').HandlerAppNavigator,
  },

  // stacks
  [ScreenNames.LOADER_JOBS_NAVIGATOR]: {
    [ScreenNames.LOADER_JOBS_SCREEN]: () =>
      require('@/features/loader/jobs-home/LoaderJobsScreen').LoaderJobsScreen,
  },
  [ScreenNames.RTV_NAVIGATOR]: {
    [ScreenNames.RTV_NAVIGATOR_SCREEN]: () =>
      require('@/features/return-to-vendor/home/RTVHomeScreen').RTVHomeScreen,
    [ScreenNames.RTV_JOB_DETAILS_SCREEN]: () =>
      require('@/features/return-to-vendor/job-details/RTVJobDetailsScreen').RTVJobDetailsScreen,
    [ScreenNames.RTV_INPUT_SCREEN]: () =>
      require('@/features/return-to-vendor/input/RTVInputScreen').RTVInputScreen,
    [ScreenNames.RTV_INVOICE_GENERATED_SCREEN]: () =>
      require('@/features/return-to-vendor/invoice/RTVInvoiceGeneratedScreen').RTVInvoiceGeneratedScreen,
  },
  [ScreenNames.UNLOADING_APP_NAVIGATOR]: {
    [ScreenNames.UNLOADING_SCAN_SCREEN]: () =>
      require('@/features/loader/unloading/UnloadingScanScreen').UnloadingScanScreen,
  },
  [ScreenNames.CYCLE_COUNT_APP_NAVIGATOR]: {
    [ScreenNames.CYCLE_COUNT_AUDIT_TASK_SELECTION_SCREEN]: () =>
      require('@/features/cycle-count/entry/AuditTaskSelection').AuditTaskSelection,
    [ScreenNames.CYCLE_COUNT_LOCATION_LISTING_SCREEN]: () =>
      require('@/features/cycle-count/locations/LocationListing').LocationListing,
  },
  [ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR]: {
    [ScreenNames.ITEM_REVIEWS_HOMESCREEN]: () =>
      require('@/features/reviews/queues/ItemReviewsContainer').ItemReviewsHomeScreen,
  },
  [ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR]: {
    [ScreenNames.PACKAGING_REVIEWS_HOME_SCREEN]: () =>
      require('@/features/reviews/queues/PackagingReviewsScreen').PackagingReviewsScreen,
    [ScreenNames.PACKAGING_CONFIRM_REJECT_SCREEN]: () =>
      require('@/features/reviews/bag-decision/PackagingConfirmRejectScreen').PackagingConfirmRejectScreen,
  },
  [ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR]: {
    [ScreenNames.IMAGE_UPLOAD_ISSUES_HOMESCREEN]: () =>
      require('@/features/reviews/queues/ItemReviewsContainer').ImageUploadIssuesHomeScreen,
  },
  [ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR]: {
    [ScreenNames.RACK_MANAGEMENT_MAP_ITEMS_TO_BIN_SCREEN]: () =>
      require('@/features/rack-management/item-scan/MapItemsToBinScreen').MapItemsToBinScreen,
  },
  [ScreenNames.LOADER_PAGES_WITH_DRAWER]: {
    [ScreenNames.LOADER_HOMESCREEN]: () =>
      require('@/features/putaway/task-list/LoaderHomeScreen').LoaderHomeScreen,
  },
  [ScreenNames.PICKER_NAVIGATOR]: {
    [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION]: () =>
      require('@/features/order-picking/recommendation/PackagingRecommendationScreen')
        .PackagingRecommendationScreen,
    [ScreenNames.ORDER_ITEMS_PICKING]: () =>
      require('@/features/order-picking/picking/OrderItemsPickingScreen').OrderItemsPickingScreen,
    [ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW]: () =>
      require('@/features/order-picking/reviews/ItemWithManagerReviewScreen').ItemWithManagerReviewScreen,
    [ScreenNames.PICKER_IMAGE_CAPTURE]: () =>
      require('@/features/order-picking/photos/ImageCaptureScreen').ImageCaptureScreen,
    [ScreenNames.PACKAGING_HOME_SCREEN]: () =>
      require('@/features/packaging/PackagingHomeScreen').PackagingHomeScreen,
    [ScreenNames.ORDER_SUMMARY_SCREEN]: () =>
      require('@/features/order-completion/summary/OrderSummary').OrderSummary,
    [ScreenNames.PACKAGING_GIFTBAG_SCREEN]: () =>
      require('@/features/packaging/gift-bags/PackagingGiftBagScreen').PackagingGiftBagScreen,
    [ScreenNames.GIG_PERFORMANCE_SCREEN]: () =>
      require('@/features/picking-home/performance/GigPerformanceScreen').GigPerformanceScreen,
    [ScreenNames.GIG_INCENTIVE_SCREEN]: () =>
      require('@/features/picking-home/performance/GigIncentiveScreen').GigIncentiveScreen,
    [ScreenNames.SALES_RETURN_HOME_SCREEN]: () =>
      require('@/features/order-history/return-home/DeHandshakeScreen').DeHandshakeScreen,
    [ScreenNames.SALES_RETURN_PICKING_SCREEN]: () =>
      require('@/features/order-history/return-scan/SalesReturnPicking').SalesReturnPicking,
    [ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN]: () =>
      require('@/features/order-completion/handover-slot/OnboardingScreen').OnboardingScreen,
    [ScreenNames.PIGEON_HOLE_SCANNING_SCREEN]: () =>
      require('@/features/order-completion/handover-slot/PigeonHoleScanScreen').PigeonHoleScanScreen,
    [ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN]: () =>
      require('@/features/order-completion/handover-slot/PigeonHoleManualEnterScreen')
        .PigeonHoleManualEnterScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN]: () =>
      require('@/features/replenishment/start/TaskStartScreen').TaskStartScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_2_ITEM_SCANNING_SCREEN]: () =>
      require('@/features/replenishment/pickup/ItemScanningScreen').ItemScanningScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_3_ENTER_MANUAL_BARCODE_SCREEN]: () =>
      require('@/features/replenishment/manual-barcode/EnterManualBarcodeScreen').EnterManualBarcodeScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN]: () =>
      require('@/features/replenishment/quantity/InputScreen').InputScreen,
    [ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN]: () =>
      require('@/features/replenishment/destination/DestinationLocationScanScreen')
        .DestinationLocationScanScreen,
  },
  [ScreenNames.CATALOGUE_NAVIGATOR]: {
    [ScreenNames.CATALOGUE_HOME_SCREEN]: () => require('@/features/catalogue/home/CatelogHome').CatelogHome,
    [ScreenNames.CATALOGUE_CATEGORY_SCREEN]: () =>
      require('@/features/catalogue/category/CategoryScreen').CategoryScreen,
    [ScreenNames.CATALOGUE_PRODUCT_SCREEN]: () =>
      require('@/features/catalogue/product/ProductDetails').ProductDetails,
  },
  [ScreenNames.HANDLER_APP_NAVIGATOR]: {
    [ScreenNames.HANDLER_HOME_SCREEN]: () =>
      require('@/features/handover/home/HandlerHomeScreen').HandlerHomeScreen,
    [ScreenNames.DE_SCANNING_SCREEN]: () =>
      require('@/features/handover/de-scanning/DEScanningScreen').DEScanningScreen,
    [ScreenNames.HANDLER_ORDER_DETAILS_SCREEN]: () =>
      require('@/features/handover/order-details/OrderDetailsScreen').OrderDetailsScreen,
    [ScreenNames.HANDLER_ORDER_SCAN_SCREEN]: () =>
      require('@/features/handover/order-scan/OrderScanScreen').OrderScanScreen,
    [ScreenNames.HANDLER_BAG_SCAN_SCREEN]: () =>
      require('@/features/handover/bag-return/HandlerBagScanScreen').HandlerBagScanScreen,
    [ScreenNames.HANDOVER_SUCCESS_SCREEN]: () =>
      require('@/features/handover/success/HandoverSuccessScreen').HandoverSuccessScreen,
  },
} satisfies Partial<Record<RouteName, RouteTable>>;

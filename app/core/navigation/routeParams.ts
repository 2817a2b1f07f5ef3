import type { UserRole } from '@/core/session/authTypes';
import type { CatalogCategory } from '@/features/catalogue/types';
import type { EItemCardPressHandlerTypes } from '@/features/cycle-count/types';
import type { ReviewOrderDetails } from '@/features/reviews/types';
import type { OrderJobGroup } from '@/orders/types';
import type { LoaderJob } from '@/task-service/jobs/jobTypes';
import type { RackMgmtPageType } from '@/task-service/racks/rackLocationTypes';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import type { InwardingType, JobType, TaskState } from '@/task-service/tasks/taskVocabulary';
import type { RouteName, ScreenNames } from './screenNames';

type JobMeta = LoaderJob['job_meta'];

/** Opens a navigator at one of its own routes. */
export interface NestedRoute {
  screen?: RouteName;
  params?: object;
}

/** How the jobs home opens an inwarding job. */
export interface InwardingScreenParams {
  title: string;
  subtitle: string;
  jobId: string;
  version: number;
  orderGroupId: string;
  isGamma: boolean;
  prExpiryTimer?: LoaderJob['pr_expiry_timer'];
  prExpiryTimeLeft?: string;
  isPRTimerExpired: boolean;
}

type InwardingScanParams = Pick<InwardingScreenParams, 'title' | 'subtitle' | 'jobId' | 'orderGroupId'>;

/** How the jobs home opens an item-QC or goods-receipt job. */
export interface QCJobScreenParams {
  tid?: string;
  jobId: string;
  jobType: JobType;
  jobMeta: JobMeta;
  referenceId: string;
  invoiceNumber: string;
  supplierName: string;
  typeOfInwarding?: InwardingType;
  invoiceAmount?: number | string;
  invoiceDate?: number | string;
}

interface OrderJobParams {
  orderJobId?: string;
}

interface InwardingLocationParams {
  lpnId?: string;
  hasNavigatedFromResumeTask?: boolean;
}

interface PRPhotoParams {
  jobId: string;
  /** Absent for a gamma job. */
  jobMeta?: JobMeta;
  /** Only for a gamma job, which can have several invoices. */
  invoiceId?: string;
}

interface CycleCountLocationParams {
  jobId?: string;
  locationId?: string;
  jobVersion?: number;
}

interface ItemReviewParams {
  id: ReviewOrderDetails['id'];
  tid: string;
  orderJobId: string;
}

interface CatalogueParams {
  storeId?: string;
  isEditOrderFlow?: boolean;
  orderId?: string;
  replaceItemId?: string;
}

/** Parameters of the routes that take any. Every other route takes none. */
interface KnownParams {
  [ScreenNames.LOGIN_PART_TWO]: { phoneNumber?: string; tid?: string };
  [ScreenNames.LOGIN_ROLE_SELECTION]: {
    phoneNumber?: string;
    otpVal?: string;
    tid?: string;
    username?: string;
    roles?: UserRole[];
  };

  // Navigators
  [ScreenNames.LOADER_START_PAGE]: NestedRoute;
  [ScreenNames.LOADER_PAGES_WITH_DRAWER]: NestedRoute & { jobId?: string };
  [ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR]: NestedRoute;
  [ScreenNames.LOADER_JOBS_NAVIGATOR]: NestedRoute;
  [ScreenNames.PICKER_PAGES_WITH_DRAWER]: NestedRoute;
  [ScreenNames.PICKER_NAVIGATOR]: NestedRoute;
  [ScreenNames.CATALOGUE_NAVIGATOR]: NestedRoute;
  [ScreenNames.HANDLER_START_PAGE]: NestedRoute;
  [ScreenNames.HANDLER_APP_NAVIGATOR]: NestedRoute;
  [ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR]: NestedRoute;
  [ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR]: NestedRoute;
  [ScreenNames.PACKAGING_REVIEWS_APP_NAVIGATOR]: NestedRoute;
  [ScreenNames.RACK_MANAGEMENT_APP_NAVIGATOR]: NestedRoute;
  [ScreenNames.CYCLE_COUNT_APP_NAVIGATOR]: NestedRoute;
  [ScreenNames.RTV_NAVIGATOR]: NestedRoute;
  [ScreenNames.UNLOADING_APP_NAVIGATOR]: NestedRoute;

  // Picker
  [ScreenNames.PICKER_HOMESCREEN]: { showStoreSwitchPopup?: boolean };
  [ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN]: { url: string };
  [ScreenNames.ORDER_LISTING_SCREEN]: { jobGroup: Partial<OrderJobGroup> };
  [ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION]: OrderJobParams;
  [ScreenNames.ORDER_ITEMS_PICKING]: OrderJobParams;
  [ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW]: OrderJobParams;
  [ScreenNames.PICKER_IMAGE_CAPTURE]: OrderJobParams;
  [ScreenNames.PACKAGING_HOME_SCREEN]: { orderId: string; navigateToHomeOnBack?: boolean };
  [ScreenNames.PACKAGING_GIFTBAG_SCREEN]: {
    orderId: string;
    navigateToHomeOnBack?: boolean;
    showIceBagNudge?: boolean;
  };
  [ScreenNames.ORDER_SUMMARY_SCREEN]: {
    orderId: string;
    updatePackaging?: boolean;
  };
  [ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN]: { orderId: string };
  [ScreenNames.PIGEON_HOLE_SCANNING_SCREEN]: { orderId: string; pigeonHoleNumber?: string };
  [ScreenNames.PIGEON_HOLE_MANUAL_ENTER_SCREEN]: { orderId: string };
  [ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN]: { taskId: string };
  [ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN]: { isCompleted?: boolean };
  [ScreenNames.SALES_RETURN_PICKING_SCREEN]: {
    orderId?: string;
    orderDate?: number | string;
    isSRTypeInwarding?: boolean;
    inwardingJobId?: string;
    version?: number | string;
    isElectronicFlowEnabled?: boolean;
  };
  [ScreenNames.ORDER_HISTORY_ITEM_SCREEN]: { id: string };
  [ScreenNames.CATALOGUE_HOME_SCREEN]: CatalogueParams;
  [ScreenNames.CATALOGUE_CATEGORY_SCREEN]: CatalogueParams & {
    id: CatalogCategory['id'];
    categoryName: string;
    searchKeywordForCategory?: string;
  };
  [ScreenNames.CATALOGUE_PRODUCT_SCREEN]: { storeId: string };

  // Handler
  [ScreenNames.HANDLER_HOME_SCREEN]: { showNoOrderBagde?: boolean };
  [ScreenNames.HANDLER_ORDER_DETAILS_SCREEN]: { disableLoadData?: boolean };
  [ScreenNames.HANDLER_ORDER_SCAN_SCREEN]: { orderJobId: string; bags: number; pigeonHoleSlot: string };
  [ScreenNames.HANDOVER_SUCCESS_SCREEN]: { orderId?: string; noOfBags?: number };

  // Loader
  [ScreenNames.TASK_UNASSIGN_ERROR_SCREEN]: { title: string; taskId: string };
  [ScreenNames.LOADER_HOMESCREEN]: { jobId: string };
  [ScreenNames.START_PUTAWAY_SCREEN]: { taskId: string; totalUnit: number };
  [ScreenNames.PUTAWAY]: { itemCount?: number; totalUnit: number };
  [ScreenNames.PUTAWAY_ITEMS]: { locationId: string; totalUnit: string; isNewLocationScanned?: boolean };
  [ScreenNames.PUTAWAY_ADD_NEW_LOCATION]: { skuId: string };
  [ScreenNames.INWARDING_SCAN_SCREEN]: InwardingScanParams & { lpnId?: string };
  [ScreenNames.LPN_INWARDING_SCAN_SCREEN]: InwardingScanParams;
  [ScreenNames.INWARDING_LOCATION_SCAN_SCREEN]: InwardingLocationParams & { jobId?: string };
  [ScreenNames.INWARDING_ADD_NEW_LOCATION_SCREEN]: InwardingLocationParams & {
    locationId: string;
    locationQrCode: string;
    skuId: string;
    taskId: string;
  };
  [ScreenNames.INWARDING_INPUT_SCREEN]: InwardingLocationParams & { locationId: string };
  [ScreenNames.INWARDING_MANAGER_REVIEW_SCREEN]: InwardingScreenParams;
  [ScreenNames.INWARDING_MANAGER_TASK_LIST_SCREEN]: {
    title: string;
    subtitle: string;
    taskState: TaskState;
    jobId: string;
  };
  [ScreenNames.INWARDING_MANAGER_DISPOSITION_SCREEN]: { selectedBatchId: string; taskState: TaskState };
  [ScreenNames.RAISE_PR_SCREEN]: Pick<InwardingScreenParams, 'jobId'> &
    Partial<InwardingScreenParams> & {
      jobVersion?: number;
    };
  [ScreenNames.START_ITEM_QC_SCREEN]: QCJobScreenParams;
  [ScreenNames.START_GRN_REVIEW_SCREEN]: QCJobScreenParams;
  [ScreenNames.ITEM_QC_SUMMARY_SCREEN]: QCJobScreenParams;
  [ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN]: {
    taskId?: string;
    jobId: string;
    typeOfInwarding?: InwardingType;
    jobType: JobType;
    fetchMrp?: boolean;
  };
  [ScreenNames.PR_SUMMARY_SCREEN]: { jobId: string; jobMeta: JobMeta };
  [ScreenNames.SHARE_PR_SCREEN]: {
    jobId: string;
    tid: string;
    jobMeta: JobMeta;
    isPrRequired: boolean;
    isPRUploaded?: boolean;
    jobVersion?: number;
  };
  [ScreenNames.PR_SIGN_APPROVAL_SCREEN]: PRPhotoParams;
  [ScreenNames.PR_UPLOADED_SCREEN]: PRPhotoParams;
  [ScreenNames.RTV_JOB_DETAILS_SCREEN]: {
    jobId?: string;
    sellerName?: string;
    sellerId?: string;
    category?: string;
    version?: number | string;
  };
  [ScreenNames.RTV_INPUT_SCREEN]: { screen?: string; isCameViaHomeScreen?: boolean };
  [ScreenNames.RTV_INVOICE_GENERATED_SCREEN]: { challanId: string };
  [ScreenNames.SCAN_CYCLE_COUNT_LOCATION_SCREEN]: CycleCountLocationParams;
  [ScreenNames.CYCLE_COUNT_ITEM_LISTING_SCREEN]: CycleCountLocationParams;
  [ScreenNames.SCAN_CYCLE_COUNT_ITEM_SCREEN]: {
    itemCountFlow: EItemCardPressHandlerTypes;
    locationId: string;
    jobId: string;
    selectedTaskId?: string;
  };
  [ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN]: {
    taskId?: string;
    jobId?: string;
    hasNavigatedFromResumeTask?: boolean;
  };

  // Manager
  [ScreenNames.PICK_ITEM_FOR_REVIEW_SCREEN]: ItemReviewParams;
  [ScreenNames.PICK_ITEM_CONFIRM_REJECT_SCREEN]: ItemReviewParams;
  [ScreenNames.PACKAGING_CONFIRM_REJECT_SCREEN]: { orderJobId: string; itemId: ReviewOrderDetails['id'] };
  [ScreenNames.RACK_MANAGEMENT_MAP_ITEMS_TO_BIN_SCREEN]: { openSidebar?: boolean };
  [ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN]: {
    pageType?: RackMgmtPageType;
    fromLocationId?: string;
    locationId?: string;
    nextFlow?: string;
  };
  [ScreenNames.RACK_MANAGEMENT_ITEM_SCANNED_SCREEN]: { pageType: RackMgmtPageType; item: SkuInfo };
  [ScreenNames.RACK_MANAGEMENT_SELECT_ITEM_LOCATION_SCREEN]: { locationId: string };
  [ScreenNames.RACK_MANAGEMENT_SELECT_AND_MOVE_INVENTORY_SCREEN]: {
    fromLocationId: string;
    locationId: string;
    uuid: string;
  };
  [ScreenNames.RACK_MANAGEMENT_REMOVAL_POST_MOVEMENT_SCREEN]: { fromLocationId: string; locationId: string };
}

/** The parameters of every route. */
export type RouteParams = {
  [Route in RouteName]: Route extends keyof KnownParams ? KnownParams[Route] : undefined;
};

/** The parameters as the last argument of a call that opens a route: left out where the route needs none. */
export type ParamsArgument<Route extends RouteName> = undefined extends RouteParams[Route]
  ? [params?: undefined]
  : object extends RouteParams[Route]
    ? [params?: RouteParams[Route]]
    : [params: RouteParams[Route]];

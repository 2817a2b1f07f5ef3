import { BASE_URLS_AT_START } from '@/core/config/constants';
import { buildConfig } from '@/platform/buildConfig';

/** The back end's hosts, fixed for as long as the app runs. */
export const ServiceURL = {
  /** Tasks, jobs, users, racks, reviews, handover, uploads. */
  SCM_API_GATEWAY: BASE_URLS_AT_START.taskService,
  /** Login and logout. */
  ZUNO_PICKER_FRONT: BASE_URLS_AT_START.pickerService,
  /** Orders, store status, invoices, picker photos, catalogue, the sending of OTPs, push tokens. */
  PICKER_API_GATEWAY_SERVICE: BASE_URLS_AT_START.pickerApiGateway,
};

// Paths. `fillPath` fills the placeholders; a path that ends in "=" or "/" takes an encoded value (`encodeValue`),
// and `withQuery` appends a query.

// Picker front service
export const LOGIN = '/api/v1/zuno-picker/login';
export const LOGOUT_USER = '/api/v1/zuno-picker/logout';

// Picker API gateway
export const SEND_V2_OTP = '/api/v2/zuno-picker/send-otp';
export const GET_ACTIVE_JOBS = '/api/v1/zuno-picker/get-active-jobs';
export const STORE_STATUS = '/api/v1/zuno-picker/store/{0}/details';
export const STORE_STATUS_UPDATE = '/api/v1/zuno-picker/{0}/on-off';
export const ACK_ORDER = '/api/v1/zuno-picker/job/{0}/ack-order';
export const CANCEL_ORDER = '/api/v1/zuno-picker/job/{0}/cancel-order';
export const VERIFY_OTP = '/api/v1/zuno-picker/job/{0}/verify-otp';
export const CONFIRM_BILL_AMOUNT = '/api/v1/zuno-picker/job/{0}/confirm-bill';
export const ADD_INVOICE = '/api/v1/zuno-picker/job/{0}/add-invoice';
export const UPDATE_ITEMS = '/api/v1/zuno-picker/job/{0}/update-items';
export const MARK_ORDER_FOR_DELIVERY = '/api/v1/zuno-picker/job/{0}/delivery-ready';
export const SALES_RETURN = '/api/v1/zuno-picker/job/{0}/sales-return';
export const GET_JOB_DETAILS = '/api/v1/zuno-picker/job/{0}';
export const FETCH_B2C_INVOICING = '/api/v1/zuno-picker/b2c/invoice';
export const SYNC_DEVICE_TOKEN = '/api/v1/zuno-picker/device-mapping';
export const SUBMIT_PICKER_IMAGES = '/api/v1/zuno-picker/image/upload/{0}';
export const GET_HISTORY = '/api/v1/zuno-picker/get-history';
export const GET_ALL_JOB_STATES = '/api/v1/zuno-picker/job-states';
export const FETCH_PICK_ASSET = '/api/v1/zuno-picker/assetTracker/issueAsset';
export const FETCH_DROP_ASSET = '/api/v1/zuno-picker/assetTracker/returnAsset';
export const GET_REVIEW_ORDER_IMAGE_UPLOAD = '/api/v1/zuno-picker/reviewOrder/v2/{0}/IMAGE_UPLOAD';
export const REPORT_ISSUE = '/api/v1/zuno-picker/reportItem/{0}';
export const GET_CATEGORIES_MENU = '/api/v1/data-service/menu?storeId={0}';
export const UPDATE_SKU_AVAILABILITY = '/api/v1/zuno-picker/sku/availability';

// Task service gateway: users, tasks and jobs
export const USER_ROLE = '/api/v1/user/data';
export const AUTHENTICATE = '/api/v1/user/authenticate';
export const GET_ONGOING_LOADER_TASK = '/api/v1/inprogresstasks';
export const GET_INWARDING_POD_CONFIG = '/api/v1/podConfig';
export const GET_LOADER_JOBS = '/api/v1/jobs';
export const GET_JOB = '/api/v1/job?jobId=';
export const UPDATE_JOB = '/api/v1/job';
export const COMPLETE_JOB = '/api/v1/job/complete';
export const PARTIALLY_COMPLETE_JOB = '/api/v1/job/partiallyComplete';
export const GET_INWARDING_TASKS = '/api/v2/tasks';
export const GET_TASKS_BY_JOB_ID = '/api/v3/task/getTasksByJobId';
export const GET_TASK_BY_TASK_ID = '/api/v1/task';
export const GET_TASK_STATE = '/api/v1/task-manager/getTaskState?taskId=';
export const CREATE_TASK = '/api/v1/tasks/create';
export const ASSIGN_TASK = '/api/v1/task/assign';
export const PARTIAL_COMPLETE_TASK = '/api/v1/task/partiallyComplete';
export const COMPLETE_TASK = '/api/v1/task/complete';
export const RESET_TASK = '/api/v1/task/reset';
export const GET_MRP_LOOKUP = '/api/v1/mrpLookup';
export const GET_PROCURED_SKU_DETAILS = '/api/v1/procuredSkuDetails';
export const GET_LOCATION_FOR_SKU = '/api/v1/location';
export const GET_SKUS_DETAILS_SCAN = '/api/v1/getSkuDetailsFromBarcode?barcode=';
export const GET_SKUS_DETAILS_SCAN_WITH_SKU_ID = '/api/v1/getSkuInfo?skuIds=';
export const GET_PICKER_METRICS = '/api/v1/podUserMetrics';
export const FETCH_SALES_RETURN_OTP = '/api/v1/delivery/{0}/jobs';
export const IMAGE_UPLOAD_METADATA = '/api/v1/presignedFileUploadUrl';
export const PATCH_POD_STRESS_AKNOWLEDGEMENT = '/api/v1/acknowledge/pickerStressNotification?storeId={0}';

// Task service gateway: reviews, racks and handover
export const REPORT_ITEM = '/api/v1/picker/reportItem?orderId={0}';
export const PICKER_REVIEW_ORDER_STATUS = '/api/v1/picker/reviewOrder?orderId={0}';
export const PICKER_REVIEW_ORDER_STATUS_V2 = '/api/v1/picker/reviewOrder?orderId={0}&issueType={1}';
export const UPDATE_REVIEW_ORDER = '/api/v1/manager/reviewOrder?orderId={0}';
export const GET_REVIEW_ORDERS_COUNT = '/api/v1/manager/reviewOrdersCount';
export const GET_REVIEW_ORDERS = '/api/v1/manager/reviewOrders';
export const GET_REVIEW_ORDERS_V2 = '/api/v1/manager/reviewOrders/{0}';
export const GET_RACK_MANAGEMENT_LOCATIONS_BY_QR_CODE = '/api/v1/rack/qr-code-lookup?qrCode=';
export const GET_RACK_MANAGEMENT_LOCATIONS_BY_SKU_ID_V2 = '/skuLocationAndInventoryDetails/';
export const POST_RACK_MANAGEMENT_INVENTORY_MOVEMENT = '/api/v1/manager/inventoryMovement/';
export const UPDATE_RACK_MAPPING = '/api/v1/rack/add-item-mapping';
export const VALIDATE_RACK_MAPPING = '/api/v1/rack/validate-item-mapping';
export const REMOVE_RACK_MAPPING = '/api/v1/item-mapping';
export const HANDOVER_DE_OTP_VERIFICATION = '/api/v1/pickup/otp/verify';
export const GET_HANDOVER_ORDER_API = '/api/v1/handover/orders';
export const REPORT_ISSUE_HANDOVER_ORDER_API = '/api/v1/handover/report/order';
export const HANDOVER_CONFIRM_PICKUP = '/api/v1/handler/confirmPickup?orderIds=';
export const HANDOVER_SCAN_ORDER = '/api/v1/handler/scanBill';
export const HANDOVER_CONFIRM_BAG_RETURN = '/api/v1/handler/stockAdjustment';

// Not called by the app
export const SEND_OTP = '/api/v1/zuno-picker/send-otp';
export const GET_PICKER_INFO = '/api/v1/zuno-picker/info';
export const BAR_CODE_INFO = '/api/v1/loader/barcode-info/{0}/{1}';
export const FETCH_INVOICING_CONFIG = '/api/v1/zuno-picker/invoice_config';
export const ADD_BILL_INVOICE = '/api/v1/zuno-picker/job/{0}/add-invoice';
export const GET_RACK_MANAGEMENT_LOCATIONS_BY_SKU_ID = '/api/v2/rack/all-locations?skuId=';
export const HANDOVER_GET_ORDERS = '/api/v1/handler/orderDetails?orderIds=';
export const BASE_ZUNO_PICKERS = buildConfig.PICKER_FRONT_STAGING_URL ?? '';
export const LOGIN_DIRECT = `${buildConfig.PICKER_STAGING_URL ?? ''}/api/v1/zuno-pickers/login`;

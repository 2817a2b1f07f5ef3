import { ENudgeType } from './types';

/** Screens as the analytics events of order picking name them. */
export const PickingScreenNamesForInstrumentation = {
  PICKING_SCREEN: 'Picking_screen',
  REUSABLE_BAG_SCREEN: 'reusable-bag-screen',
  BULK_ORDER_NUDGE: 'Bulk-order-nudge',
  COMPOSTABLE_BAG_SCREEN: 'compostable-bag-screen',
  QR_STICKER_SCREEN: 'qr-sticker-bag-screen',
  PACKAGING_RECOMMENDATION_SCREEN: 'packaging-recommendation-screen',
};

/** What the analytics events of order picking are about. */
export const PickingObjectNames = {
  CLICK_REMOVE_ITEM: 'remove-item',
  REPLACE_ITEM: 'replace-item',
  CLICK_REPORT_BARCODE_ITEM: 'report-barcode-item',
  BARCODE_SCAN_ERROR: 'barcode-scan-error',
  PACKAGING_RECOMMENDATION: 'Packaging-recommendation',
  BULK_ORDER_NUDGE_DISPLAY: 'bulk_order_nudge_display',
  START_PICKING: 'Start-picking',
  IMPRESSION_ITEM_NOT_PART_OF_ORDER: 'item-not-in-order',
  CLICK_START_CONFIRMING_ITEMS: 'click-start-confirming-items',
  MULTI_QTY_DISPLAY: 'multi_qty_display',
  CANCEL_ORDER: 'cancel-order',
  PICKING_ITEM_BARCODE_SCAN: 'picking_item_barcode_scan',
  IMPRESSION_ITEM_SCAN: 'item-scan',
  PICKING_ITEM_IMEI_SCANNED: 'picking_item_imei_scanned',
  VARIANT: 'variant',
  IMPRESSION_ITEM_ALREADY_PICKED: 'item-already-picked',
  PICKING_ITEM_LOCATION: 'picking_item_location',
  ENTER_BARCODE_MANUALLY: 'enter-barcode-manually',
  CONFIRM_ORDER2: 'confirm-order2',
  ORDER_DETAILS: 'order-details',
  START_PICKER_TIMER: 'start_picking_timer',
  CONFIRM_PICKER_TIMER: 'confirm_item_pickup_timer',
  HEADER_LOGOUT_CTA: 'header-logout-cta',
  ENTER_BARCODE_MANUALLY_TOGGLE: 'enter-barcode-manually-toggle',
  REPORT_ITEM_ISSUE_TOGGLE: 'report_item_issue_toggle',
  PICKING_ITEM_IMEI_INPUT: 'picking_item_imei_input',
  PICKING_ITEM_IMEI_INPUT_CONFIRM: 'picking_item_imei_input_confirm',
  PICKING_ITEM_IMEI_SCANNED_ERROR: 'picking_item_imei_scanned_error',
};

/** Why a nudge was shown. */
export const PickingObjectValues = {
  WRONG_BATCH_SCAN: 'NON_RECOMM_BATCH_SCAN',
  EXPIRED_ITEM_SCANNED: 'Expired item scanned',
};

/** Metric events. */
export const PICKING_NR_EVENT_NAMES = {
  UPDATE_ITEMS_REQ_ERROR: 'UPDATE_ITEMS_REQ_ERROR',
  FNV_SCAN_ERROR: 'FNV_SCAN_ERROR',
  FEFO_SCAN: 'FEFO_SCAN',
  LOGOUT_FROM_HEADER: 'LOGOUT_FROM_HEADER',
  MANUAL_BARCODE_SELECTION: 'MANUAL_BARCODE_SELECTION',
  ON_REPORT_ISSUE: 'ON_REPORT_ISSUE',
  ITEM_NOT_PART_OF_ORDER: 'ITEM_NOT_PART_OF_ORDER',
  CONFIRM_ITEM_CTA_CLICK: 'CONFIRM_ITEM_CTA_CLICK',
  EMPTY_PICKING_ONGOING_JOB: 'EMPTY_PICKING_ONGOING_JOB',
  TIME_TO_REDIRECT: 'TIME_TO_REDIRECT',
};

const { PACKAGING_RECOMMENDATION, BULK_ORDER_NUDGE_DISPLAY } = PickingObjectNames;

const NUDGE_EVENTS: Readonly<Record<ENudgeType, { screenName: string; objectName: string }>> = {
  [ENudgeType.REUSABLE_NUDGE]: {
    screenName: PickingScreenNamesForInstrumentation.REUSABLE_BAG_SCREEN,
    objectName: PACKAGING_RECOMMENDATION,
  },
  [ENudgeType.BULK_ORDER_NUDGE]: {
    screenName: PickingScreenNamesForInstrumentation.BULK_ORDER_NUDGE,
    objectName: BULK_ORDER_NUDGE_DISPLAY,
  },
  [ENudgeType.NON_REUSABLE_ORDER_NUDGE]: {
    screenName: PickingScreenNamesForInstrumentation.COMPOSTABLE_BAG_SCREEN,
    objectName: PACKAGING_RECOMMENDATION,
  },
  [ENudgeType.QR_STICKER_NUDGE]: {
    screenName: PickingScreenNamesForInstrumentation.QR_STICKER_SCREEN,
    objectName: PACKAGING_RECOMMENDATION,
  },
};

/** The screen and the object that the events of a nudge name. Without a nudge both are empty. */
export const InitScreenNamesAObjectName = (nudge?: ENudgeType | null) =>
  nudge ? NUDGE_EVENTS[nudge] : { screenName: '', objectName: '' };

/** Screens as the events of the photo flow name them. */
export const ScreenNamesForInstrm = {
  IMAGE_UPLOAD: 'image-upload',
  CATURE_PHOTO: 'capture-photo',
  PHOTO_SUBMISSION: 'photo-submission',
};

export const PhotoSubmissionObjectNames = {
  CLICK_PHOTO: 'click_photo',
  CAPTURE_PHOTO_ERROR: 'capture-photo-error',
  REMOVE_PHOTO: 'remove_photo',
  CAPTURE_PHOTO: 'capture_photo',
  GO_BACK: 'go-back',
  CAMERA_BACK: 'camera-back',
  ADD_MORE_PHOTOS: 'add_more_photos',
  ADD_PHOTO: 'add_photo',
  SUBMIT_PHOTO: 'submit_photo',
  REPORT_ISSUE: 'report_issue',
  FETCH_REVIEW_STATUS: 'fetch_review_status',
  SINGLE_IMAGE_UPLOAD_SUCCESS: 'single-image-upload-success',
  SUBMIT_PHOTO_ERROR: 'submit-photo-error',
  SINGLE_IMAGE_UPLOAD_ERROR: 'single-image-upload-error',
  MODAL_CLOSE: 'error-modal-close',
};

/** Metric events of the photo flow. */
export const PHOTO_SUBMISSION_NR_EVENT_NAMES = {
  SINGLE_IMAGE_UPLOAD_ERROR: 'single-image-upload-error',
  SUBMIT_PHOTO_ERROR: 'submit-photo-error',
  IMAGE_DATA_ERROR: 'image-data-error',
  IMAGE_URI_ERROR: 'image-uri-error',
  CAMERA_IMAGE_CAPTURE_ERROR: 'camera-image-capture-error',
  PROMISE_ALL_SETTLE_FAILED: 'promise-all-settle-failed',
};

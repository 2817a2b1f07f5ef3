import { ENudgeType } from './types';

export const ORDER_PICKING_TEXTS = {
  GO_BACK: 'Go Back',
  REMOVE_MSG: 'Are you sure, you want to remove item?',
  REPORT_ITEM: 'Report Item',
  REMOVE_ITEM: 'Remove Item',
  CANCEL_ORDER: 'Cancel Order',
  REVIEW_BOX_TITLE: 'Items With Manager For Review',
  TOTAL_ITEMS: 'Total {0} item(s)',
  REPLACE_ITEM: 'Replace Item',
  ITEMS_WITH_MANAGER_TITLE: 'Items With Manager For Review',
  BARCODE_ISSUE_SUBMITTED_SUCCESSFULLY: 'Barcode issue submitted successfully',
  REPLACE_REQUEST_SUCCESS: 'Replace request sent successfully',
  GO_TO_LOCATION: 'Go to location "{0}" and place the item',
  CLOSE: 'Close',
  PREVIOUS: 'Previous',
  NEXT: 'Next',
  INVALID_PACKAGING_DATE: 'Invalid Packaging Date',
  WRONG_BATCH_SCANNED: 'Wrong Batch Scanned !',
  PLEASE_PICK_ITEM_WITH_PACKAGING: 'Please pick item with packaging date of {0}',
  SCAN_AGAIN: 'Scan Again',
  EXPIRED_ITEM_SCANNED: 'Expired Item Scanned!',
  REMOVE_THE_ITEM: 'Remove the item',
  FROM_THE_BIN: 'from the bin',
  SCAN_ANOTHER_ITEM: 'Scan another item',
  START_PICKING: 'Start Picking',
  BULK_ORDER_RECEIVED: 'Bulk Order Received',
  PLEASE_USE_TROLLEY: 'Please use a trolley to pick this order and use ',
  CLOTH_BAGS: 'cloth bags ',
  WHILE_PACKAGING: 'while packaging',
  NEW_ORDER: 'New Order',
  ORDER_HASH: '#{0}',
  START_CONFIRMING_ITEMS: 'Start Confirming Items',
  QUANTITY: 'x {0}',
  MARK_ITEMS_OOS: 'Mark Items OOS',
  STOP_RECEIVING_NEW_ORDERS_NOTE:
    'Are you sure you want to close your store?\n\nYou will stop receiving new orders.',
  CLOSE_STORE: 'Close Store',
  CONFIRM_ORDER: 'Confirm Order',
  REASON_FOR_CANCEL: 'Reason for cancelling?',
  OOS_WARNING_TEXT: 'All items in this order will be marked out of stock.',
  REPORT_BARCODE_ISSUE: 'Report Barcode Issue',
  ITEM_ALREADY_PICKED: 'Item Already Picked',
  ITEM_BELONGS_TO_NEWER: 'Item belongs to a newer batch',
  PLEASE_PRIORITIZE: 'Please prioritize picking item from an older batch',
  SCAN_OLDER_BATCH: 'Scan Older Batch',
  WARNING: 'Warning!',
  SUFFICIENT_PICKED: 'Quantity cannot be added. Sufficient units are already picked',
  PLEASE_SCAN_THE_HIGHLIGHTED_ITEM_ONLY: 'Please pick the highlighted item before scanning other items',
  UNIT_NOT_LOOKED_UP: 'Unit could not be looked up. Please scan it again',
  ITEM_PICKED_LOCATION: 'Item Pickup Locations ({0})',
  ITEM_PICKED_FLOORS: 'Item Pickup Floors:',
};

/** The item list and its footers. */
export const ORDER_PICKING_LIST_TEXTS = {
  ENTER_BARCODE_MANUALLY: 'Enter Bar Code Manually',
  REPORT_ISSUE: 'Report Issue',
  UNDO: 'UNDO',
  CONFIRM_ITEM: 'Confirm Item',
  REMOVE_ITEM: 'Remove Item',
  REMOVED: '{0} / {1} Removed',
  CONFIRMED: '{0} / {1} Confirmed',
  QUANTITY_PICKED: '{0} / {1} qty picked',
  TOTAL_ITEMS: 'Total Items',
  TOTAL_PRICE: 'Total Price',
};

export const MULTI_QTY_TEXTS = {
  CORRECT_QUANTITY_PICKED: 'Correct Quantity Picked',
  ENTER_QUANTITY_PICKED: 'Enter Quantity Picked',
  QUANTITY_TO_BE_PICKED: 'Quantity to be picked',
  CONFIRM: 'Confirm',
  ADD_INPUT_UNITS_PLACED: 'Add input of units placed in the bag',
  CHECK_FOR_RIGHT_QTY: 'Check for the right quantity in bag',
  ITEM_UNITS: 'Item units',
};

/** The capture of IMEI numbers. */
export const IMEI_TEXTS = {
  ENTER_IMEI_MANUALLY: 'Enter IMEI code manually',
  DOUBLE_CHECK_IMEI: 'Please double check the IMEI code',
  ENTER_IMEI: 'Enter IMEI code',
  REENTER_IMEI: 'Re-Enter IMEI code',
  IMEI_CODE_INCORRECT: 'IMEI code is incorrect',
  IMEI_NOT_MATCH: 'IMEI code does not match.',
  IMEI_SCANNED: 'IMEI Scanned',
  SCAN_IMEI_1: 'Scan IMEI no. 1',
  SCAN_IMEI_2: 'Scan IMEI no. 2',
  INCORRECT_IMEI_SCANNED: 'Incorrect IMEI no. scanned. Rescan IMEI no.',
  IMEI_SCANNED_SUCCESSFULLY: 'IMEI scanned successfully',
  SCAN_IMEI: 'Scan IMEI Code',
  CONFIRM: 'Confirm',
};

/** The manual barcode entry. */
export const MANUAL_QR_TEXTS = {
  HEADER_TEXT: 'Enter barcode manually',
  INPUT_BARCODE_PLACEHOLDER: 'Enter Last 4 Digits of Bar Code',
  MANUAL_CHOOSE_VARIANT_TEXT: 'Choose Variant',
  NO_MATCHING_RESULT: 'OOPS! NO matching results FOUND',
  SLECT_MANUAL_CTA_TEXT: 'Proceed with variant',
};

/** The photos of a picked order. */
export const IMAGE_CAPTURE_TEXTS = {
  REPORT_ISSUE: 'Report Issue',
  CLICK_A_PHOTO: 'Click a photo of the picked up items',
  CAPTURE_PHOTO: 'Capture Photo',
  IMAGE_LOST_TEXT: 'Are you sure you want to go back? Images will be lost.',
  SUBMIT_PHOTOS: 'Submit Photos',
  PLEASE_WAIT: 'Please wait while the manager \n approves the request',
  INFORM_MANAGER: 'Inform the manager to check the image \n upload issue request',
  REPORT_ISSUE_FAILED: 'Reporting issue failed. Please try again',
  IMAGE_SUBMISSION_FAILED: 'Photo submission failed',
  PLEASE_TRY_AGAIN: 'Please try again or report the issue',
  REVIEW_REJECTED: 'Report issue review has been rejected',
  REVIEW_STATUS_FAILED: 'Fetching review status for image upload issue went wrong',
  IMAGE_UPLOAD_FAILED: 'Image upload failed',
  IMAGE_UPLOAD_SUCCESS: 'Images uploaded successfully',
  TRY_AGAIN: 'Try Again',
  UPLOADING: 'Uploading',
  CAMERA_ERROR: 'Something went wrong while opening camera. Please try reporting issue on previous page.',
  URI_ISSUE: 'Image could not be captured, please try again',
  IMAGE_SIZE_EXCEEDED: 'Max photo size exceeded, please remove some photos',
};

/** The countdown of an order. */
export const PICKER_TIMER_MSG = {
  DONE_ON_TIME_MSG: 'Well done! Pickup done on time',
  START_PACKAGING_PROCESS_MSG: 'Hurry! Start the packaging process',
  TIME_OVER_MSG: 'Time Over! Complete the item pickup quickly',
  FIFTY_PERCENT_MSG: 'Hurry! Pickup time is running out',
  REMAINING_TIME_MSG: 'Remaining time for picking all items',
};

/** The popup after a wrong barcode. */
export const WRONG_BARCODE_TEXTS = {
  ITEM_NOT_PART_OF_ORDER: 'Item not part of order',
  PLEASE_SCAN_CORRECT_ITEM: 'Please scan the correct item',
  REPORT_BARCODE_ISSUE: 'Report Barcode Issue',
  UNIT_ALREADY_SCANNED: 'Unit already scanned',
  PLEASE_SCAN_ANOTHER_UNIT_OF_SAME_ITEM: 'Please scan another unit of the same item to continue',
};

/** The heading of the nudge shown before picking begins. */
export const NUDGE_HEADER_TEXT: Readonly<Record<ENudgeType, string>> = {
  [ENudgeType.REUSABLE_NUDGE]: 'Pick Reusable Bag',
  [ENudgeType.BULK_ORDER_NUDGE]: '',
  [ENudgeType.NON_REUSABLE_ORDER_NUDGE]: 'Pick Compostable Bags',
  [ENudgeType.QR_STICKER_NUDGE]: 'Use QR sticker',
};

/** The progress of one pick-up location. */
export const LOCATION_SUMMARY_TEXTS = {
  ALL_REMOVED: 'All Item(s) Removed',
  OVERORDERED: 'Overordered. Remove items',
  OTHERS: 'Others',
  ITEMS_PICKED: '{0} / {1} Items Picked',
  UNITS_PICKED: '{0} / {1} Units Picked',
};

export const ORDER_TITLE = 'Order #';

export const ORDER_SUMMARY_TEXTS = {
  ORDER_SUMMARY: 'Order Summary',
  TOTAL_ITEMS: '{0} Item(s) Total',
  PACKAGING_CHARGES: 'Packaging Charges',
  ORDER_TOTAL: 'Order Total',
  CHARGES_IN_RUPEES: '₹{0}',
  PERISHABLE: 'PERISHABLE',
  PERISHABLE_ITEMS: '{0} ITEM(S) PERISHABLLE',
  ADD_EDIT_BAGGAGE: 'ADD / REMOVE EXTRA BAG',
  PACKAGING_MATERIAL: 'Packaging Material',
  QUANTITY: 'Quantity',
  ADD_BAG: '+ Add Bag',
  PLUS: '+',
  MINUS: '-',
  COLON: ':',
  QR: 'QR : {0}',
  PACKAGING_ITEM_REMOVED: 'Packaging Item Removed',
  WAIT_FOR_PACKAGING: 'Please wait for the packaging to be completed by the picker',

  UNABLE_TO_FETCH_BILL: 'Unable to Fetch Bill Details',
  USE_A_STICKY_NOTE_AND_LABEL_IT_AS: 'Use a sticky note and label it as',
  BILL_GENERATED: 'Bill Generated',
  ENTER_BILL_NUMBER_LAST_FOUR: 'Enter last 4 digits of bill number',
  BILL_NO: 'Bill No',
  BILL_NUMBER_MISSING: 'Want to add bill number?',
  EDIT: 'EDIT',
  ADD_NEW_BILL_NUMBER: 'Add New Bill Number',
  BILL_IMAGES: 'Bill Images',
  CONFIRM_BILL_PROMPT: 'Are you sure you want to confirm bill?',
  BILL_AMOUNT: 'Bill Amount',
  BILL_NUMBER: 'Bill Number',

  ENTER_OTP: 'Enter OTP',
  OTP_ENTER_NOTE:
    'Note: On submitting the OTP, you confirm that the delivery partner has picked up the order for delivery.',
  ORDER_PICKED_UP_MESSAGE: 'Order {0} is marked "Picked Up"',
  PIGEON_HOLE: 'Pigeon Hole',
  HANDOVER_PREISHABLE_ITEMS: 'Handover perishable items to the handler and place the order in pigeon hole',
  PLACED_IN_HOLE: 'Okay, Placed in Hole {0}',
  HANDOVER_SLOT_FAILURE: 'HANDOVER SLOT FAILURE',
  ORDER_CANCELLED: 'This order was cancelled',
  READY_FOR_READY_MESSAGE: 'Delivery Executive will arrive for pickup',

  SERVICE_RECOVERY: 'Service Recovery',
  SENT_FOR_REVIEW: 'Items Submitted For Review',
  SERVICE_RECOVERY_MSG_PICKER: 'Service recovery order - Please contact the manager to proceed further',
  MANAGER_CANNOT_MARK_MFR:
    'Please request the assigned picker for this order to complete the process.\n\nOrders cannot be processed through a manager role.',
  SOMETHING_WENT_WRONG: 'Something went wrong!',

  BUTTON_TEXTS: {
    MARK_ORDER_FOR_DELIVERY: 'Mark Ready for delivery',
    MARK_ORDER_FOR_REVIEW: 'Submit For Review With Manager',
    SCAN_HANDOVER: 'SCAN PIGEON HOLE QR',
    PRINT_BILL: 'PRINT BILL',
    CONFIRM_BILL: 'Confirm Bill',
    REJECT_BILL: 'Reject Bill',
    CONFIRM_PICKUP: 'Confirm pickup',
    OTP_TEXT: 'Enter OTP to Confirm Pickup',
    MESSAGE_FOR_OTP: 'An OTP will be shared by Delivery Partner',
    BACK_TO_HOME: 'Back To Home',
    GO_BACK: 'GO Back',
    SAVE_BILL: 'SAVE BILL',
  },
} as const;

export const ORDER_SUMMARY_COLUMNS = {
  PACKAGING: { PACKAGING_MATERIAL: 'PACKAGING_MATERIAL', QTY: 'QTY' },
  ITEMS: { ITEM_NAME: 'ITEM NAME', RATE: 'RATE', QTY: 'QTY', AMOUNT: 'AMOUNT' },
} as const;

export const HANDOVER_SLOT_TEXTS = {
  PLACE_ITEMS: 'Place items',
  HOW_TO_PLACE_ITEMS: 'How to place items',
  SCAN: 'SCAN',
  PLACE: 'PLACE',
  MARK: 'MARK',
  STEP_1_TEXT:
    'Scan the QR code of any vacant pigeon hole or a buffer location if the pigeon holes are occupied.',
  STEP_2_TEXT: 'Place the item in the scanned pigeon hole or the buffer location.',
  STEP_3_TEXT: 'After scanning and placing the items, confirm by making it ready for delivery.',
  SCAN_THE_PIGEON_HOLE: 'SCAN THE PIGEON HOLE',
  SCAN_QR_CODE: 'Scan Pigeon Hole QR Code',
  SCAN_THE_QRCODE_OF_VACANT: 'Scan the QR code of an empty pigeon\nhole or a buffer location',
  SCAN_ISSUE_OPTIONS: ['Device scanning issue', 'Incorrect QR code at the pigeon hole', 'Other issues'],
  ENTER_MANUALLY: 'ENTER MANUALLY',
  INVALID_QR_CODE_SCANNED: 'Invalid QR code scanned\nScan a valid pigeon hole QR code',
  ITEM_PLACED_IN_PIGEON_HOLE: 'Item placed in pigeon hole',
  MARK_READY_FOR_DELIVERY: 'MARK READY FOR DELIVERY',
  GO_BACK: 'GO BACK',
  ENTER_FOUR_DIGIT_CODE: 'Enter the 4 digit code displayed above',
  OTP_ERROR: 'Please enter the correct number',
  ENTER_PIGEON_HOLE_NUMBER: 'Enter the pigeon hole number',
  PLACE_CTA: 'PLACE ITEMS',

  // Reported, not shown.
  PIGEON_HOLE_SCANNED_SUCCESSFULLY: 'pigeon hole scanned successfully',
  PIGEON_HOLE_SCANNING_ISSUE: 'pigeon hole scanning issue / wrong scan',
  BACK_BTN_CLICKED: 'Back button clicked as order is cancelled',
} as const;

export const PRINTER_SETUP_TEXTS = {
  PRINTER_SETUP: 'Printer Setup',
  ENTER_PASSWORD: 'Enter Password',
  CONFIRM: 'CONFIRM',
  INCORRECT_PASSWORD: 'Incorrect password, please try again!',
} as const;

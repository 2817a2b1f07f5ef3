export const INWARDING_TEST_IDS = {
  DISPOSITION_CARD: { MAIN: 'disposition-card', CHILDREN: 'disposition-card-item' },
  INWARDING_LOCATION_LIST: {
    MAIN: 'inwarding-location-list-main',
    ITEM: 'inwarding-location-list-item',
    ITEM_PENDING: 'inwarding-location-list-item-pending',
  },
  ITEM_VIEW_DETAILS_CARD: {
    CTA: 'item-view-details-card-cta',
    EXPANDABLE_VIEW: 'expanded-view',
    FOUND_DISCREPANCIES_CTA: 'found-discrepancies-cta',
  },
  LOCATION_SCAN_SCREEN: {
    MAIN: 'location-scan-screen-main',
    ADD_NEW_LOCATION_CTA: 'location-scan-screen-add-new-location-cta',
    CONFIRM: 'location-scan-screen-confirm',
  },
  ADD_NEW_LOCATION_HALF_CARD: {
    MAIN: 'add-new-location-half-card-main',
    GO_BACK: 'add-new-location-half-card-go-back',
    CONFIRM: 'add-new-location-half-card-confirm',
  },
  TASK_SUMMARY_CARD: 'task-summary-card',
  INPUT_SCREEN: {
    /** Followed by "-" and the batch's position. */
    SHOW_BATCH: 'input-screen-show-batch',
    BATCHES: 'input-screen-batches',
    RECEIVED_INPUT: 'input-screen-received-input',
    DAMAGE_INPUT: 'input-screen-damage-input',
    DATE_TYPE_TOGGLE: 'input-screen-date-type-toggle',
    NEXT_LOCATION_BUTTON: 'input-screen-next-location-button',
    EXCESS_SCREEN: 'input-screen-excess-screen',
    OKAY_BUTTON: 'input-screen-okay-button',
    COMPLETE_BUTTON: 'input-screen-complete-button',
    REMOVE_BATCH_PRESS: 'input-screen-remove-batch-press',
  },
} as const;

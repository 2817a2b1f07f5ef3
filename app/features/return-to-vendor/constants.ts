export const RTV_STATUS_CODE = { SUCCESS: 0, FAILED: 1, PARTIALLY_COMPLETED: 10 } as const;

/** Codes of a failed assignment after which the loader is asked to scan another item. */
export const SCAN_ANOTHER_ERROR_STATUS: readonly number[] = [5];

export const EMPTY_VALUE = 0;

export const DURATION_TO_VIEW_SNACKBAR = 4000;

/** Colour of the return-type pill of a job card. */
export const RTV_BADGES_BACKGROUND_COLOR = { RTV: '#B08A00', LIQUIDATION: '#D07D00' };

/** The colours of the backdrop while the location choice slides up. It ends opaque. */
export const BACKDROP_SHADOW_ARRAY = [
  'rgba(40, 44, 63, 0)',
  'rgba(40, 44, 63, 0.2)',
  'rgba(40, 44, 63, 0.4)',
  'rgba(40, 44, 63, 0.6)',
  'rgba(40, 44, 63, 0.8)',
  'rgba(40, 44, 63, 1)',
];

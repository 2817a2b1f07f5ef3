/** Milliseconds. */
export const REPLENISHMENT_FLOW_CONSTANTS = { SUCCESS_IMPRESSION_DURATION: 2000 };

export const HEADER_BAR_STYLE = { LIGHT_CONTENT: 'light-content', DARK_CONTENT: 'dark-content' } as const;

/** The order summary's own name; the app-wide table of this name holds others. */
export const ScreenNamesForInstrumentation = { ORDER_SUMMARY: 'Order_Summary' } as const;

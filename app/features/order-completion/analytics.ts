/** The order summary's name in events. The app-wide table of this name lists the other screens. */
export const ScreenNamesForInstrumentation = { ORDER_SUMMARY: 'Order_Summary' } as const;

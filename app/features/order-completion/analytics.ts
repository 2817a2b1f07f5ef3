/** The order summary's name in events. Those of this feature's other screens are in `core/logging`. */
export const ScreenNamesForInstrumentation = { ORDER_SUMMARY: 'Order_Summary' } as const;

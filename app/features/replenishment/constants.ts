import { ScreenNames } from '@/core/navigation/screenNames';

/** The screens of the flow, in its order. */
export const REPLENISHMENT_SCREENS: readonly string[] = [
  ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_2_ITEM_SCANNING_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_3_ENTER_MANUAL_BARCODE_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN,
];

/** Milliseconds. */
export const REPLENISHMENT_FLOW_CONSTANTS = { SUCCESS_IMPRESSION_DURATION: 2000 };

export const HEADER_BAR_STYLE = { LIGHT_CONTENT: 'light-content', DARK_CONTENT: 'dark-content' } as const;

import { ScreenNames } from '@/core/navigation/screenNames';

const SHOWN_ID_LENGTH = 6;

/** The task id as shown: "#" and its last six characters. */
export const getTrimReplenishmentTaskId = (taskId?: string) =>
  taskId ? `#${taskId.slice(-SHOWN_ID_LENGTH)}` : '# ';

/** The screens of a replenishment, in their order. */
export const REPLENISHMENT_SCREENS: readonly string[] = [
  ScreenNames.REPLENISHMENT_SCREEN_1_TASK_SPLASH_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_2_ITEM_SCANNING_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_3_ENTER_MANUAL_BARCODE_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN,
  ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN,
];

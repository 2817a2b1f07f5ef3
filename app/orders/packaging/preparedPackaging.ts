import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import type { PickerOrderJob } from '../types';
import { ScreenNamesForInstrumentation } from './analytics';
import { getSelectedOrderPackagingData } from './packagingRules';

/** An order's bag lists, ready for scanning. Reports to the monitor if they lack the store's bags. */
export function prepareOrderPackaging(order: PickerOrderJob) {
  const packaging = getSelectedOrderPackagingData(order);
  if (packaging && !packaging.packagingInventory) {
    recordNREvent({
      eventName: NR_EVENT_NAMES.GET_SELECTED_PACKAGING_DATA,
      screen: ScreenNamesForInstrumentation.PACKAGING_SCREEN,
      error: 'The order lacks its packaging inventory',
    });
  }
  return packaging;
}

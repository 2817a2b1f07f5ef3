import { createScreenEvents } from '@/core/logging/screenEvents';
import type { PickingItem } from '@/orders/types';
import { PickingScreenNamesForInstrumentation } from './analytics';

export const createPickingEvents = (orderJobId: string) =>
  createScreenEvents(PickingScreenNamesForInstrumentation.PICKING_SCREEN, orderJobId);

/** An item as most events of the picking screen name it. */
export const skuOf = ({ itemId, itemData }: Pick<PickingItem, 'itemId' | 'itemData'>) => ({
  skuId: itemId,
  barcode: itemData.barcode,
});

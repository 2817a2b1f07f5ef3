import { type EventValue, logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import type { PickingItem } from '@/features/picking-home/types';
import { PickingScreenNamesForInstrumentation } from './analytics';

/** Tells analytics what the picking screen of an order showed. */
export const logPickingImpression = (orderJobId: string, objectName: string, value?: object | number) =>
  logGTMEvent({
    screenName: PickingScreenNamesForInstrumentation.PICKING_SCREEN,
    objectName,
    objectValue: typeof value === 'number' ? String(value) : value,
    context: orderJobId,
    eventType: EventNames.IMPRESSION,
  });

export const logPickingClick = (orderJobId: string, objectName: string, objectValue: EventValue) =>
  logGTMEvent({
    screenName: PickingScreenNamesForInstrumentation.PICKING_SCREEN,
    objectName,
    objectValue,
    context: orderJobId,
  });

export const recordPickingMetric = (eventName: string, data?: object) =>
  recordNREvent({
    eventName,
    ...(data && { data: reportText(data) }),
  });

/** An item as most events of the picking screen name it. */
export const skuOf = ({ itemId, itemData }: Pick<PickingItem, 'itemId' | 'itemData'>) => ({
  skuId: itemId,
  barcode: itemData.barcode,
});

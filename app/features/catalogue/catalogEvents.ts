import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';

/** All screens of the catalogue report as its home. */
const SCREEN = ScreenNamesForInstrumentation.CATALOG_HOME_SCREEN;

/** Who looks at which catalogue, and for what. */
export interface CatalogEventContext {
  storeId: string;
  isEditOrderFlow: boolean;
  orderId: string;
  replaceItemId: string;
  userId: string;
  userRole: string;
}

export const logCatalogEvent = (objectName: string, value: object, context: string, eventType?: string) =>
  logGTMEvent({
    screenName: SCREEN,
    objectName,
    objectValue: value,
    context: context || '-',
    eventType,
  });

export const recordCatalogFailure = (eventName: string, data: object, error?: string) =>
  recordNREvent({
    eventName,
    ...(error !== undefined && { error: error || '-' }),
    data: reportText(data),
    screen: SCREEN,
  });

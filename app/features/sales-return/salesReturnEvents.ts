import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';

const SCREEN = ScreenNamesForInstrumentation.NEW_SALES_RETURN_SCREEN;

/** For the list of returns. `context` is the id of an order, a delivery executive or the worker. */
export const createReturnEvents = (context?: string) => createScreenEvents(SCREEN, context || '-');

/** For the monitor: something about returns went wrong. */
export const recordReturnFailure = (eventName: string, attributes?: Record<string, string | object>) =>
  recordNREvent({ eventName, screen: SCREEN, ...attributes });

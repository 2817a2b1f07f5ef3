import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';

const { SALES_RETURN_PICKING_SCREEN, SALES_RETURN_CONFIRMATION_SCREEN } = ScreenNamesForInstrumentation;

/** For the scanned items of an order. */
export const createScanEvents = (orderId: string) =>
  createScreenEvents(SALES_RETURN_PICKING_SCREEN, orderId || '-');

/** For the item in hand. */
export const createReviewEvents = (orderId: string) =>
  createScreenEvents(SALES_RETURN_CONFIRMATION_SCREEN, orderId || '-');

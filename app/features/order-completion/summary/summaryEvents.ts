import { createScreenEvents } from '@/core/logging/screenEvents';
import { ScreenNamesForInstrumentation } from '../analytics';

export const createSummaryEvents = (orderId: string) =>
  createScreenEvents(ScreenNamesForInstrumentation.ORDER_SUMMARY, orderId);

import { Colors } from '@/components/theme/colors';

export const EFlexHanderSeverity = { HIGH: 'high', MEDIUM: 'medium', LOW: 'low' } as const;
export type EFlexHanderSeverity = (typeof EFlexHanderSeverity)[keyof typeof EFlexHanderSeverity];

export const EStressHandlerSeverity = { HIGH: 'high', MEDIUM: 'medium', LOW: 'low' } as const;
export type EStressHandlerSeverity = (typeof EStressHandlerSeverity)[keyof typeof EStressHandlerSeverity];

/** The overlays that can lie above every screen. */
export const EGlobalComponent = {
  FLEX_HANDLER_TOP_BAR: 'FLEX_HANDLER_TOP_BAR',
  POD_STRESS_TOP_BAR: 'POD_STRESS_TOP_BAR',
} as const;
export type EGlobalComponent = (typeof EGlobalComponent)[keyof typeof EGlobalComponent];

/** Figures of the alert on orders that wait for handover. What the latest alert left out is absent. */
export interface FlexHandlerData {
  /** Epoch milliseconds. */
  lastNotificationTime?: number | null;
  mfrOrderCount?: number | null;
  severity?: EFlexHanderSeverity | null;
  deCount?: number | null;
}

/** Figures of the alert on too few active pickers. What the latest alert left out is absent. */
export interface PodStressData {
  /** Epoch milliseconds. */
  lastNotificationTime?: number | null;
  severity?: EStressHandlerSeverity | null;
  activePickers?: number | null;
  stress?: number | null;
  storeServiceable?: boolean | null;
}

/** Age in ms after which an alert is stale and its top bar is taken down. */
export const STALE_NOTIFICATION_REMOVE_TIMEOUT = 20 * 60 * 1000;
/** How long in ms a top bar shows its low-severity view. */
export const REMOVE_LOW_SEVERITY_TIMEOUT = 2000;
/** The colours of that view. */
export const gradientArray = [Colors.YELLOW_69, Colors.PINK_62] as const;
export const BUZZER_MODAL = { height: 440, width: 370 } as const;

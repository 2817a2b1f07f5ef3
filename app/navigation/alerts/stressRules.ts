import { Colors } from '@/components/theme/colors';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import {
  EFlexHanderSeverity,
  type EGlobalComponent,
  type EStressHandlerSeverity,
  type FlexHandlerData,
  type PodStressData,
  STALE_NOTIFICATION_REMOVE_TIMEOUT,
} from './stressTypes';

/** Whether an alert is too old to be shown. One without a time never is. */
export const isNotificationExpired = (
  sentTime: number | null | undefined,
  limit = STALE_NOTIFICATION_REMOVE_TIMEOUT,
) => Date.now() - (sentTime ?? Number.NaN) > limit;

export const isTopBarVisible = (
  globalComponents: readonly EGlobalComponent[] | null | undefined,
  topBar: EGlobalComponent,
) => globalComponents?.includes(topBar) ?? false;

/** Replaces every stored figure: what the alert leaves out becomes absent. */
export function formatFlexNotificationData(notificationData: string, lastNotificationTime?: number) {
  const { mfrOrderCount, severity, deCount } = safeJsonParse<FlexHandlerData>(notificationData) ?? {};
  return { lastNotificationTime, mfrOrderCount, severity, deCount };
}

export function formatStressNotificationData(notificationData = '', lastNotificationTime?: number) {
  const { activePickers, severity, stress, storeServiceable } =
    safeJsonParse<PodStressData>(notificationData) ?? {};
  return { lastNotificationTime, activePickers, severity, stress, storeServiceable };
}

const TOP_BAR_COLORS: Readonly<Record<string, string>> = {
  [EFlexHanderSeverity.HIGH]: Colors.RED_OVERUSED,
  [EFlexHanderSeverity.MEDIUM]: Colors.YELLOW_OCHRE,
};

export const changeTopBarBgColor = (severity?: EFlexHanderSeverity | EStressHandlerSeverity | null) =>
  TOP_BAR_COLORS[severity ?? ''] ?? Colors.YELLOW_69;

import type { NavigationState, PartialState } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { Constants, getDeviceDetails } from '@/core/config/constants';
import { isStoreFilled, store } from '@/core/store/store';
import { useConstructor } from '@/core/utils/timerHooks';
import { NativeAppMeasureModule } from '@/platform/hostModules';
import { performanceMonitor } from '@/platform/performanceMonitor';
import { attempt } from './attempt';
import { reportText } from './reportText';

export const TL_APP_METRICS_EVENT_TYPE = 'va_verirar_oviro_dor_odored_ovuzora';
export const JS_BUNDLE_LOAD_TIME = 'js_bundle_launch_time';

export const LOAD_TIME_PAGES = {
  SPLASH_SCREEN: 'SPLASH_SCREEN',
  HOME: 'HOME',
  PICKING_HOME: 'PICKING_HOME',
  ITEM_REVIEW_HOME: 'ITEM_REVIEW_HOME',
  RTV_HOME: 'RTV_HOME',
  CYCLE_COUNT_HOME: 'CYCLE_COUNT_HOME',
  SALES_RETURN_HOME: 'SALES_RETURN_HOME',
};

export const LOAD_TIME_APIS = { GET_MAVLO_ANNOUNCEMENT_DETAILS: 'GET_MAVLO_ANNOUNCEMENT_DETAILS' };

/** One custom event of the performance monitor. `reportText` writes its records, without their secrets. */
export interface AppMetricsEvent {
  /** `TL_APP_METRICS_EVENT_TYPE` when absent. */
  eventType?: string;
  /** As a rule one of `NR_EVENT_NAMES`. */
  eventName: string;
  /** An attribute without a value is left out. */
  [attribute: string]: string | number | boolean | object | null | undefined;
}

// Watching the app must not stop it, so every call of the monitor is only an attempt.

export const initiNewRelicNativeClient = () =>
  attempt(() => {
    performanceMonitor.start(Constants.getNewRelicTokenEnv(), {
      crashReportingEnabled: true,
      interactionTracingEnabled: true,
      networkRequestEnabled: true,
      networkErrorRequestEnabled: true,
      httpResponseBodyCaptureEnabled: false,
      analyticsEventEnabled: true,
      loggingEnabled: true,
      webViewInstrumentation: true,
    });
    performanceMonitor.setAppVersion(Constants.getAppVersionStatic());
  });

export interface MonitorUserAttributes {
  mobile?: string;
  role?: string;
  username?: string;
  deviceId?: string;
  storeId?: string;
  userAgent?: string;
}

export const newrelicSetUser = (userId: string | number, attributes: MonitorUserAttributes) =>
  attempt(() => {
    performanceMonitor.setUserId(String(userId));
    performanceMonitor.setAttribute('mobile', attributes.mobile || 'empty_mobile');
    performanceMonitor.setAttribute('role', attributes.role || 'empty_role');
    performanceMonitor.setAttribute('username', attributes.username || 'empty_username');
    performanceMonitor.setAttribute('deviceId', attributes.deviceId || 'empty_device_id');
    performanceMonitor.setAttribute('storeId', attributes.storeId || 'empty_store_id');
    performanceMonitor.setAttribute('userAgent', attributes.userAgent || 'empty_user_agent');
  });

type AnyState = NavigationState | PartialState<NavigationState>;

/** The name of the innermost route on screen. */
function getActiveRouteName(state: AnyState): string | undefined {
  const route = state.routes[state.index ?? state.routes.length - 1];
  return route?.state ? getActiveRouteName(route.state) : route?.name;
}

/** Only the route's name is reported: its parameters may hold codes and tokens. */
export const captureRoutingInNewRelic = (state: AnyState | undefined) =>
  attempt(() => {
    const name = state && getActiveRouteName(state);
    if (name) performanceMonitor.recordRoute(name);
  });

export const recordBreadcrumbNC = (name: string, attributes?: Record<string, unknown>) =>
  attempt(() => performanceMonitor.recordBreadcrumb(name, attributes));

export const recordErrorNC = (error: unknown) => attempt(() => performanceMonitor.recordError(error));

function getCommonFields() {
  const device = getDeviceDetails();
  const user = isStoreFilled() ? store.getState().Auth.user : null;
  return {
    deviceid: device.id,
    versionCode: device.appVersion,
    userId: String(user?.id || 'empty_user_id'),
    mobile: user?.mobile || 'empty_mobile',
    role: user?.role || 'empty_role',
    env: Constants.getAppEnv() ?? '',
  };
}

export const recordNREvent = ({
  eventType = TL_APP_METRICS_EVENT_TYPE,
  eventName,
  ...attributes
}: AppMetricsEvent): void =>
  attempt(() => {
    const sent: Record<string, string | number | boolean> = getCommonFields();
    for (const [name, value] of Object.entries(attributes)) {
      if (value === null || value === undefined) continue;
      sent[name] = typeof value === 'object' ? reportText(value) : value;
    }
    performanceMonitor.recordCustomEvent(eventType, eventName, sent);
  });

/** The one running measurement: a new one discards it. */
let marker: { name: string; startedAt: number } | null = null;

export function startPerfMarker(name: string) {
  marker = { name, startedAt: Date.now() };
}

export function stopPerfMarker(name: string) {
  if (marker?.name !== name) return;
  recordNREvent({
    eventName: `tl_retails_tasks_page_load_time_${name}`,
    pageLoadingTime: Date.now() - marker.startedAt,
  });
  marker = null;
}

/** Tells the host app, which measures the launch, that the navigation is ready. */
export const recordAppLoadTime = () => attempt(() => NativeAppMeasureModule.endSegment(JS_BUNDLE_LOAD_TIME));

/**
 * Measures how long a screen takes to load: until it is first shown, or, if it still `isLoading` then, until
 * that ends.
 */
export function useCaptureNativePageLoadTime(page: string, isLoading = false) {
  const isStopped = useRef(false);
  useConstructor(() => startPerfMarker(page));
  // A layout effect runs before the other effects. In one of those, the bell in the header starts a
  // measurement of its own, which would discard this one.
  useLayoutEffect(() => {
    if (isLoading || isStopped.current) return;
    isStopped.current = true;
    stopPerfMarker(page);
  }, [isLoading, page]);
}

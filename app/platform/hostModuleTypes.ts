/** What the app relies on in each native module of the host app. Nothing else of them is called. */

type Scalar = string | number | boolean;

export interface SessionModuleType {
  SetupUser(
    userId: string,
    name: string,
    role: string,
    storeId: string,
    city: string,
    tid: string,
    deviceId: string,
    appVersion: string,
  ): void;
  Logout(): void;
}

export interface AnalyticsModuleType {
  LogEventV2(...values: (string | number)[]): void;
}

export interface NativeAppMeasureModuleType {
  endSegment(name: string): void;
}

export interface CameraModulesType {
  emptyCacheFolder(orderId: string): Promise<unknown>;
}

export interface ThermalPrinterModuleType {
  performPrint(kind: string, payload: string, timeoutMs: number): void;
  performPrinterSetup(): void;
}

export interface AnnouncementDetails {
  totalAnnouncementCount: number;
  /** JSON text */
  announcementObject: string;
}

export interface MavloSDKModuleType {
  authenticateMavloUser(
    userId: string,
    name: string,
    role: string,
    storeId: string,
    city: string,
  ): Promise<boolean>;
  navigateToMavloLnDView(): void;
  navigateToMavloAnnouncementView(): void;
  navigateToMavloSingleAnnouncementView(announcement: string): void;
  getMavloSDKAnnouncementDetails(): Promise<AnnouncementDetails>;
}

export interface CrashReporterModuleType {
  setUserId(userId: string): Promise<unknown>;
  setAttributes(attributes: Record<string, string>): Promise<unknown>;
  log(line: string): void;
  recordError(name: string, message: string, stack: string): void;
}

export interface PerformanceMonitorModuleType {
  start(token: string, options: Record<string, boolean>): void;
  setAppVersion(version: string): void;
  setUserId(userId: string): void;
  setAttribute(name: string, value: string): void;
  recordRoute(name: string): void;
  recordBreadcrumb(name: string, attributes: Record<string, unknown>): void;
  recordError(name: string, message: string, stack: string): void;
  recordCustomEvent(type: string, name: string, attributes: Record<string, Scalar>): void;
}

export interface AnalyticsSinkModuleType {
  logEvent(name: string, parameters: Record<string, unknown>): Promise<unknown>;
}

/** Device events by name, with what each carries. */
export interface HostEvents {
  PRINTER_STATUS: { eventName: 'Success' | 'Failure' };
  GTM_ANALYTICS: { eventName: string; eventValue: string };
  CAMERA_CAPTURE: unknown;
  RE_FETCH_MAVLO_ANNOUNCEMENT: unknown;
}

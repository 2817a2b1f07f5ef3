/**
 * What the app relies on in the native modules of the host app. Nothing else of them is called. For
 * `DeviceDetailsModule` see `device.ts`.
 */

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
  /** Opens the host's camera, which ends with one CAMERA_CAPTURE event. Rejects when it can't be opened. */
  openCameraActivity(): Promise<unknown>;
  emptyCacheFolder(orderId: string): Promise<unknown>;
}

export interface ThermalPrinterModuleType {
  performPrint(kind: string, payload: string, timeoutMs: number): void;
  performPrinterSetup(): void;
}

export interface AnnouncementDetails {
  totalAnnouncementCount: number;
  /** JSON text. */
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

export const IMAGE_CAPTURE_EVENT_TYPE = { CAMERA_CAPTURE: 'CAMERA_CAPTURE' } as const;

/** How the host's camera was left. */
export interface CameraCaptureEvent {
  eventName?: 'Success' | 'Failure';
  /**
   * With a photo the JSON text of its `imagePath` and `imageSize` in kilobytes, after a failure what went wrong,
   * and "camera_closed" when no photo was taken.
   */
  eventValue: string;
}

/** Device events by name, with what each carries. */
export interface HostEvents {
  PRINTER_STATUS: { eventName: 'Success' | 'Failure' };
  GTM_ANALYTICS: { eventName: string; eventValue: string };
  CAMERA_CAPTURE: CameraCaptureEvent;
  RE_FETCH_MAVLO_ANNOUNCEMENT: unknown;
}

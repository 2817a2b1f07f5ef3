import { device, recordSent, takeNextPrint } from './handheld.web';
import type {
  AnalyticsModuleType,
  AnalyticsSinkModuleType,
  CameraModulesType,
  CrashReporterModuleType,
  HostEvents,
  MavloSDKModuleType,
  NativeAppMeasureModuleType,
  PerformanceMonitorModuleType,
  SessionModuleType,
  ThermalPrinterModuleType,
} from './hostModuleTypes';
import {
  addAnnouncement,
  announcementDetails,
  showAnnouncement,
  showAnnouncements,
  showCourses,
} from './trainingViews.web';

/** A stand-in for a native module. It records every call, and does only what `answers` has for it. */
function watchedModule<T extends object>(name: string, answers: Partial<T> = {}): T {
  return new Proxy({} as T, {
    get:
      (_, member) =>
      (...values: unknown[]) => {
        recordSent(name, String(member), values);
        const answer: unknown = Reflect.get(answers, member);
        return typeof answer === 'function' ? answer(...values) : undefined;
      },
  });
}

const handlers = new Map<string, Set<(event: never) => void>>();

/** Events that the host app's native modules send. */
export const hostEvents = {
  addListener<Name extends keyof HostEvents>(name: Name, handler: (event: HostEvents[Name]) => void) {
    const set = handlers.get(name) ?? new Set();
    handlers.set(name, set.add(handler));
    return { remove: () => void set.delete(handler) };
  },
  /** Lets the app report an event itself, such as the failure of a bill that never reached the printer. */
  emit<Name extends keyof HostEvents>(name: Name, event: HostEvents[Name]) {
    for (const handler of [...(handlers.get(name) ?? [])])
      (handler as (event: HostEvents[Name]) => void)(event);
  },
};

const PRINT_MS = 400;

export const SessionModule = watchedModule<SessionModuleType>('SessionModule');
export const AnalyticsModule = watchedModule<AnalyticsModuleType>('AnalyticsModule');
export const NativeAppMeasureModule = watchedModule<NativeAppMeasureModuleType>('NativeAppMeasureModule');
export const CrashReporterModule = watchedModule<CrashReporterModuleType>('CrashReporterModule', {
  setUserId: async () => undefined,
  setAttributes: async () => undefined,
});
export const PerformanceMonitorModule =
  watchedModule<PerformanceMonitorModuleType>('PerformanceMonitorModule');
export const AnalyticsSinkModule = watchedModule<AnalyticsSinkModuleType>('AnalyticsSinkModule', {
  logEvent: async () => undefined,
});
export const CameraModules = watchedModule<CameraModulesType>('CameraModules', {
  async openCameraActivity() {
    if (!device.cameraPermission) throw new Error('The camera may not be used');
    const { openCamera } = await import('./cameraActivity.web');
    openCamera((event) => hostEvents.emit('CAMERA_CAPTURE', event));
  },
  emptyCacheFolder: async () => undefined,
});

export const ThermalPrinterModule = watchedModule<ThermalPrinterModuleType>('ThermalPrinterModule', {
  performPrint(kind, payload) {
    const outcome = takeNextPrint();
    if (outcome === 'Silence') return;
    setTimeout(() => {
      if (outcome === 'Success') device.prints.push({ kind, payload: JSON.parse(payload) });
      hostEvents.emit('PRINTER_STATUS', { eventName: outcome });
      device.changed();
    }, PRINT_MS);
  },
});

export const MavloSDKModule = watchedModule<MavloSDKModuleType>('MavloSDKModule', {
  authenticateMavloUser: async () => true,
  navigateToMavloLnDView: showCourses,
  navigateToMavloAnnouncementView: showAnnouncements,
  navigateToMavloSingleAnnouncementView: showAnnouncement,
  getMavloSDKAnnouncementDetails: async () => announcementDetails(),
});

device.announce = (name) => {
  addAnnouncement(name);
  hostEvents.emit('RE_FETCH_MAVLO_ANNOUNCEMENT', undefined);
};

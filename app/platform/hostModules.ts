import { DeviceEventEmitter, NativeModules } from 'react-native';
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

/** A native module of the host app. A call to one that the host lacks fails and says which. */
function hostModule<T extends object>(name: string): T {
  return new Proxy({} as T, {
    get(_, member) {
      const module: Record<PropertyKey, unknown> | undefined = NativeModules[name];
      const value = module?.[member];
      if (typeof value !== 'function') {
        return () => {
          throw new Error(`The host app lacks ${String(member)} of the native module ${name}`);
        };
      }
      return value.bind(module);
    },
  });
}

export const SessionModule = hostModule<SessionModuleType>('SessionModule');
export const AnalyticsModule = hostModule<AnalyticsModuleType>('AnalyticsModule');
export const NativeAppMeasureModule = hostModule<NativeAppMeasureModuleType>('NativeAppMeasureModule');
export const CameraModules = hostModule<CameraModulesType>('CameraModules');
export const ThermalPrinterModule = hostModule<ThermalPrinterModuleType>('ThermalPrinterModule');
export const MavloSDKModule = hostModule<MavloSDKModuleType>('MavloSDKModule');
export const CrashReporterModule = hostModule<CrashReporterModuleType>('CrashReporterModule');
export const PerformanceMonitorModule = hostModule<PerformanceMonitorModuleType>('PerformanceMonitorModule');
export const AnalyticsSinkModule = hostModule<AnalyticsSinkModuleType>('AnalyticsSinkModule');

/** Events that the host app's native modules send. */
export const hostEvents = {
  addListener<Name extends keyof HostEvents>(name: Name, handler: (event: HostEvents[Name]) => void) {
    const subscription = DeviceEventEmitter.addListener(name, handler);
    return { remove: () => subscription.remove() };
  },
  /** Lets the app report an event itself, such as the failure of a bill that never reached the printer. */
  emit<Name extends keyof HostEvents>(name: Name, event: HostEvents[Name]) {
    DeviceEventEmitter.emit(name, event);
  },
};

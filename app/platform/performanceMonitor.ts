import { asError } from './asError';
import { PerformanceMonitorModule } from './hostModules';

export const performanceMonitor = {
  start: (token: string, options: Record<string, boolean>) => PerformanceMonitorModule.start(token, options),
  setAppVersion: (version: string) => PerformanceMonitorModule.setAppVersion(version),
  setUserId: (userId: string) => PerformanceMonitorModule.setUserId(userId),
  setAttribute: (name: string, value: string) => PerformanceMonitorModule.setAttribute(name, value),
  /** Gets the route's name alone: its parameters may hold codes and tokens. */
  recordRoute: (name: string) => PerformanceMonitorModule.recordRoute(name),
  recordBreadcrumb: (name: string, attributes: Record<string, unknown> = {}) =>
    PerformanceMonitorModule.recordBreadcrumb(name, attributes),
  recordError(error: unknown) {
    const { name, message, stack = '' } = asError(error);
    PerformanceMonitorModule.recordError(name, message, stack);
  },
  recordCustomEvent: (type: string, name: string, attributes: Record<string, string | number | boolean>) =>
    PerformanceMonitorModule.recordCustomEvent(type, name, attributes),
};

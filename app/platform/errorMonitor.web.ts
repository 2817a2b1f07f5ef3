import type { ComponentType } from 'react';
import type { SeverityLevel } from './errorMonitor';
import { recordSent } from './handheld.web';

export type { SeverityLevel };

export const isSentryEnabled = () => false;
export const initialiseSentry = () => undefined;
export const sentryWrap = <Props extends Record<string, unknown>>(root: ComponentType<Props>) => root;

const describe = (error: unknown) =>
  error instanceof Error ? { name: error.name, message: error.message, stack: error.stack } : error;

/** In the browser reports go to the page around the app. */
export const errorMonitor = {
  captureException: (error: unknown, extras: Record<string, unknown> = {}) =>
    recordSent('errorMonitor', 'exception', { error: describe(error), extras }),
  captureMessage: (message: string, level?: SeverityLevel) =>
    recordSent('errorMonitor', 'message', { message, level }),
  addBreadcrumb: (breadcrumb: Record<string, unknown>) =>
    recordSent('errorMonitor', 'breadcrumb', breadcrumb),
  setUser: (user: Record<string, unknown> | null) => recordSent('errorMonitor', 'user', user),
};

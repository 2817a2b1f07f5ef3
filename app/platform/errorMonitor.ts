import * as Sentry from '@sentry/react-native';
import type { ComponentType } from 'react';
import { buildConfig } from './buildConfig';

export type SeverityLevel = 'fatal' | 'error' | 'warning' | 'log' | 'info' | 'debug';

const address = buildConfig.ERROR_MONITOR_DSN;

export const isSentryEnabled = () => Boolean(address);

/** The monitor notes every request. Queries are cut off: they hold phone numbers, OTPs and signatures. */
function withoutQuery(breadcrumb: Sentry.Breadcrumb): Sentry.Breadcrumb {
  const url: unknown = breadcrumb.data?.url;
  if (typeof url !== 'string') return breadcrumb;
  return { ...breadcrumb, data: { ...breadcrumb.data, url: url.replace(/[?#].*$/s, '') } };
}

export function initialiseSentry() {
  if (!address) return;
  Sentry.init({
    dsn: address,
    environment: buildConfig.APP_ENV,
    sendDefaultPii: false,
    beforeBreadcrumb: withoutQuery,
  });
}

export const sentryWrap = <Props extends Record<string, unknown>>(
  root: ComponentType<Props>,
): ComponentType<Props> => Sentry.wrap(root);

export const errorMonitor = {
  captureException: (error: unknown, extras: Record<string, unknown> = {}) =>
    void Sentry.captureException(error, { extra: extras }),
  captureMessage: (message: string, level?: SeverityLevel) => void Sentry.captureMessage(message, level),
  addBreadcrumb: (breadcrumb: Record<string, unknown>) => Sentry.addBreadcrumb(breadcrumb),
  setUser: (user: Record<string, unknown> | null) => Sentry.setUser(user),
};

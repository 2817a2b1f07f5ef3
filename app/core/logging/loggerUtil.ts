import { SENTRY_EVENTS } from '@/core/texts/texts';
import { analyticsSink } from '@/platform/analyticsSink';
import { isAndroid } from '@/platform/device';
import { errorMonitor, type SeverityLevel } from '@/platform/errorMonitor';
import { AnalyticsModule } from '@/platform/hostModules';
import { withoutSecrets } from './reportText';

export const InteractionIdentifier = {
  APP_INIT: 'APP_INIT',
  LOGIN: 'LOGIN',
  BARCODE_SCAN: 'BARCODE_SCAN',
};

/** An unknown value is sent as `undefined`, so that the others keep their positions. */
export type AnalyticsValue = string | number | undefined;
const analyticsModule: { LogEventV2(...values: AnalyticsValue[]): void } = AnalyticsModule;

/** Timed interactions by name; null once one has ended. */
const interactionSet = new Map<string, { startTime: number } | null>();

/** Sends errors, messages and analytics events to the outside services. */
export const LoggerUtil = {
  generateLog: (pairs: { key: string; value: unknown }[], title: string) =>
    `Log: ${title} ${pairs.map(({ key, value }) => `| ${key}: ${value} `).join('')}`,

  /** Writes nothing: nobody reads a handheld's console. */
  log(_message: string, ..._values: unknown[]) {},

  /** The values of one analytics event, in the order that the host app's module expects. */
  logAnalyticsEvent(...values: AnalyticsValue[]) {
    if (isAndroid) analyticsModule.LogEventV2(...values);
  },

  async logAnalyticsEventFirebase(name: string, parameters?: Record<string, unknown>) {
    await analyticsSink.logEvent(name, parameters);
  },

  logEventBreadcrumbs(breadcrumb: Record<string, unknown>) {
    errorMonitor.addBreadcrumb(breadcrumb);
  },

  /** Some callers pass a whole answer, which is reported without its secrets. */
  logErrorEvent(error: unknown) {
    errorMonitor.captureException(error instanceof Error ? error : withoutSecrets(error));
  },

  setUser(user: Record<string, unknown> | null) {
    errorMonitor.setUser(user);
  },

  logErrorMessage(message?: string, level?: SeverityLevel) {
    if (message) errorMonitor.captureMessage(message, level);
  },

  startInteraction(name: string) {
    if (name) interactionSet.set(name, { startTime: Date.now() });
    else LoggerUtil.logErrorMessage('Start Interaction has no interactionName');
  },

  endInteraction(name: string) {
    if (!name) {
      LoggerUtil.logErrorMessage('End Interaction has no interactionName');
      return;
    }
    const running = interactionSet.get(name);
    if (!running) {
      LoggerUtil.logErrorMessage(`Cannot end un-started Interaction: ${name}`);
      return;
    }
    const eventDurationInMillis = Date.now() - running.startTime;
    LoggerUtil.logAnalyticsEventFirebase(name, { eventDurationInMillis }).catch(LoggerUtil.logErrorEvent);
    interactionSet.set(name, null);
  },

  /** Adds a message of its own for a request that its timer aborted. */
  logTimeout(error: unknown) {
    if (error instanceof Object && 'name' in error && error.name === 'AbortError') {
      LoggerUtil.logErrorMessage(SENTRY_EVENTS.API_TIMEOUT);
    }
  },
};

import { createScreenEvents } from '@/core/logging/screenEvents';
import { messageOf } from '@/core/utils/valueChecks';

/** Events of a screen that changes a gamma job (of several invoices). Its failures also go to the monitor. */
export function createMonitoredPREvents(screen: string, params: { jobId: string }, logData: object) {
  const events = createScreenEvents(screen, params.jobId, logData);
  const monitor = (eventName: string, message: string, error: unknown, fields?: object) =>
    events.recordFailure(eventName, messageOf(error) ?? message, { ...logData, ...params, ...fields });
  const withMonitor =
    (log: typeof events.logClick) => (name: string, errMsg: string, error: unknown, fields?: object) => {
      log(name, { ...fields, errMsg, error: messageOf(error) ?? '-' });
      monitor(name, errMsg, error, fields);
    };
  return {
    ...events,
    monitor,
    logFailedPress: withMonitor(events.logClick),
    logFailedFetch: withMonitor(events.logImpression),
  };
}

export type MonitoredPREvents = ReturnType<typeof createMonitoredPREvents>;

import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { messageOf } from '@/core/utils/valueChecks';

/** What a screen reports; every event carries the `shared` fields, overlaid by its own. */
export function createPREvents(screenName: string, context: string, shared?: object | null) {
  const log = (eventType: string) => (objectName: string, fields?: object) =>
    logGTMEvent({ screenName, objectName, objectValue: { ...shared, ...fields }, context, eventType });
  return { logClick: log(EventNames.CLICK), logImpression: log(EventNames.IMPRESSION) };
}

/** What a screen reports that changes a gamma job: the monitor hears of its failures too. */
export function createMonitoredPREvents(screen: string, params: { jobId: string }, logData: object) {
  const events = createPREvents(screen, params.jobId, logData);
  const monitor = (eventName: string, message: string, error: unknown, fields?: object) =>
    recordNREvent({
      eventName,
      screen,
      error: messageOf(error) ?? message,
      data: reportText({ ...logData, ...params, ...fields }),
    });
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

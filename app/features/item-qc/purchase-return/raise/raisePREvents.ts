import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { createPREvents, messageOf } from '../prEvents';
import { ScreenNamesForInstrumentation } from './analytics';

const screen = ScreenNamesForInstrumentation.RAISE_PR_SCREEN;

export function createRaisePREvents(params: { jobId: string }, logData: object) {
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

export type RaisePREvents = ReturnType<typeof createRaisePREvents>;

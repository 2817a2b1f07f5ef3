import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordErrorNC } from '@/core/logging/monitorEvents';

export function reportCallbackError(error: unknown) {
  LoggerUtil.logErrorEvent(error);
  recordErrorNC(error);
}

/** Runs what a caller does with an answer. An error of its own is reported, and changes nothing about the outcome. */
export function runCallback<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
  ...args: Args
) {
  try {
    callback?.(...args);
  } catch (error) {
    reportCallbackError(error);
  }
}

import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordErrorNC } from '@/core/logging/monitorEvents';

/** Runs what a caller does with an answer. An error of its own is reported, and changes nothing about the outcome. */
export function runCallback<Args extends unknown[]>(
  callback: ((...args: Args) => void) | undefined,
  ...args: Args
) {
  try {
    callback?.(...args);
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    recordErrorNC(error);
  }
}

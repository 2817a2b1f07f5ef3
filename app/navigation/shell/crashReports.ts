import { LoggerUtil } from '@/core/logging/loggerUtil';
import { crashReporter } from '@/platform/crashReporter';

export function firebaseRecordError(error: unknown) {
  try {
    crashReporter.recordError(error);
  } catch (failure) {
    LoggerUtil.logErrorEvent(failure);
  }
}

/** Appends a line to the log that travels with the next crash. */
export function logCrashlyticEvent(line: string) {
  try {
    crashReporter.log(line);
  } catch (failure) {
    LoggerUtil.logErrorEvent(failure);
  }
}

import { LoggerUtil } from '@/core/logging/loggerUtil';

/**
 * A deep copy through JSON, which drops keys without a value. A value that can't be written as JSON is
 * returned as it is.
 */
export function cloneDeepObject<T>(value: T): T {
  if (value === undefined) return value;
  try {
    return JSON.parse(JSON.stringify(value));
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    return value;
  }
}

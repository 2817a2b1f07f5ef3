import { LoggerUtil } from '@/core/logging/loggerUtil';

/** A deep copy through JSON: keys without a value are dropped. */
export function cloneDeepObject<T>(value: T): T {
  if (value === undefined) return value;
  try {
    return JSON.parse(JSON.stringify(value));
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    return value;
  }
}

import { LoggerUtil } from './loggerUtil';

function report(error: unknown) {
  LoggerUtil.logErrorEvent(error);
  return undefined;
}

/** Runs a step that must not stop its caller. A failure is reported, and the result is then undefined. */
export function attempt<Result>(step: () => Promise<Result>): Promise<Result | undefined> | undefined;
export function attempt<Result>(step: () => Result): Result | undefined;
export function attempt(step: () => unknown) {
  try {
    const result = step();
    return result instanceof Promise ? result.catch(report) : result;
  } catch (error) {
    return report(error);
  }
}

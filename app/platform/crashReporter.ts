import { asError } from './asError';
import { CrashReporterModule } from './hostModules';

export const crashReporter = {
  setUserId: (userId: string) => CrashReporterModule.setUserId(userId),
  setAttributes: (attributes: Record<string, string>) => CrashReporterModule.setAttributes(attributes),
  /** Appends a line to the log that travels with the next crash. */
  log: (line: string) => CrashReporterModule.log(line),
  recordError(error: unknown) {
    const { name, message, stack = '' } = asError(error);
    CrashReporterModule.recordError(name, message, stack);
  },
};

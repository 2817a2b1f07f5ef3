import { attempt } from '@/core/logging/attempt';
import { crashReporter } from '@/platform/crashReporter';

export const firebaseRecordError = (error: unknown) => attempt(() => crashReporter.recordError(error));

/** Appends a line to the log that travels with the next crash. */
export const logCrashlyticEvent = (line: string) => attempt(() => crashReporter.log(line));

import { safeJsonParse } from '@/core/utils/jsonUtils';

const SECRET_KEY = /(^|[-_])(g?tid|sid)$|(otp|passcode|password|token|cookie|authorization)$/i;

/** Whether a field or header of this name holds a session token, a one-time code or a password. */
const isSecretKey = (name: string) => SECRET_KEY.test(name);

/**
 * A record as JSON text for analytics and monitoring. Session tokens, one-time codes and passwords are left out,
 * however deep they lie. The empty text for what cannot be written as JSON.
 */
export function reportText(value: unknown): string {
  try {
    return (
      JSON.stringify(value, (key, entry) =>
        isSecretKey(key) && typeof entry !== 'boolean' ? undefined : entry,
      ) ?? ''
    );
  } catch {
    return '';
  }
}

/** A copy of a record without its secrets. */
export const withoutSecrets = (record: unknown) => safeJsonParse(reportText(record));

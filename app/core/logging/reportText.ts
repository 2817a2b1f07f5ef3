const SECRET_KEY = /(^|[-_])(g?tid|sid)$|(otp|passcode|password|token)$/i;

/**
 * A record as JSON text for analytics and monitoring. Session tokens, one-time codes and passwords are left out,
 * however deep they lie. The empty text for what cannot be written as JSON.
 */
export function reportText(value: unknown): string {
  try {
    return (
      JSON.stringify(value, (key, entry) =>
        SECRET_KEY.test(key) && typeof entry !== 'boolean' ? undefined : entry,
      ) ?? ''
    );
  } catch {
    return '';
  }
}

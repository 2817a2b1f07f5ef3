import { safeJsonParse } from '@/core/utils/jsonUtils';

const SECRET_KEY = /(^|[-_])(g?tid|sid)$|(otp|passcode|password|token|cookie|authorization)$/i;

/** Whether a field or header of this name holds a session token, a one-time code or a password. */
const isSecretKey = (name: string) => SECRET_KEY.test(name);

/** `redux-persist` adds this key to every part of the state that it saves. */
const SAVING_NOTE = '_persist';

/** A member of a record as it may be reported. A text can hold a whole record, secrets included. */
function reportable(key: string, member: unknown) {
  if (key === SAVING_NOTE || (isSecretKey(key) && typeof member !== 'boolean')) return undefined;
  const held = typeof member === 'string' && /^\s*[[{]/.test(member) && safeJsonParse(member);
  return held ? reportText(held) : member;
}

/**
 * A record as JSON text for analytics and monitoring. Session tokens, one-time codes and passwords are left
 * out, however deep they lie. The empty text for what cannot be written as JSON.
 */
export function reportText(value: unknown): string {
  try {
    return JSON.stringify(value, reportable) ?? '';
  } catch {
    return '';
  }
}

/** A copy of a record without its secrets. */
export const withoutSecrets = (record: unknown) => safeJsonParse(reportText(record));

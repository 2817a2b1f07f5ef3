import type { Reply } from './domain';

const isEmpty = (value: unknown) => value === undefined || (Array.isArray(value) && value.length === 0);

/** The reply as some back ends write it: `null` for every empty list and for every member without a value. */
export function withNulls(reply: Reply): Reply {
  if (reply.type !== undefined || reply.body === undefined) return reply;
  const text = JSON.stringify(reply.body, (_key, value) => (isEmpty(value) ? null : value));
  return { ...reply, body: JSON.parse(text) };
}

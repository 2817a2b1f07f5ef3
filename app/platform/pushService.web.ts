import type { PushMessageRecord } from './pushMessages';

/**
 * Title and text move into the message's data, as `PushMessageService` does it on Android. A message without
 * data is an announcement, and stays as it is.
 */
export const handOver = ({ notification, ...message }: PushMessageRecord): PushMessageRecord =>
  notification && message.data
    ? { ...message, data: { notification: JSON.stringify(notification), ...message.data } }
    : { ...message, notification };

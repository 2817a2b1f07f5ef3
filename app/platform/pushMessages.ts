import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { errorMonitor } from './errorMonitor';

/** A push message as the messaging platform delivers it. */
export interface PushMessageRecord {
  data?: Record<string, string>;
  notification?: { title?: string; body?: string };
  sentTime?: number;
}

type Handler = (message: PushMessageRecord) => unknown;

const BACKGROUND_TASK = 'push-messages';

interface RemoteMessage {
  data?: Record<string, string> | null;
  notification?: { title?: string | null; body?: string | null } | null;
  sentTime?: number;
}

/** The library adds this key to the data of every message, also of one that has none. */
const asSent = ({ dataString: _, ...data }: Record<string, string>) => data;

const toPushMessage = ({ data, notification, sentTime }: RemoteMessage): PushMessageRecord => ({
  data: data ? asSent(data) : undefined,
  notification: notification
    ? { title: notification.title ?? undefined, body: notification.body ?? undefined }
    : undefined,
  sentTime,
});

/**
 * The handler also gets messages that come while the app is away or closed, except announcements (messages
 * without data): Firebase then shows those itself. Must run while the bundle loads: to deliver a message to a
 * closed app, Android starts the script without a screen.
 */
export function setMessageHandler(handler: Handler) {
  TaskManager.defineTask<RemoteMessage>(BACKGROUND_TASK, async ({ data, error }) => {
    if (error) throw error;
    if (!('actionIdentifier' in data)) await handler(toPushMessage(data));
  });
  // Without this task no order rings while the app is closed, so a failure is reported.
  Notifications.registerTaskAsync(BACKGROUND_TASK).catch(errorMonitor.captureException);
}

export async function getPushToken(): Promise<string> {
  const { data } = await Notifications.getDevicePushTokenAsync();
  return String(data);
}

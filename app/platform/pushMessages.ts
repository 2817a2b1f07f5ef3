import * as Notifications from 'expo-notifications';
import * as TaskManager from 'expo-task-manager';
import { AppState } from 'react-native';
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
 * Whether the listener of a foreground message takes it, and not the background task. Under a window of the host,
 * such as its camera, both hear of it.
 */
const isInFront = () => AppState.currentState === 'active';

/** Must run while the bundle loads: Android starts the script without a screen to deliver a message. */
export function setBackgroundMessageHandler(handler: Handler) {
  TaskManager.defineTask<RemoteMessage>(BACKGROUND_TASK, async ({ data, error }) => {
    if (error) throw error;
    if (!isInFront() && !('actionIdentifier' in data)) await handler(toPushMessage(data));
  });
  // Without it no order rings while the app is closed.
  Notifications.registerTaskAsync(BACKGROUND_TASK).catch(errorMonitor.captureException);
}

export function onForegroundMessage(handler: Handler) {
  const subscription = Notifications.addNotificationReceivedListener(({ request: { trigger } }) => {
    if (isInFront() && trigger && 'remoteMessage' in trigger && trigger.remoteMessage) {
      handler(toPushMessage(trigger.remoteMessage));
    }
  });
  return () => subscription.remove();
}

export async function getPushToken(): Promise<string> {
  const { data } = await Notifications.getDevicePushTokenAsync();
  return String(data);
}

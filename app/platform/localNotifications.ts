import * as Notifications from 'expo-notifications';
import { apiLevel } from './device';
import { errorMonitor } from './errorMonitor';

export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
  /** File name of a sound among the host app's resources, with its extension. */
  sound: string;
}

export interface DeviceNotification {
  id: number;
  channelId: string;
  title: string;
  message: string;
  tag: string;
  sound: string;
  vibrationMs: number;
  /** Address of a picture beside the text. The device's library has no way to show it. */
  largeIconUrl?: string;
}

// A push message that arrives in the foreground is announced by the app itself, or not at all.
Notifications.setNotificationHandler({
  handleNotification: async ({ request: { trigger } }) => {
    const isOwn = !(trigger && 'type' in trigger && trigger.type === 'push');
    return { shouldShowBanner: isOwn, shouldShowList: isOwn, shouldPlaySound: isOwn, shouldSetBadge: false };
  },
});

export async function createChannel({ id, name, description, sound }: NotificationChannel) {
  await Notifications.setNotificationChannelAsync(id, {
    name,
    description,
    sound,
    importance: Notifications.AndroidImportance.HIGH,
    enableVibrate: true,
  });
  await Notifications.requestPermissionsAsync();
}

/**
 * Nobody clears old notifications at work. Some versions of Android drop an app's new ones, and their sound,
 * when 25 are shown. The first release of Android 16 mutes a new one while any other of the app's is shown.
 */
const MOST_SHOWN = apiLevel === 36 ? 1 : 20;

/** Removes the oldest notifications, so that one more can be shown. */
async function makeRoom() {
  const shown = await Notifications.getPresentedNotificationsAsync();
  const own = shown.filter(({ request }) => isDeviceNotification(request.content.data ?? {}));
  const oldest = own.sort((one, other) => other.date - one.date).slice(MOST_SHOWN - 1);
  await Promise.all(oldest.map(({ request }) => Notifications.dismissNotificationAsync(request.identifier)));
}

export async function showNotification(notification: DeviceNotification) {
  await makeRoom().catch(errorMonitor.captureException);
  const { id, channelId, title, message, tag, sound, vibrationMs } = notification;
  await Notifications.scheduleNotificationAsync({
    // Notifications with the same id and tag replace each other, all others stand side by side.
    identifier: `${id}:${tag}`,
    content: { title, body: message, sound, vibrate: [0, vibrationMs], data: { ...notification } },
    trigger: { channelId },
  });
}

const isDeviceNotification = (
  data: Record<string, unknown>,
): data is Record<string, unknown> & DeviceNotification =>
  typeof data.tag === 'string' && typeof data.title === 'string';

export function onNotificationTap(handler: (notification: DeviceNotification) => void) {
  const handle = ({ notification }: Notifications.NotificationResponse) => {
    const { title, body, data } = notification.request.content;
    if (data && isDeviceNotification(data)) handler(data);
    else
      handler({
        id: 0,
        channelId: '',
        title: title ?? '',
        message: body ?? '',
        tag: '',
        sound: '',
        vibrationMs: 0,
      });
  };
  // The tap that started the app came before anyone could listen.
  const first = Notifications.getLastNotificationResponse();
  if (first) {
    Notifications.clearLastNotificationResponse();
    handle(first);
  }
  const subscription = Notifications.addNotificationResponseReceivedListener(handle);
  return () => subscription.remove();
}

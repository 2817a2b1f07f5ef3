import * as Notifications from 'expo-notifications';

export interface NotificationChannel {
  id: string;
  name: string;
  description: string;
  /** Name of a sound among the host app's resources, with its ending */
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
  /** Picture for beside the text. The device's library has no way to show it. */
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

export async function showNotification(notification: DeviceNotification) {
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

import { device, recordSent } from './handheld.web';
import type { DeviceNotification, NotificationChannel } from './localNotifications';

export type { DeviceNotification, NotificationChannel };

export async function createChannel(channel: NotificationChannel) {
  recordSent('localNotifications', 'channel', channel);
}

export async function showNotification(notification: DeviceNotification) {
  const { notifications } = device;
  const same = notifications.findIndex(({ id, tag }) => id === notification.id && tag === notification.tag);
  if (same >= 0) notifications.splice(same, 1);
  notifications.push(notification);
  recordSent('localNotifications', 'show', notification);
}

export function onNotificationTap(handler: (notification: DeviceNotification) => void) {
  device.onNotificationTap = handler;
  return () => {
    device.onNotificationTap = undefined;
  };
}

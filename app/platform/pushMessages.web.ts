import { device } from './handheld.web';
import type { PushMessageRecord } from './pushMessages';

export type { PushMessageRecord };

type Handler = (message: PushMessageRecord) => unknown;

export function setBackgroundMessageHandler(handler: Handler) {
  device.onPush.background = handler;
}

export function onForegroundMessage(handler: Handler) {
  device.onPush.foreground.add(handler);
  return () => void device.onPush.foreground.delete(handler);
}

export const getPushToken = async () => 'browser-push-token';

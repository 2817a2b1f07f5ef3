import { device } from './handheld.web';
import type { PushMessageRecord } from './pushMessages';

export type { PushMessageRecord };

type Handler = (message: PushMessageRecord) => unknown;

export function setMessageHandler(handler: Handler) {
  device.onPush = handler;
}

export const getPushToken = async () => 'browser-push-token';

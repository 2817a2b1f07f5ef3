import { parseFirebaseConfigs } from '@/core/config/remoteConfigRules';
import type { RemoteConfigTexts, RemoteConfigValues } from '@/core/config/remoteConfigTypes';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { getWebViewRef, sendCustomNativeEventToWeb, WebEventType, webEventDataToSend } from './webViewBridge';

/** Sends the remote configuration to the web picker page once that has loaded, and after every fetch. */
export class WebviewConfigSync {
  private isWebviewLoaded = false;
  private webviewConfig?: RemoteConfigValues;

  setIsWebviewLoaded(isLoaded: boolean) {
    this.isWebviewLoaded = isLoaded;
    this.sendWebviewConfigs();
  }

  setWebviewConfig(values: RemoteConfigTexts) {
    this.webviewConfig = parseFirebaseConfigs(values);
    this.sendWebviewConfigs();
  }

  sendWebviewConfigs() {
    if (!this.isWebviewLoaded || !this.webviewConfig) return;
    try {
      const message = webEventDataToSend(
        WebEventType.BRIDGE_CALL_FIREBASE_CONFIG,
        JSON.stringify(this.webviewConfig),
      );
      sendCustomNativeEventToWeb(getWebViewRef(), message);
    } catch (error) {
      recordNREvent({
        eventName: NR_EVENT_NAMES.FIREBASE_CONFIG_SENT_ERROR,
        error: JSON.stringify(String(error)),
      });
    }
  }
}

export const webviewConfigSync = new WebviewConfigSync();

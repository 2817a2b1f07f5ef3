import { randomUUID } from 'node:crypto';
import type { PushMessageRecord } from '@/platform/pushMessages';
import { handOver } from '@/platform/pushService.web';

type Listener = (event: unknown) => unknown;
type Members = Record<string, unknown>;

export interface Build {
  settings: Record<string, string>;
  /** False for an APK without the host's modules and without a messaging project. */
  isComplete: boolean;
  appState: 'active' | 'background';
  /** 34 unless given. */
  apiLevel?: number;
  /** The manifest of the script update that runs in place of the APK's own script. */
  update?: Members;
}

const TASK_EVENT = 'TaskManager.executeTask';

/** How many notifications an app can show at once. Versions of Android differ: this is the lowest limit. */
const TRAY_SIZE = 25;

/** What the host's modules answer; their other functions answer nothing. */
const HOST_MODULES: Record<string, Members> = {
  SessionModule: {},
  DeviceDetailsModule: { getMacAddress: '02:00:00:00:00:00', getUserAgent: 'Handheld', getUsedMemory: 1 },
  ThermalPrinterModule: {},
  CameraModules: {},
  MavloSDKModule: {
    authenticateMavloUser: true,
    getMavloSDKAnnouncementDetails: { totalAnnouncementCount: 0, announcementObject: '[]' },
  },
  AnalyticsModule: {},
  AnalyticsSinkModule: {},
  NativeAppMeasureModule: {},
  CrashReporterModule: {},
  PerformanceMonitorModule: {},
};

/** A message as `RemoteMessageSerializer` of expo-notifications hands it over. */
const serialised = ({ data, notification }: PushMessageRecord) => ({
  data: { dataString: data?.body ?? null, ...data },
  notification: notification ?? null,
  sentTime: Date.now(),
});

/** Stands in for what is Kotlin and Java on a handheld, and for nothing else. To be called before the app loads. */
export function installNativeHalves({ settings, isComplete, appState, apiLevel = 34, update }: Build) {
  const { AppState, DeviceEventEmitter, NativeModules, Platform } = require('react-native');
  const listeners = new Map<string, Set<Listener>>();
  const emit = (name: string, event: unknown) =>
    Promise.all([...(listeners.get(name) ?? [])].map((listener) => listener(event)));

  function expoModule(name: string, members: Members) {
    const addListener = (event: string, listener: Listener) => {
      listeners.set(event, (listeners.get(event) ?? new Set()).add(listener));
      return { remove: () => listeners.get(event)?.delete(listener) };
    };
    Object.assign(globalThis.expo.modules, {
      [name]: { __expo_module_name__: name, addListener, ...members },
    });
  }

  const reactNativeModule = (name: string, value: Members | undefined) =>
    Object.defineProperty(NativeModules, name, { value, configurable: true });

  const keystore = new Map<string, string>();
  const tasks: string[] = [];
  const channels: string[] = [];
  /** The notifications on display by their identifiers, the oldest first. */
  const tray = new Map<string, { title: string; tag: string; date: number }>();
  /** The tags of the notifications that rang. */
  const heard: string[] = [];
  let shownSoFar = 0;
  const hostCalls: string[] = [];
  /** The messages of the errors that reached the error monitor. */
  const reportedErrors: string[] = [];
  let hasScreen = appState === 'active';
  /** Whether Android counts the app as in front. `AppState` can differ, as in `coverByHost`. */
  let isInFront = hasScreen;

  /** A full tray drops new notifications. Android 16 mutes all but the first. The app learns of neither. */
  function show(identifier: string, title: string, tag: string) {
    tray.delete(identifier);
    if (tray.size === TRAY_SIZE) return;
    if (apiLevel !== 36 || tray.size === 0) heard.push(tag);
    tray.set(identifier, { title, tag, date: ++shownSoFar });
  }

  // Pretends to be the engine Hermes. On any other, the error monitor replaces the global `Promise`.
  Object.assign(globalThis, {
    HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
  });
  Object.assign(globalThis, { requestIdleCallback: (work: () => void) => setTimeout(work) });
  AppState.currentState = appState;
  Platform.constants.Version = apiLevel;
  // Expo's preset for Jest pretends to be Expo Go, which refuses push messages.
  delete require('expo-modules-core').NativeModulesProxy.ExpoGo;
  reactNativeModule('ExpoGo', undefined);
  expoModule('ExponentConstants', {
    executionEnvironment: 'bare',
    manifest: JSON.stringify({ extra: { buildConfig: settings } }),
  });
  expoModule('ExpoApplication', {
    androidId: 'handheld',
    applicationName: 'Pod',
    nativeApplicationVersion: '8.3.0',
  });
  expoModule('ExpoDevice', { osVersion: '14', manufacturer: 'Maker' });
  expoModule('ExpoUpdates', {
    isEnabled: update !== undefined,
    isEmbeddedLaunch: update === undefined,
    manifestString: update && JSON.stringify(update),
  });
  expoModule('ExpoSecureStore', {
    getValueWithKeyAsync: async (key: string) => keystore.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void keystore.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void keystore.delete(key),
  });
  expoModule('ExpoTaskManager', {
    EVENT_NAME: TASK_EVENT,
    // Two seconds after a message the script ends, unless a screen has taken it over.
    async notifyTaskFinishedAsync() {
      setTimeout(() => {
        if (!hasScreen) tasks.length = 0;
      }, 2000);
    },
  });
  expoModule('ExpoBackgroundNotificationTasksModule', {
    registerTaskAsync: async (name: string) => void tasks.push(name),
  });
  expoModule('ExpoNotificationsEmitter', { getLastNotificationResponse: () => null });
  expoModule('ExpoNotificationChannelManager', {
    setNotificationChannelAsync: async (id: string) => void channels.push(id),
  });
  expoModule('ExpoNotificationScheduler', {
    async scheduleNotificationAsync(
      identifier: string,
      { title, data }: { title: string; data: { tag: string } },
      { channelId }: { channelId: string },
    ) {
      // Android drops a notification whose channel doesn't exist.
      if (channels.includes(channelId)) show(identifier, title, data.tag);
    },
  });
  expoModule('ExpoNotificationPresenter', {
    getPresentedNotificationsAsync: async () =>
      [...tray].map(([identifier, { date, ...data }]) => ({
        date,
        request: { identifier, content: { data } },
      })),
    dismissNotificationAsync: async (identifier: string) => void tray.delete(identifier),
  });
  expoModule('ExpoPushTokenManager', {
    async getDevicePushTokenAsync() {
      if (!isComplete) throw new Error('Unable to get Firebase Messaging instance');
      return 'push-token';
    },
  });

  const initialWindowMetrics = {
    frame: { x: 0, y: 0, width: 360, height: 720 },
    insets: { top: 24, right: 0, bottom: 48, left: 0 },
  };
  reactNativeModule('RNCSafeAreaContext', { getConstants: () => ({ initialWindowMetrics }) });
  reactNativeModule('RNCNetInfo', {
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
    configure() {},
    addListener() {},
    removeListeners() {},
  });
  const sentry: Members = {
    async captureEnvelope(base64: string) {
      const items = Buffer.from(base64, 'base64').toString().trim().split('\n');
      const errors = items.flatMap((item) => JSON.parse(item).exception?.values ?? []);
      reportedErrors.push(...errors.map(({ value }) => value));
      return true;
    },
    initNativeSdk: async () => true,
    fetchNativeRelease: async () => ({ id: 'store.pod.app', version: '8.3.0', build: '1' }),
  };
  reactNativeModule(
    'RNSentry',
    new Proxy(sentry, { get: (own, name: string) => own[name] ?? (async () => null) }),
  );

  for (const [name, answers] of Object.entries(HOST_MODULES)) {
    const module = new Proxy(answers, {
      get: (_, member: string) => async () => {
        hostCalls.push(`${name}.${member}`);
        return answers[member];
      },
    });
    reactNativeModule(name, isComplete ? module : undefined);
  }

  return {
    heard,
    hostCalls,
    reportedErrors,
    get notifications() {
      return [...tray.values()].map(({ title, tag }) => ({ title, tag }));
    },
    back: () => DeviceEventEmitter.emit('hardwareBackPress'),
    bringToFront() {
      hasScreen = true;
      isInFront = true;
      AppState.currentState = 'active';
    },
    sendToBack() {
      isInFront = false;
      AppState.currentState = 'background';
    },
    /** The host opens a window of its own, such as its camera. `AppState` then says "background". */
    coverByHost() {
      AppState.currentState = 'background';
    },
    /**
     * Hands a message to the registered tasks and, while the app is in front, to the listeners too. While it
     * isn't, Android itself shows a message with a `notification` part, and the app doesn't get it.
     */
    async push(message: PushMessageRecord) {
      const remoteMessage = serialised(handOver(message));
      if (isInFront) {
        const request = { content: {}, trigger: { type: 'push', remoteMessage } };
        await emit('onDidReceiveNotification', { request });
      } else if (remoteMessage.notification) {
        show(randomUUID(), remoteMessage.notification.title ?? '', '');
        return;
      }
      for (const taskName of tasks) {
        await emit(TASK_EVENT, { data: remoteMessage, executionInfo: { taskName, eventId: randomUUID() } });
      }
    },
  };
}

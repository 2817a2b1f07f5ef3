import type { DeviceNotification } from './localNotifications';
import type { PushMessageRecord } from './pushMessages';
import { handOver } from './pushService.web';
import { closeKeyboard, connectKeyboard, isTextField, switchKeyboard } from './softKeyboard.web';

/**
 * The device's parts that a browser lacks. The page around the app, and the browser tests, drive and watch
 * them through `window.handheld`; the browser twins beside this file register with `device`.
 */
export interface SentRecord {
  to: string;
  name: string;
  data: unknown;
}

export interface OpenedScreen {
  /** Name of the route. */
  name: string;
  /** The ids among the route's parameters. */
  ids: string[];
}

type PrintResult = 'Success' | 'Failure' | 'Silence';
type NextPhoto = { sizeKb?: number; error?: string };
type AppStateName = 'active' | 'background';

const RECORDS_KEPT = 500;
const records: SentRecord[] = [];
const notifications: DeviceNotification[] = [];
const prints: { kind: string; payload: unknown }[] = [];

const listeners = new Set<() => void>();
const backHandlers: (() => boolean)[] = [];

export const device = {
  offline: false,
  appState: 'active' as AppStateName,
  cameraPermission: true,
  isCameraMissing: false,
  hasSystemBars: false,
  nextPhoto: undefined as NextPhoto | undefined,
  nextPrint: 'Success' as PrintResult,
  backHandlers,
  /** The navigation's own way back, asked when no handler takes the press. */
  defaultBack: undefined as (() => boolean) | undefined,
  onAppState: new Set<(state: AppStateName) => void>(),
  onNetworkReturn: new Set<() => void>(),
  onCode: new Set<(code: string) => void>(),
  onScreen: new Set<(screen: OpenedScreen) => void>(),
  onPush: undefined as ((message: PushMessageRecord) => unknown) | undefined,
  onNotificationTap: undefined as ((notification: DeviceNotification) => void) | undefined,
  /** Publishes an announcement in the training SDK. */
  announce: undefined as ((name: string) => void) | undefined,
  notifications,
  prints,
  /** Tells the page around the app that something shown there has changed. */
  changed: () => {
    for (const listener of listeners) listener();
  },
};

/** Keeps what the app hands to a native module or an outside service, for the page and the tests to see. */
export function recordSent(to: string, name: string, data?: unknown) {
  records.push({ to, name, data });
  if (records.length > RECORDS_KEPT) records.splice(0, records.length - RECORDS_KEPT);
  device.changed();
}

/** How this print ends; the one after it succeeds again. */
export function takeNextPrint() {
  const outcome = device.nextPrint;
  device.nextPrint = 'Success';
  device.changed();
  return outcome;
}

/** How this photo turns out, if that was set; the one after it is as usual. */
export function takeNextPhoto() {
  const photo = device.nextPhoto;
  device.nextPhoto = undefined;
  device.changed();
  return photo;
}

/** Android gives the focus to no view without size. */
const takesScans = (field: Element | null) =>
  isTextField(field) && field.offsetWidth > 0 && field.offsetHeight > 0;

function setAppState(state: AppStateName) {
  if (device.appState === state) return;
  device.appState = state;
  for (const listener of [...device.onAppState]) listener(state);
  device.changed();
}

/** While the app is away, Android shows an announcement by itself, and the app isn't told. */
function showAnnouncement({ title = '', body = '' }: NonNullable<PushMessageRecord['notification']>) {
  notifications.push({ id: 0, channelId: '', title, message: body, tag: '', sound: '', vibrationMs: 0 });
  device.changed();
}

function pressBack(): boolean {
  if (closeKeyboard()) return true;
  const openModal = document.querySelector('[aria-modal="true"][role="dialog"]');
  if (openModal) {
    document.dispatchEvent(new KeyboardEvent('keyup', { key: 'Escape', bubbles: true }));
    return true;
  }
  for (const handler of [...backHandlers].reverse()) if (handler()) return true;
  return device.defaultBack?.() ?? false;
}

const handheld = {
  /** Types a scan into the focused field in one change, as the scanner does. False when nothing takes scans. */
  scan: (text: string) =>
    takesScans(document.activeElement) && document.execCommand('insertText', false, text),
  back: pressBack,
  background: () => setAppState('background'),
  foreground: () => setAppState('active'),
  offline(flag: boolean) {
    const isBack = device.offline && !flag;
    device.offline = flag;
    if (isBack) for (const listener of [...device.onNetworkReturn]) listener();
    device.changed();
  },
  /** While on, a keyboard covers the lower 280 px whenever a field that is typed into has the focus. */
  keyboard: switchKeyboard,
  /** While on, a status bar and a navigation bar lie over the app. */
  systemBars(flag: boolean) {
    device.hasSystemBars = flag;
    device.changed();
  },
  async push(message: PushMessageRecord) {
    const delivered = { sentTime: Date.now(), ...handOver(message) };
    if (device.appState !== 'active' && delivered.notification) showAnnouncement(delivered.notification);
    else await device.onPush?.(delivered);
  },
  /** Taps the last notification, or the last one with this tag. */
  tapNotification(tag?: string) {
    const tapped = notifications.findLast((notification) => tag === undefined || notification.tag === tag);
    if (!tapped) return false;
    notifications.splice(notifications.indexOf(tapped), 1);
    setAppState('active');
    device.onNotificationTap?.(tapped);
    device.changed();
    return true;
  },
  camera: {
    /** Holds a code before the open camera. False when no camera is open. */
    show(code: string) {
      for (const listener of [...device.onCode]) listener(code);
      return device.onCode.size > 0;
    },
    next(photo: NextPhoto) {
      device.nextPhoto = photo;
    },
    permission(flag: boolean) {
      device.cameraPermission = flag;
      device.changed();
    },
    missing(flag: boolean) {
      device.isCameraMissing = flag;
      device.changed();
    },
  },
  printer: {
    next(result: PrintResult) {
      device.nextPrint = result;
    },
  },
  /** Publishes an announcement in the training SDK, which tells the app. */
  announce: (name: string) => device.announce?.(name),
  /** Also changes by itself: a tapped notification wakes the app, a photo or print uses up its outcome. */
  state: () => ({ appState: device.appState, nextPhoto: device.nextPhoto, nextPrint: device.nextPrint }),
  prints,
  records,
  notifications,
  /** Calls back whenever something above has changed. */
  onChange(listener: () => void) {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
  /** Calls back with each screen that comes to the front. */
  onScreen: (listener: (screen: OpenedScreen) => void) => void device.onScreen.add(listener),
};

declare global {
  interface Window {
    handheld: typeof handheld;
  }
}

function cutNetworkWhenOffline() {
  const { fetch } = window;
  window.fetch = (...request) =>
    device.offline ? Promise.reject(new TypeError('Network request failed')) : fetch(...request);
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    if (device.offline) setTimeout(() => this.dispatchEvent(new ProgressEvent('error')));
    else send.call(this, body);
  };
}

/** Unlike the handheld, a browser moves the focus at every tap, and the next scan would be lost. */
function keepScannerFocused() {
  // A disabled button would move the focus without a `mousedown` that could prevent it.
  const style = document.head.appendChild(document.createElement('style'));
  style.textContent = 'button:disabled, button:disabled * { pointer-events: none !important }';
  document.addEventListener(
    'mousedown',
    (event) => {
      if (!isTextField(event.target)) event.preventDefault();
    },
    { capture: true },
  );
}

/** On Android a text field ignores its own `pointerEvents`, but not those of a view around it. */
function letFieldsTakeTaps() {
  const style = document.head.appendChild(document.createElement('style'));
  // An `!important` rule in a layer wins over those of the app's styles, which are in none.
  style.textContent = '@layer { input, textarea { pointer-events: inherit !important } }';
}

/** Far longer than the animation lasts, for a busy machine. */
const LONGEST_TRANSITION_IN_MS = 5000;

/**
 * On the handheld a field can get the focus while its screen is still coming into sight. A browser refuses to
 * focus what it doesn't show yet, so this tries again in every frame.
 */
function focusFieldsOnceSeen() {
  const { focus } = HTMLElement.prototype;
  HTMLElement.prototype.focus = function (options) {
    focus.call(this, options);
    // The field of the screen that leaves keeps the focus until it is gone.
    const former = document.activeElement;
    const givenUpAt = performance.now() + LONGEST_TRANSITION_IN_MS;
    const tryAgain = () => {
      const active = document.activeElement;
      const isTaken = active === this || (active !== former && isTextField(active));
      if (!this.isConnected || isTaken || performance.now() > givenUpAt) return;
      focus.call(this, options);
      requestAnimationFrame(tryAgain);
    };
    if (isTextField(this)) tryAgain();
  };
}

if (typeof window !== 'undefined' && !window.handheld) {
  window.handheld = handheld;
  cutNetworkWhenOffline();
  connectKeyboard();
  keepScannerFocused();
  letFieldsTakeTaps();
  focusFieldsOnceSeen();
}

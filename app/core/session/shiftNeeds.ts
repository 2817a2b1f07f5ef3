import type { PodConfig } from '@/core/config/podConfigTypes';
import type { RemoteConfigValues } from '@/core/config/remoteConfigTypes';
import { attempt } from '@/core/logging/attempt';
import { askAllAgain, keepAsking } from '@/core/requests/repetition';
import { type RootState, store } from '@/core/store/store';
import { wait } from '@/core/utils/wait';
import type { PickerStoreStatus } from '@/orders/types';

/** The settings that decisions hang on. */
interface ShiftSettings {
  podConfig: PodConfig;
  storeDetails: PickerStoreStatus;
  remoteConfig: RemoteConfigValues;
}
export type Setting = keyof ShiftSettings;
type Need = Setting | 'pushRegistration';

/** Each setting as the state holds it, maybe from an earlier start. Null means "not known yet", not "off". */
const selectors: { [Name in Setting]: (state: RootState) => ShiftSettings[Name] | null } = {
  podConfig: ({ Common }) => Common.appConfig,
  storeDetails: ({ Picking }) => Picking.storeStatus,
  remoteConfig: ({ FirebaseRemoteConfig: { webviewConfig, firebaseConfig } }) =>
    webviewConfig === null ? null : firebaseConfig,
};

interface Login {
  tid: string;
  storeId: string;
}

/**
 * Sends one request and stores what it brings. Resolves with whether an answer came: a refusal is one too,
 * HTTP 5xx is none. `isRepeated` marks a repetition after a failure: a further failure shows the worker no
 * message.
 */
type Fetch = (login: Login, isRepeated: boolean) => Promise<boolean>;

type Fetches = { [Name in Need]: Fetch };

let fetches: Fetches | undefined;

/** Start-up hands over the functions that send the requests: some belong to features, above `core`. */
export function setShiftFetches(all: Fetches) {
  fetches = all;
}

/** As long as a worker hardly notices. */
const SHORT_WAIT_MS = 2000;

/** What has become of the requests for one need. */
interface Inquiry {
  running?: Promise<void>;
  /** Ends the repetition. Set after a failure, until an answer has come. */
  stopAsking?: () => void;
  isAnswered: boolean;
  /** A decision has waited for it in vain. */
  hasHeldUp: boolean;
}

interface Shift {
  login: Login;
  inquiries: Map<Need, Inquiry>;
}

let shift: Shift | undefined;

async function send(need: Need, inquiry: Inquiry, begun: Shift) {
  const isRepeated = inquiry.stopAsking !== undefined;
  const isAnswered = await attempt(async () => fetches?.[need](begun.login, isRepeated));
  inquiry.running = undefined;
  if (begun !== shift) return;
  if (!isAnswered) {
    inquiry.stopAsking ??= keepAsking(() => void fetchForShift(need));
    return;
  }
  inquiry.isAnswered = true;
  inquiry.stopAsking?.();
  inquiry.stopAsking = undefined;
  // `sendRequest` does this by itself, but the remote configuration is fetched without it.
  if (isRepeated) askAllAgain();
}

/**
 * Asks for what the shift needs: at once, and again until there is an answer or the login ends. A call
 * while a request is under way shares that request. Resolves when that request has ended, however it ends.
 */
export async function fetchForShift(need: Need): Promise<void> {
  if (!shift) return;
  const inquiry = shift.inquiries.get(need) ?? { isAnswered: false, hasHeldUp: false };
  shift.inquiries.set(need, inquiry);
  inquiry.running ??= send(need, inquiry, shift);
  await inquiry.running;
}

/**
 * Asks at once for settings that are still missing. Called when another screen opens, which may need them.
 */
export function askForMissing() {
  for (const [need, { stopAsking }] of shift?.inquiries ?? [])
    if (stopAsking && need !== 'pushRegistration' && !isKnown(need)) fetchForShift(need);
}

/** Stops asking for what is still missing: only the login that ends needs it. */
export function endShift() {
  for (const { stopAsking } of shift?.inquiries.values() ?? []) stopAsking?.();
  shift = undefined;
}

/**
 * Begins to gather what everybody needs in a shift. What only some workers need, `fetchForShift` and `askFor` add to
 * it.
 */
export function beginShift(login: Login) {
  endShift();
  shift = { login, inquiries: new Map() };
  fetchForShift('podConfig');
  // Sends a request only if none has succeeded since the app was started.
  fetchForShift('remoteConfig');
}

const read = <Name extends Setting>(name: Name): ShiftSettings[Name] | null =>
  selectors[name](store.getState());

export const isKnown = (name: Setting) => read(name) !== null;

/**
 * A decision that hangs on a setting asks for it first:
 *
 *   const details = await askFor('storeDetails');
 *   if (details && isImageCaptureEnabled(details)) openCamera();
 *
 * Resolves at once with what is known, else after one request. Null means that it can't be had now: then use
 * the default, as an outage of the settings must not stop a store. After one wait in vain, further decisions
 * wait for `SHORT_WAIT_MS` at most.
 */
export async function askFor<Name extends Setting>(name: Name): Promise<ShiftSettings[Name] | null> {
  if (isKnown(name) || shift?.inquiries.get(name)?.isAnswered) return read(name);
  const answer = fetchForShift(name);
  const inquiry = shift?.inquiries.get(name);
  await (inquiry?.hasHeldUp ? Promise.race([answer, wait(SHORT_WAIT_MS)]) : answer);
  if (inquiry) inquiry.hasHeldUp = !isKnown(name);
  return read(name);
}

import { getDeviceDetails, isDevAppEnv } from '@/core/config/constants';
import type { LoggedInUser } from '@/core/session/authTypes';
import { store } from '@/core/store/store';
import { GTM_ID_PROD } from '@/core/texts/resources';
import { Defaults, EventNames, Keys } from './analyticsVocabulary';
import { attempt } from './attempt';
import { LoggerUtil } from './loggerUtil';
import { reportText } from './reportText';

export const GTM_ID = GTM_ID_PROD;

/** The details of an event. A record is sent as `reportText` writes it, without its secrets. */
export type EventValue = string | object;

/** One thing that the worker did or was shown. */
export interface InstrumentationEvent {
  [Keys.SCREEN_NAME]?: string;
  [Keys.OBJECT_NAME]?: string;
  [Keys.OBJECT_VALUE]?: EventValue;
  [Keys.OBJECT_POSITION]?: number;
  /** What the event concerns: mostly the id of an order, job or task. */
  [Keys.CONTEXT]?: string;
  /** As a rule a value of `EventNames`. */
  [Keys.EVENT]?: string;
  [Keys.EVENT_NAME]?: string;
}

type EventUser = Partial<Pick<LoggedInUser, 'id' | 'mappedStores'>>;

const DEFAULT_VALUES = {
  [Keys.SCREEN_NAME]: '',
  [Keys.OBJECT_NAME]: Defaults.OBJECT_NAME,
  [Keys.OBJECT_VALUE]: Defaults.OBJECT_VALUE,
  [Keys.OBJECT_POSITION]: Defaults.OBJECT_POSITION,
  [Keys.CONTEXT]: Defaults.CONTEXT,
  [Keys.EVENT]: '',
};

function toValues(event: InstrumentationEvent) {
  // The defaults are for missing keys only: a key that is present keeps its value, even `undefined`.
  const { object_value: value, ...values } = { ...DEFAULT_VALUES, ...event };
  return { ...values, object_value: value && typeof value === 'object' ? reportText(value) : value };
}

function send(values: ReturnType<typeof toValues>, user: EventUser | null) {
  const device = getDeviceDetails();
  LoggerUtil.logAnalyticsEvent(
    isDevAppEnv() ? '1.0.1' : '1.0.0',
    values.object_name,
    values.object_value,
    values.object_position,
    String(user?.id || ''),
    String(user?.mappedStores?.[0] ?? Defaults.STORE_ID),
    '',
    values.event,
    values.screen_name,
    values.context,
    device.id,
    device.appVersion,
  );
}

/**
 * Sends an event once the app has nothing more urgent to do, or after a second. Without a `user` it counts
 * for the logged-in one.
 */
export function recordGTMEvent(event: InstrumentationEvent, user?: EventUser | null) {
  const values = toValues(event);
  requestIdleCallback(() => attempt(() => send(values, user ?? store.getState().Auth.user)), {
    timeout: 1000,
  });
}

interface GTMEvent {
  screenName?: string;
  objectName: string;
  /** Sent as "-" when absent. */
  objectValue?: EventValue | null;
  context?: string;
  /** A click when absent. */
  eventType?: string;
}

export const logGTMEvent = ({ screenName, objectName, objectValue, context, eventType }: GTMEvent) =>
  recordGTMEvent({
    [Keys.SCREEN_NAME]: screenName,
    [Keys.OBJECT_NAME]: objectName,
    [Keys.OBJECT_VALUE]: objectValue ?? Defaults.OBJECT_VALUE,
    [Keys.CONTEXT]: context,
    [Keys.EVENT]: eventType ?? EventNames.CLICK,
  });

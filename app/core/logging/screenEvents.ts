import { logGTMEvent } from './analyticsEvents';
import { EventNames } from './analyticsVocabulary';
import { recordNREvent } from './monitorEvents';

/**
 * How a screen reports what the worker did (`logClick`), what it showed (`logImpression`) and what failed.
 * `context` says what the events are about: mostly the id of an order, job or task. Events for analytics also
 * carry the `shared` fields, overlaid by their own, unless their own details are a text.
 */
export function createScreenEvents(screenName: string, context?: string, shared?: object | null) {
  const log = (eventType: string) => (objectName: string, fields?: object | string) => {
    const objectValue = typeof fields === 'string' || !shared ? fields : { ...shared, ...fields };
    logGTMEvent({ screenName, objectName, objectValue, context, eventType });
  };
  return {
    logClick: log(EventNames.CLICK),
    logImpression: log(EventNames.IMPRESSION),
    /** Tells the performance monitor. */
    recordFailure: (eventName: string, error: string, data?: object) =>
      recordNREvent({ eventName, screen: screenName, error, data }),
  };
}

export type ScreenEvents = ReturnType<typeof createScreenEvents>;

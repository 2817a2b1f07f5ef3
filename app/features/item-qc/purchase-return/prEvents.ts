import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';

/** What a screen reports; every event carries the `shared` fields, overlaid by its own. */
export function createPREvents(screenName: string, context: string, shared?: object | null) {
  const log = (eventType: string) => (objectName: string, fields?: object) =>
    logGTMEvent({ screenName, objectName, objectValue: { ...shared, ...fields }, context, eventType });
  return { logClick: log(EventNames.CLICK), logImpression: log(EventNames.IMPRESSION) };
}

export const messageOf = (error: unknown) => (error instanceof Error && error.message) || undefined;

import { useCallback } from 'react';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, Keys } from '@/core/logging/analyticsVocabulary';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { getUserRole } from './cycleCountRules';

/** What happened on a screen, an impression unless the worker tapped. */
export function useCycleCountEvents(screenName: string) {
  const user = useSelectorWrapper(({ Auth }) => Auth.user);
  return useCallback(
    (objectName: string, value: object | '' = '', event: string = EventNames.IMPRESSION) =>
      recordGTMEvent(
        {
          [Keys.SCREEN_NAME]: screenName,
          [Keys.OBJECT_NAME]: objectName,
          [Keys.OBJECT_VALUE]: value,
          [Keys.CONTEXT]: getUserRole(user),
          [Keys.EVENT]: event,
        },
        user,
      ),
    [screenName, user],
  );
}

export type LogCountEvent = ReturnType<typeof useCycleCountEvents>;

import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, Keys } from '@/core/logging/analyticsVocabulary';
import { safeStringify } from '@/core/utils/commonUtils';

interface HandoverEvent {
  screen: string;
  name: string;
  /** The order, as a rule. */
  context?: string;
  /** Must not hold a handover code: it is sent as it is. */
  value?: object;
  type?: string;
}

export const recordHandoverEvent = ({
  screen,
  name,
  context = '',
  value,
  type = EventNames.CLICK,
}: HandoverEvent) =>
  recordGTMEvent({
    [Keys.SCREEN_NAME]: screen,
    [Keys.OBJECT_NAME]: name,
    [Keys.EVENT]: type,
    [Keys.CONTEXT]: context,
    [Keys.OBJECT_VALUE]: safeStringify(value, true),
  });

import { createAnswerOrder } from '@/core/requests/answerOrder';
import { askFor, isKnown, type Setting } from '@/core/session/shiftNeeds';
import { createLiveValue, useLiveValue } from '@/core/store/liveValue';
import { getCurrentRouteName } from './navigationService';

const presses = createAnswerOrder();

const waiting = createLiveValue(0);

/** Whether a press still waits for the answer without which its screen can't open. */
export const useIsOpening = () => useLiveValue(waiting) > 0;

/**
 * Calls `open` once `answer` has resolved, whatever it brings. Does nothing if the worker has meanwhile gone
 * to another screen, or pressed something else that opens a screen in this way.
 */
export async function openAfter(answer: Promise<unknown>, open: () => void) {
  const isLast = presses.beginOnly();
  const routeBefore = getCurrentRouteName();
  waiting.set(waiting.get() + 1);
  await answer;
  waiting.set(waiting.get() - 1);
  if (isLast() && getCurrentRouteName() === routeBefore) open();
}

/**
 * For a press whose screen depends on a setting. Calls `open` at once if the setting is known, else after
 * asking for it.
 */
export async function openWhenKnown(setting: Setting, open: () => void) {
  if (!isKnown(setting)) return openAfter(askFor(setting), open);
  presses.outdate();
  open();
}

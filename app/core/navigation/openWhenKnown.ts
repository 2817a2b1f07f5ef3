import { createAnswerOrder } from '@/core/requests/answerOrder';
import { askFor, isKnown, type Setting } from '@/core/session/shiftNeeds';
import { createLiveValue, useLiveValue } from '@/core/store/liveValue';
import { getCurrentRouteName } from './navigationService';

const presses = createAnswerOrder();

const waiting = createLiveValue(0);

/** Whether a press waits for what it is to open. */
export const useIsOpening = () => useLiveValue(waiting) > 0;

/**
 * For what can't be opened before an answer has come, whatever it says. Whoever went elsewhere meanwhile, or pressed
 * something else, is left alone.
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
 * For what leads to one screen or to another, as a setting says: opens it at once where that is known, else when it
 * has been asked for.
 */
export async function openWhenKnown(setting: Setting, open: () => void) {
  if (!isKnown(setting)) return openAfter(askFor(setting), open);
  presses.outdate();
  open();
}

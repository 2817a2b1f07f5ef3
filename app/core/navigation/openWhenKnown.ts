import { createAnswerOrder } from '@/core/requests/answerOrder';
import { askFor, isKnown, type Setting } from '@/core/session/shiftNeeds';
import { getCurrentRouteName } from './navigationService';

const presses = createAnswerOrder();

/**
 * For what leads to one screen or to another, as a setting says: opens it at once where that is known, else when it
 * has been asked for. Whoever went elsewhere meanwhile, or pressed something else, is left alone.
 */
export async function openWhenKnown(setting: Setting, open: () => void) {
  const isLast = presses.beginOnly();
  if (!isKnown(setting)) {
    const routeBefore = getCurrentRouteName();
    await askFor(setting);
    if (!isLast() || getCurrentRouteName() !== routeBefore) return;
  }
  open();
}

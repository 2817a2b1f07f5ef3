import { useSyncExternalStore } from 'react';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { askFor, isKnown, type Setting } from '@/core/session/shiftNeeds';
import { getCurrentRouteName } from './navigationService';

const presses = createAnswerOrder();

let waiting = 0;
const listeners = new Set<() => void>();

function changeWaiting(by: 1 | -1) {
  waiting += by;
  for (const listener of listeners) listener();
}

function subscribe(listener: () => void) {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Whether a press waits for what it is to open. */
export const useIsOpening = () => useSyncExternalStore(subscribe, () => waiting > 0);

/**
 * For what leads to one screen or to another, as a setting says: opens it at once where that is known, else when it
 * has been asked for. Whoever went elsewhere meanwhile, or pressed something else, is left alone.
 */
export async function openWhenKnown(setting: Setting, open: () => void) {
  const isLast = presses.beginOnly();
  if (!isKnown(setting)) {
    const routeBefore = getCurrentRouteName();
    changeWaiting(1);
    await askFor(setting);
    changeWaiting(-1);
    if (!isLast() || getCurrentRouteName() !== routeBefore) return;
  }
  open();
}

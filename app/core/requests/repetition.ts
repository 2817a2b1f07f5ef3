import { appState } from '@/platform/appState';
import { onNetworkReturn } from '@/platform/networkState';

/**
 * How `keepAsking` repeats failed reads. When the back end is down, the handhelds of all stores ask it again
 * and again, which may keep it from coming up. So the failed reads of a handheld take turns instead of going
 * out together. The pauses between them grow after a few quick ones, and a random part keeps the handhelds
 * apart. Once any failed request gets an answer, all these reads are repeated at once.
 */

const QUICK_PAUSE_MS = 2500;
const QUICK_TURNS = 3;
/** With this a page sends at most 20 extra requests in ten minutes of outage. */
const LONGEST_PAUSE_MS = 45_000;

interface Read {
  /** Sends the read again, unless it still waits for an answer. */
  ask: () => void;
  longestPause: number;
}

/** The one whose turn it is comes first. */
let waiting: Read[] = [];
let turns = 0;
let next: ReturnType<typeof setTimeout> | undefined;
let stopListening: (() => void) | undefined;

function setNextTurn() {
  clearTimeout(next);
  if (waiting.length === 0) return;
  const pause = QUICK_PAUSE_MS * 2 ** Math.max(0, turns - QUICK_TURNS + 1);
  const longest = Math.min(...waiting.map(({ longestPause }) => longestPause));
  next = setTimeout(takeTurn, Math.min(pause, longest) * (1 + Math.random() / 4));
}

function takeTurn() {
  const [read, ...others] = waiting;
  if (!read) return;
  waiting = [...others, read];
  turns += 1;
  setNextTurn();
  read.ask();
}

/** Repeats all failed reads at once: the back end, the network or the worker is back, or he asks for it. */
export function askAllAgain() {
  turns = 0;
  setNextTurn();
  for (const { ask } of [...waiting]) ask();
}

/** Repeats all when the app or the network is back: Android stops all timers while the app is away. */
function listen() {
  const appListener = appState.addListener((state) => {
    if (state === 'active') askAllAgain();
  });
  const stopNetwork = onNetworkReturn(askAllAgain);
  return () => {
    appListener.remove();
    stopNetwork();
  };
}

/**
 * Repeats a failed read until the function that this returns is called. A read that is polled anyway can give
 * its poll's interval as the `longestPause`.
 */
export function keepAsking(ask: () => void, longestPause = LONGEST_PAUSE_MS): () => void {
  const read = { ask, longestPause };
  waiting = [read, ...waiting];
  stopListening ??= listen();
  turns = 0;
  setNextTurn();
  return () => {
    waiting = waiting.filter((other) => other !== read);
    if (waiting.length > 0) return;
    clearTimeout(next);
    stopListening?.();
    stopListening = undefined;
  };
}

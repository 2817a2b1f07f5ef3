import { appState } from '@/platform/appState';
import { onNetworkReturn } from '@/platform/networkState';

/**
 * The one rule by which failed reads are repeated. All stores ask a back end that is down, and may keep down what tries
 * to come up. So the reads of a handheld take turns, at pauses that grow after a few quick ones, and chance keeps the
 * handhelds apart. The first answer to what has failed lets all be asked for at once.
 */

const QUICK_PAUSE_MS = 2500;
const QUICK_TURNS = 3;
/** In ten minutes of outage a page may ask 20 times more than in calm ones. */
const LONGEST_PAUSE_MS = 45_000;

interface Read {
  /** Does nothing while an answer is awaited. */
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

/** Waiting longer makes no sense: the back end, the network or the worker is back. */
export function askAllAgain() {
  turns = 0;
  setNextTurn();
  for (const { ask } of [...waiting]) ask();
}

/** Android stops all timers while the app is away. */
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
 * Repeats a read that has failed until the function it gives is called. What is polled anyway waits for no more than its
 * usual turn.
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

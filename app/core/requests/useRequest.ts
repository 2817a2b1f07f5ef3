import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { getShownMessage, takeBack } from '@/components/theme/BottomSnackBar';
import { reportCallbackError, runCallback } from './runCallback';

/** Wraps a callback so that it runs only for the screen and subject it was started for. */
export interface Live {
  <Args extends unknown[]>(callback: (...args: Args) => void): (...args: Args) => void;
  /**
   * Whether the screen is still open for its subject, even if another covers it. If `send` awaits anything
   * before its actual request, it has to check this: a worker who has left the screen may be changing the
   * same record elsewhere.
   */
  isOpen: () => boolean;
}

interface Options<Args extends unknown[]> {
  /** What the request is about (an order, job or task id). Answers for an earlier subject are dropped. */
  subject?: unknown;
  /** Lets a new call overtake a running one, whose answer is then dropped. Otherwise the new call is ignored. */
  latest?: boolean;
  /** Tells which calls nobody waits for. `isLoading` is false during them, so nothing is drawn anew. */
  isSilent?: (...args: Args) => boolean;
}

/**
 * Runs a service function for a screen. `send` gets `live`, to wrap the callbacks that touch the screen, and
 * returns the promise that settles when the request ends, however it ends.
 *
 * Callbacks wrapped by `live` are dropped once the screen is closed or its subject has changed. While another
 * screen lies on top they wait until this one is focused again, so that no answer navigates somebody else. A
 * closed screen sends nothing more. A request that has opened another screen counts as running until its own
 * screen is back in front, as that would take another press while it fades out.
 *
 * The short message that one press has led to goes with the next press, or "Something went wrong" would stay over
 * its success. A `latest` call may repeat by itself, and leaves messages alone.
 *
 * A page that waits for its first answer shows its loader until `hasEnded`, not until a callback has run: after
 * HTTP 403 none does.
 */
export function useRequest<Args extends unknown[]>(
  send: (live: Live, ...args: Args) => Promise<unknown>,
  { subject, latest = false, isSilent }: Options<Args> = {},
) {
  const navigation = useContext(NavigationContext);
  const [isLoading, setLoading] = useState(false);
  const [ended, setEnded] = useState<{ subject: unknown }>();
  const [lastTurn, setLastTurn] = useState(0);
  const state = useRef({
    send,
    subject,
    latest,
    isSilent,
    running: 0,
    isLoading: false,
    hasEnded: false,
    turn: 0,
    mounted: true,
    /** The worker has left the screen, which is still mounted while it fades out. */
    isLeft: false,
    waiting: [] as (() => void)[],
    endLater: undefined as (() => void) | undefined,
    message: undefined as object | undefined,
  });
  const now = state.current;

  now.send = send;
  now.latest = latest;
  now.isSilent = isSilent;
  if (now.subject !== subject) {
    now.subject = subject;
    now.turn += 1;
    now.running = 0;
    now.hasEnded = false;
    now.waiting = [];
    now.endLater = undefined;
  }
  // Even a value that stays the same can make React draw the component.
  const showLoading = useCallback(
    (isShown: boolean) => {
      if (now.isLoading !== isShown) setLoading(isShown);
      now.isLoading = isShown;
    },
    [now],
  );

  // A request counts as running until its outcome is drawn: whoever presses before that hasn't seen it yet.
  useLayoutEffect(() => {
    if (now.running === lastTurn) now.running = 0;
  }, [lastTurn, now]);

  useEffect(() => {
    now.mounted = true;
    const stop = navigation?.addListener('focus', () => {
      now.endLater?.();
      for (const callback of now.waiting.splice(0)) runCallback(callback);
    });
    const stopLeaving = navigation?.addListener('beforeRemove', () => {
      now.isLeft = true;
    });
    return () => {
      now.mounted = false;
      now.waiting = [];
      stop?.();
      stopLeaving?.();
    };
  }, [navigation, now]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new subject starts with no request of its own
  useEffect(() => showLoading(now.running > 0), [subject]);

  const run = useCallback(
    async (...args: Args): Promise<void> => {
      const isCovered = () => navigation !== undefined && !navigation.isFocused();
      if (now.endLater && !isCovered()) {
        now.endLater();
        now.running = 0;
      }
      if (!now.mounted || (now.running > 0 && !now.latest)) return;
      now.turn += 1;
      const turn = now.turn;
      const isCurrent = () => now.mounted && now.turn === turn;
      const guard =
        <Values extends unknown[]>(callback: (...values: Values) => void) =>
        (...values: Values) => {
          const guarded = () => {
            if (isCurrent()) callback(...values);
          };
          if (isCurrent() && isCovered()) now.waiting.push(guarded);
          else guarded();
        };
      const live: Live = Object.assign(guard, { isOpen: () => isCurrent() && !now.isLeft });
      now.running = turn;
      showLoading(!now.isSilent?.(...args));
      if (!now.latest) takeBack(now.message);
      const shownBefore = getShownMessage();
      try {
        await now.send(live, ...args);
      } catch (error) {
        reportCallbackError(error);
      } finally {
        const shown = getShownMessage();
        now.message = shown === shownBefore ? undefined : shown;
        const end = () => {
          now.endLater = undefined;
          if (now.latest) now.running = 0;
          if (!now.mounted) return;
          if (!now.latest) setLastTurn(turn);
          showLoading(false);
          if (!now.hasEnded) setEnded({ subject: now.subject });
          now.hasEnded = true;
        };
        if (now.running === turn) {
          if (isCovered() && !now.latest) now.endLater = end;
          else end();
        }
      }
    },
    [navigation, now, showLoading],
  );

  return { run, isLoading, hasEnded: ended !== undefined && ended.subject === subject };
}

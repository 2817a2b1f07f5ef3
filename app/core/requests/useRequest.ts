import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useRef, useState } from 'react';
import { getShownMessage, takeBack } from '@/components/theme/BottomSnackBar';
import { reportCallbackError, runCallback } from './runCallback';

/** Wraps a callback so that it runs only for the screen and subject it was started for. */
export type Live = <Args extends unknown[]>(callback: (...args: Args) => void) => (...args: Args) => void;

interface Options {
  /** What the request is about (an order, job or task id). Answers for an earlier subject are dropped. */
  subject?: unknown;
  /** Lets a new call overtake a running one, whose answer is then dropped. Otherwise the new call is ignored. */
  latest?: boolean;
}

/**
 * Runs a service function for a screen. `send` gets `live`, to wrap the callbacks that touch the screen, and
 * returns the promise that settles when the request ends, however it ends.
 *
 * Callbacks wrapped by `live` are dropped once the screen is closed or its subject has changed. While another
 * screen lies on top they wait until this one is focused again, so that no answer navigates somebody else. A
 * closed screen sends nothing more.
 *
 * The short message that one press has led to goes with the next press, or "Something went wrong" would stay over
 * its success. A `latest` call may repeat by itself, and leaves messages alone.
 *
 * A page that waits for its first answer shows its loader until `hasEnded`, not until a callback has run: after
 * HTTP 403 none does.
 */
export function useRequest<Args extends unknown[]>(
  send: (live: Live, ...args: Args) => Promise<unknown>,
  { subject, latest = false }: Options = {},
) {
  const navigation = useContext(NavigationContext);
  const [isLoading, setLoading] = useState(false);
  const [ended, setEnded] = useState<{ subject: unknown }>();
  const state = useRef({
    send,
    subject,
    latest,
    running: 0,
    turn: 0,
    mounted: true,
    waiting: [] as (() => void)[],
    message: undefined as object | undefined,
  });
  const now = state.current;

  now.send = send;
  now.latest = latest;
  if (now.subject !== subject) {
    now.subject = subject;
    now.turn += 1;
    now.running = 0;
    now.waiting = [];
  }

  useEffect(() => {
    now.mounted = true;
    const stop = navigation?.addListener('focus', () => {
      for (const callback of now.waiting.splice(0)) runCallback(callback);
    });
    return () => {
      now.mounted = false;
      now.waiting = [];
      stop?.();
    };
  }, [navigation, now]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new subject starts with no request of its own
  useEffect(() => setLoading(now.running > 0), [subject]);

  const run = useCallback(
    async (...args: Args): Promise<void> => {
      if (!now.mounted || (now.running > 0 && !now.latest)) return;
      now.turn += 1;
      const turn = now.turn;
      const isCurrent = () => now.mounted && now.turn === turn;
      const live: Live =
        (callback) =>
        (...values) => {
          const guarded = () => {
            if (isCurrent()) callback(...values);
          };
          if (isCurrent() && navigation && !navigation.isFocused()) now.waiting.push(guarded);
          else guarded();
        };
      now.running = turn;
      setLoading(true);
      if (!now.latest) takeBack(now.message);
      const shownBefore = getShownMessage();
      try {
        await now.send(live, ...args);
      } catch (error) {
        reportCallbackError(error);
      } finally {
        const shown = getShownMessage();
        now.message = shown === shownBefore ? undefined : shown;
        if (now.running === turn) {
          now.running = 0;
          if (now.mounted) {
            setLoading(false);
            setEnded((last) => (last && last.subject === now.subject ? last : { subject: now.subject }));
          }
        }
      }
    },
    [navigation, now],
  );

  return { run, isLoading, hasEnded: ended !== undefined && ended.subject === subject };
}

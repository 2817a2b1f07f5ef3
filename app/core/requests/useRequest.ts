import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { getShownMessage, takeBack } from '@/components/theme/BottomSnackBar';
import { reportCallbackError, runCallback } from './runCallback';

/** Wraps a callback so that it runs only for the screen and subject that its request was sent for. */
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
  /** Tells which calls nobody waits for. `isLoading` is false then, so a poll without news draws nothing. */
  isSilent?: (...args: Args) => boolean;
}

/**
 * How far a call of `run` is:
 *
 * - 'running': the service function has not ended yet.
 * - 'covered': it has ended, but another screen lies on top, so the worker hasn't seen the outcome.
 * - 'drawing': React is about to draw the outcome.
 * - 'over': the worker sees the outcome. Only from now on does the next press count.
 *
 * With `latest` a call goes from 'running' to 'over' at once, as the next one needn't wait for it.
 */
type Stage = 'running' | 'covered' | 'drawing' | 'over';

interface Call {
  subject: unknown;
  stage: Stage;
  /** Callbacks that came while another screen lay on top. */
  waiting: (() => void)[];
}

/**
 * Runs a service function for a screen. `send` gets `live`, to wrap the callbacks that touch the screen, and
 * returns the promise that settles when the request ends, however it ends.
 *
 * Callbacks wrapped by `live` are dropped once the screen is closed, its subject has changed or a newer call runs.
 * While another screen lies on top they wait until their own is focused again, so that no answer takes the worker
 * away from where he is. Presses don't count meanwhile: a request that opens another screen must not be sent again
 * by a button that is just fading out.
 *
 * The next press removes the short message that the last one has led to. Otherwise "Something went wrong" would stay
 * in sight over a success. A `latest` call may repeat by itself, and leaves messages alone.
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
  const [lastEnded, setLastEnded] = useState<Call>();
  const state = useRef({
    send,
    subject,
    latest,
    isSilent,
    isLoading,
    lastEnded,
    /** The newest call for this subject. What an older one still brings is dropped. */
    call: undefined as Call | undefined,
    /** A screen that the worker has left is still mounted while it fades out. */
    screen: 'open' as 'open' | 'left' | 'closed',
    /** The short message that the last call has led to. */
    message: undefined as object | undefined,
  });
  const now = state.current;

  now.send = send;
  now.latest = latest;
  now.isSilent = isSilent;
  if (now.subject !== subject) {
    now.subject = subject;
    now.call = undefined;
  }

  // Set only when it changes: even a value that stays the same can make React draw the component.
  const showLoading = useCallback(
    (isShown: boolean) => {
      if (now.isLoading !== isShown) setLoading(isShown);
      now.isLoading = isShown;
    },
    [now],
  );
  const showOutcome = useCallback(
    (call: Call) => {
      if (now.screen === 'closed') return;
      call.stage = now.latest ? 'over' : 'drawing';
      showLoading(false);
      // `hasEnded` is true for this subject already, so there is nothing to draw. Polls rely on that.
      if (now.latest && now.lastEnded && now.lastEnded.subject === call.subject) return;
      now.lastEnded = call;
      setLastEnded(call);
    },
    [now, showLoading],
  );

  useLayoutEffect(() => {
    if (lastEnded) lastEnded.stage = 'over';
  }, [lastEnded]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new subject starts with no request of its own
  useEffect(() => {
    if (!now.call) showLoading(false);
  }, [subject]);

  useEffect(() => {
    now.screen = 'open';
    const stop = navigation?.addListener('focus', () => {
      const { call } = now;
      if (call?.stage === 'covered') showOutcome(call);
      for (const callback of call?.waiting.splice(0) ?? []) {
        if (now.call === call) runCallback(callback);
      }
    });
    const stopLeaving = navigation?.addListener('beforeRemove', () => {
      now.screen = 'left';
    });
    return () => {
      now.screen = 'closed';
      stop?.();
      stopLeaving?.();
    };
  }, [navigation, now, showOutcome]);

  const run = useCallback(
    async (...args: Args): Promise<void> => {
      const isCovered = () => navigation !== undefined && !navigation.isFocused();
      const previous = now.call;
      // An effect of a screen that is back in front can call this before the `focus` event comes. The previous
      // call is then over, and what waits of it is dropped.
      if (previous?.stage === 'covered' && !isCovered()) {
        showOutcome(previous);
        previous.stage = 'over';
      }
      const isBusy = previous !== undefined && previous.stage !== 'over';
      if (now.screen === 'closed' || (isBusy && !now.latest)) return;

      const call: Call = { subject: now.subject, stage: 'running', waiting: [] };
      now.call = call;
      const isCurrent = () => now.call === call && now.screen !== 'closed';
      const guard =
        <Values extends unknown[]>(callback: (...values: Values) => void) =>
        (...values: Values) => {
          if (!isCurrent()) return;
          if (isCovered()) call.waiting.push(() => callback(...values));
          else callback(...values);
        };
      const live: Live = Object.assign(guard, { isOpen: () => isCurrent() && now.screen === 'open' });

      showLoading(!now.isSilent?.(...args));
      if (!now.latest) takeBack(now.message);
      const shownBefore = getShownMessage();
      try {
        await now.send(live, ...args);
      } catch (error) {
        reportCallbackError(error);
      }
      const shown = getShownMessage();
      now.message = shown === shownBefore ? undefined : shown;

      if (now.call !== call) return;
      if (isCovered() && !now.latest) call.stage = 'covered';
      else showOutcome(call);
    },
    [navigation, now, showLoading, showOutcome],
  );

  return { run, isLoading, hasEnded: lastEnded !== undefined && lastEnded.subject === subject };
}

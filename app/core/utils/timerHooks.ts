import { type EffectCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';

/** Milliseconds; 0 is a delay, anything that is no number means no timer. */
export type TimerDelay = number | null | undefined | false;

const isSet = (delay: TimerDelay): delay is number => typeof delay === 'number' && !Number.isNaN(delay);

/** The newest `value`, for timers and callbacks that outlive a drawing. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  }, [value]);
  return latest;
}

export function useRunOnce(effect: EffectCallback) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: a later effect is ignored on purpose
  useEffect(effect, []);
}

/** Runs `fn` during the component's first drawing. */
export function useConstructor(fn: () => void) {
  useState(() => {
    fn();
  });
}

/** Calls the newest `callback` every `delay`, the first time one full `delay` after it was set. */
export function useInterval(callback: () => void, delay?: TimerDelay) {
  const latest = useLatest(callback);
  useEffect(() => {
    if (!isSet(delay)) return;
    const timer = setInterval(() => latest.current(), delay);
    return () => clearInterval(timer);
  }, [delay, latest]);
}

/** Calls the newest `callback` once, `delay` after the delay was set. */
export function useTimeout(callback: () => void, delay?: TimerDelay) {
  const latest = useLatest(callback);
  useEffect(() => {
    if (!isSet(delay)) return;
    const timer = setTimeout(() => latest.current(), delay);
    return () => clearTimeout(timer);
  }, [delay, latest]);
}

/** Runs `effect` once the `watched` values have been left alone for `delay`. */
export function useDebouncedEffect(effect: () => void, delay: number, watched: readonly unknown[]) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the effect belongs to the watched values
  useEffect(() => {
    const timer = setTimeout(effect, delay);
    return () => clearTimeout(timer);
  }, [delay, ...watched]);
}

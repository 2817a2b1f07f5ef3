import { useSyncExternalStore } from 'react';

export interface LiveValue<T> {
  get: () => T;
  set: (value: T) => void;
  subscribe: (listener: () => void) => () => void;
}

/**
 * A value outside the store that components can follow: it belongs to a module, or to one visit of a screen.
 */
export function createLiveValue<T>(value: T): LiveValue<T> {
  let held = value;
  const listeners = new Set<() => void>();
  return {
    get: () => held,
    set(next) {
      held = next;
      for (const listener of listeners) listener();
    },
    subscribe(listener) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
}

export const useLiveValue = <T>({ subscribe, get }: LiveValue<T>) => useSyncExternalStore(subscribe, get);

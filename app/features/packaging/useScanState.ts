import { useCallback, useState } from 'react';

/** The state of a screen that scans bags, with a function that changes a part of it and one that replaces it. */
export function useScanState<State extends object>(initial: State) {
  const [state, setState] = useState(initial);
  const change = useCallback((part: Partial<State>) => setState((current) => ({ ...current, ...part })), []);
  return { state, change, setState };
}

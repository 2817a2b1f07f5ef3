import { useEffect, useRef } from 'react';

/** Shows a list's end once the list has grown: the worker looks for the bag that was just scanned. */
export function useScrollToNewest<View extends { scrollToEnd: () => void }>(count: number) {
  const view = useRef<View>(null);
  const shown = useRef(count);
  useEffect(() => {
    if (count > shown.current) view.current?.scrollToEnd();
    shown.current = count;
  }, [count]);
  return view;
}

import { useLayoutEffect, useRef } from 'react';

interface ScrollingList {
  scrollToOffset: (place: { offset: number; animated: boolean }) => void;
}

/**
 * The ref of a list that is led to its top by each new `reason`, such as another text that was searched for: what that
 * finds is read from the first row, wherever the list stood.
 */
export function useScrollToTop<List extends ScrollingList>(reason: string | boolean) {
  const list = useRef<List>(null);
  useLayoutEffect(() => {
    if (reason) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [reason]);
  return list;
}

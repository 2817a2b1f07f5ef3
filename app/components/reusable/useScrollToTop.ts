import { useLayoutEffect, useRef } from 'react';

interface ScrollingList {
  scrollToOffset: (place: { offset: number; animated: boolean }) => void;
}

/**
 * The ref of a list that jumps to its top at each new `reason`, such as another search text, whose results
 * are read from the first row. An empty text or false is no reason.
 */
export function useScrollToTop<List extends ScrollingList>(reason: string | boolean) {
  const list = useRef<List>(null);
  useLayoutEffect(() => {
    if (reason) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [reason]);
  return list;
}

import { useRef } from 'react';
import type { ScrollView } from 'react-native';

/**
 * The props of a scroll view that shows its end once `count` has grown: the worker looks for the bag just scanned, or
 * the step that has just opened. The end is known only when the new part has been laid out.
 */
export function useScrollToNewest(count: number) {
  const ref = useRef<ScrollView>(null);
  const shown = useRef(count);
  const onContentSizeChange = () => {
    if (count > shown.current) ref.current?.scrollToEnd();
    shown.current = count;
  };
  return { ref, onContentSizeChange };
}

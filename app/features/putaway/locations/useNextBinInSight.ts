import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';
import type { PutAwayBin } from '../putAwayRules';

const SOON_MS = 50;

/** The props of a list that shows the next bin: those that are done stand above it, and fill the display sooner or later. */
export function useNextBinInSight(bins: readonly PutAwayBin[], nextBin?: string) {
  const ref = useRef<FlatList<PutAwayBin>>(null);
  const index = bins.findIndex(({ locationId }) => locationId === nextBin);
  const showNext = () => {
    if (index >= 0) ref.current?.scrollToIndex({ index, viewPosition: 0.3, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: the worker may look elsewhere until another bin is next
  useEffect(showNext, [nextBin]);
  return {
    ref,
    initialNumToRender: bins.length,
    /** It isn't laid out yet. */
    onScrollToIndexFailed: () => void setTimeout(showNext, SOON_MS),
  };
}

import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

const FIRST_ROWS = 3;
const SOON_MS = 50;
/** As much as it takes to see that there are rows above. */
const ROOM_ABOVE = 40;

/**
 * The props of a `FlatList` that leads the worker to the row in hand, from the top, as it may be higher than the list;
 * none is at -1. He may look elsewhere until another `subject` is in hand, or it has another place.
 */
export function useRowInSight<Row>(rows: readonly Row[], index: number, subject?: unknown) {
  const ref = useRef<FlatList<Row>>(null);
  const row = useRef<Row>(undefined);
  row.current = rows[index];
  const showRow = () => {
    const item = row.current;
    if (item !== undefined) ref.current?.scrollToItem({ item, viewOffset: ROOM_ABOVE, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another subject or place leads back
  useEffect(showRow, [subject, index]);
  return {
    ref,
    // The way to a row is known only when all above it are laid out.
    initialNumToRender: Math.max(FIRST_ROWS, index + 1),
    onScrollToIndexFailed: () => void setTimeout(showRow, SOON_MS),
  };
}

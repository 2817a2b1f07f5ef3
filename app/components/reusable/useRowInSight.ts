import { useEffect, useRef } from 'react';
import type { FlatList } from 'react-native';

const FIRST_ROWS = 3;
const SOON_MS = 50;
/** Leaves a strip of the row above in sight, to show that there is one. */
const ROOM_ABOVE = 40;

/**
 * The props of a `FlatList` that scrolls to the row at `index`, unless that is -1. It shows the row's top, as
 * a row may be higher than the list. It scrolls again only when `subject` or `index` changes, so the worker
 * may look elsewhere meanwhile.
 */
export function useRowInSight<Row>(rows: readonly Row[], index: number, subject?: unknown) {
  const ref = useRef<FlatList<Row>>(null);
  const row = useRef<Row>(undefined);
  row.current = rows[index];
  const showRow = () => {
    const item = row.current;
    if (item !== undefined) ref.current?.scrollToItem({ item, viewOffset: ROOM_ABOVE, animated: false });
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: it scrolls only for another subject or index
  useEffect(showRow, [subject, index]);
  return {
    ref,
    // The list can scroll only to a row above which all rows are laid out.
    initialNumToRender: Math.max(FIRST_ROWS, index + 1),
    onScrollToIndexFailed: () => void setTimeout(showRow, SOON_MS),
  };
}

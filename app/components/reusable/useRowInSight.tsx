import { useEffect, useRef } from 'react';
import { type CellRendererProps, type FlatList, View } from 'react-native';
import { useLatest } from '@/core/utils/timerHooks';

const FIRST_ROWS = 3;
/** Android can scroll to a new row only when it has shown it. */
const SOON_MS = 100;
/** Leaves a strip of the row above in sight, to show that there is one. */
const ROOM_ABOVE = 40;

/** The view of each row that is drawn. */
const views = new WeakMap<object, View>();

/** Draws a row as a `FlatList` does by itself, and remembers its view. */
const Cell = ({ cellKey, index, item, ...props }: CellRendererProps<object>) => (
  <View
    {...props}
    ref={(view) => {
      if (view) views.set(item, view);
      else views.delete(item);
    }}
  />
);

/**
 * The props of a `FlatList` that scrolls to the row at `index`, unless that is -1. It shows the row's top, as
 * a row may be higher than the list. It scrolls again only when `subject` or `index` changes, so the worker
 * may look elsewhere meanwhile.
 */
export function useRowInSight<Row extends object>(rows: readonly Row[], index: number, subject?: unknown) {
  const ref = useRef<FlatList<Row>>(null);
  const row = useLatest(rows[index]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it scrolls only for another subject or index
  useEffect(() => {
    if (index < 0) return;
    const timer = setInterval(() => {
      const view = row.current && views.get(row.current);
      if (!view) return;
      clearInterval(timer);
      // The list's own `scrollToIndex` only guesses the place of a row once rows above have changed.
      ref.current?.scrollToOffset({ offset: view.offsetTop - ROOM_ABOVE, animated: false });
    }, SOON_MS);
    return () => clearInterval(timer);
  }, [subject, index]);
  return {
    ref,
    CellRendererComponent: Cell,
    // All rows above have to be drawn too, or the row would move when they are.
    initialNumToRender: Math.max(FIRST_ROWS, index + 1),
  };
}

import { FlashList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import { type ComponentProps, type Ref, useLayoutEffect, useMemo, useRef } from 'react';
import { View } from 'react-native';
import { distinctKeys } from '@/core/utils/distinctKeys';
import { RefreshControl } from '@/platform/RefreshControl';

/**
 * The list's frame around a row. A row's size is reported some time after it was measured, under the position
 * that the row had then, and the list throws if it has become shorter than that meanwhile. So a size goes to the
 * position that the row has now, and nowhere once the row is gone.
 */
function Cell({ onLayout, index: _, ...props }: ComponentProps<typeof View> & { index: number }) {
  const report = useRef(onLayout);
  useLayoutEffect(() => {
    report.current = onLayout;
    return () => {
      report.current = undefined;
    };
  }, [onLayout]);
  return <View {...props} onLayout={(event) => report.current?.(event)} />;
}

// By default the list scrolls with its first visible row when rows above it come or go. That fails when rows
// go while another screen covers the list, and after a cleared search the list would not stand at its top.
const KEEP_OFFSET = { disabled: true };

/**
 * Stands in where a screen gives no refresh control. A control wraps the scrolling view: if one came or went,
 * that view would start again at its top, while the list went on drawing the rows that were in sight before.
 */
const NO_REFRESH = <RefreshControl enabled={false} refreshing={false} />;

type RecyclingListProps<Item> = FlashListProps<Item> &
  Required<Pick<FlashListProps<Item>, 'keyExtractor'>> & { ref?: Ref<FlashListRef<Item>> };

/**
 * A list that draws only the rows in sight, whatever their heights. Rows are told apart by their keys: if
 * others come or go during a press, it doesn't count for another row.
 */
export function RecyclingList<Item>({ refreshControl = NO_REFRESH, ...props }: RecyclingListProps<Item>) {
  const { data, keyExtractor } = props;
  const keyOfRow = useMemo(() => distinctKeys(data ?? [], keyExtractor), [data, keyExtractor]);
  return (
    <FlashList
      CellRendererComponent={Cell}
      maintainVisibleContentPosition={KEEP_OFFSET}
      refreshControl={refreshControl}
      {...props}
      keyExtractor={keyOfRow}
    />
  );
}

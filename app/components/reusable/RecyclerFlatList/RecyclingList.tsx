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

// Holding on to the first row in sight fails when rows leave a covered list, and keeps a cleared search from the top.
const KEEP_OFFSET = { disabled: true };

/**
 * A control wraps the scrolling view. Were it to come and go, that view would begin anew at its top, while the list went
 * on drawing the rows that were in sight before.
 */
const NO_REFRESH = <RefreshControl enabled={false} refreshing={false} />;

type RecyclingListProps<Item> = FlashListProps<Item> &
  Required<Pick<FlashListProps<Item>, 'keyExtractor'>> & { ref?: Ref<FlashListRef<Item>> };

/**
 * A list that draws only the rows in sight, whatever their heights. Its rows may change at any time: by its key each
 * stays what the worker has his finger on.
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

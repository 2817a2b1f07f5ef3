import type { FlashListRef } from '@shopify/flash-list';
import { type ReactElement, useCallback } from 'react';
import { type ScrollViewProps, Text, View } from 'react-native';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { useScrollToTop } from '@/components/reusable/useScrollToTop';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { styles } from './ItemQCSummaryScreen.styles';

/** A task, or the title of those that follow. */
type Row = LoaderTask | string;

const kindOf = (row: Row) => (typeof row === 'string' ? 'title' : row.task_state);

export type TaskKey = (task: LoaderTask) => string;
export type TaskRenderer = (task: LoaderTask) => ReactElement;

interface FramedRowProps {
  isFirst: boolean;
  isLast: boolean;
  children: ReactElement;
}

/** A row's part of the dotted frame around all rows. The sides that lie between two rows are cut off. */
const FramedRow = ({ isFirst, isLast, children }: FramedRowProps) => (
  <View style={styles.frameWindow}>
    <View style={[styles.frame, !isFirst && styles.openAbove, !isLast && styles.openBelow]}>{children}</View>
  </View>
);

interface TaskListProps extends Pick<ScrollViewProps, 'refreshControl'> {
  /** Above and below the rows; both scroll with them. */
  header?: ReactElement;
  footer?: ReactElement | false;
  hasFrame?: boolean;
  /** Each new reason scrolls to the top: a search text, or true when the task at the top must be resumed. */
  topReason?: string | boolean;
  rows: readonly Row[];
  keyOf: TaskKey;
  renderTask: TaskRenderer;
}

export function TaskList({
  rows,
  keyOf,
  renderTask,
  refreshControl,
  header,
  footer,
  hasFrame = false,
  topReason = false,
}: TaskListProps) {
  const list = useScrollToTop<FlashListRef<Row>>(topReason);
  const keyOfRow = useCallback((row: Row) => (typeof row === 'string' ? row : keyOf(row)), [keyOf]);
  const lastIndex = rows.length - 1;
  const renderRow = useCallback(
    ({ item: row, index }: { item: Row; index: number }) => {
      if (typeof row === 'string') {
        return (
          <Text accessibilityRole="header" style={styles.caption}>
            {row}
          </Text>
        );
      }
      const card = renderTask(row);
      if (!hasFrame) return card;
      return (
        <FramedRow isFirst={index === 0} isLast={index === lastIndex}>
          {card}
        </FramedRow>
      );
    },
    [renderTask, hasFrame, lastIndex],
  );
  return (
    <RecyclingList
      data={rows}
      getItemType={kindOf}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyOfRow}
      ListFooterComponent={footer || undefined}
      ListHeaderComponent={header}
      ref={list}
      refreshControl={refreshControl}
      renderItem={renderRow}
      showsVerticalScrollIndicator={false}
    />
  );
}

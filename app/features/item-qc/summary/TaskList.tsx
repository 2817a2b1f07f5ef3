import { type ReactElement, useCallback } from 'react';
import { type ScrollViewProps, Text } from 'react-native';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import type { LoaderTask } from '@/features/loader/tasks/taskTypes';
import { styles } from './ItemQCSummaryScreen.styles';

/** A task, or the title of those that follow. */
type Row = LoaderTask | string;

const kindOf = (row: Row) => (typeof row === 'string' ? 'title' : row.task_state);

export type TaskKey = (task: LoaderTask) => string;
export type TaskRenderer = (task: LoaderTask, index: number) => ReactElement;

interface TaskListProps extends Pick<ScrollViewProps, 'refreshControl'> {
  rows: readonly Row[];
  keyOf: TaskKey;
  renderTask: TaskRenderer;
}

export function TaskList({ rows, keyOf, renderTask, refreshControl }: TaskListProps) {
  const keyOfRow = useCallback((row: Row) => (typeof row === 'string' ? row : keyOf(row)), [keyOf]);
  const renderRow = useCallback(
    ({ item: row, index }: { item: Row; index: number }) =>
      typeof row === 'string' ? (
        <Text accessibilityRole="header" style={styles.caption}>
          {row}
        </Text>
      ) : (
        renderTask(row, index)
      ),
    [renderTask],
  );
  return (
    <RecyclingList
      data={rows}
      getItemType={kindOf}
      keyboardShouldPersistTaps="handled"
      keyExtractor={keyOfRow}
      refreshControl={refreshControl}
      renderItem={renderRow}
      showsVerticalScrollIndicator={false}
    />
  );
}
